/*
 * Closes the generic pair over int; both values start at 0.
 */
namespace Corvane3.Engine.Layout;

public sealed class OverrideProperty_Int : OverridePropertyBase<int>;
