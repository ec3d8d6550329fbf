/*
 * Closes the generic pair over bool; both values start false.
 */
namespace Corvane3.Engine.Layout;

public sealed class OverrideProperty_Bool : OverridePropertyBase<bool>;
