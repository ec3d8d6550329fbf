/*
 * Closes the generic pair over Edges; both values start at that type's default.
 */
using Corvane3.Engine.Drawing;

namespace Corvane3.Engine.Layout;

public sealed class OverrideProperty_RectOffset : OverridePropertyBase<Edges>;
