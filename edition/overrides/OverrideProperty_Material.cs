/*
 * Closes the generic pair over a nullable material; both values start null.
 */
using Corvane3.Engine.Drawing;

namespace Corvane3.Engine.Layout;

public sealed class OverrideProperty_Material : OverridePropertyBase<Material?>;
