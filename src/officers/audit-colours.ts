/**
 * Maps three audit outcomes to the hex colours that show them.
 */
export const auditColours = { inReview: '#FEAF38', passed: '#999999', failed: '#FF3C08' }
