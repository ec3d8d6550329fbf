/*
 * Closes the generic pair over Vector2; both values start at (0, 0).
 */
using System.Numerics;

namespace Corvane3.Engine.Layout;

public sealed class OverrideProperty_Vector2 : OverridePropertyBase<Vector2>;
