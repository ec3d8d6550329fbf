/*
 * Tells StubRule.Call whether to throw, as for Native, or return empties.
 */
namespace Corvane3.Edition;

public enum OperationKind { Op, Virtual, Override, Native }
