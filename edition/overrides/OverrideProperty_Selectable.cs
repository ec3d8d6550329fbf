/*
 * Closes the generic pair over a nullable control; both values start null.
 */
using Corvane3.Engine.Elements;

namespace Corvane3.Engine.Layout;

public sealed class OverrideProperty_Selectable : OverridePropertyBase<Control?>;
