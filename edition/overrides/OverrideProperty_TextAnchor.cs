/*
 * Closes the generic pair over TextAnchor; both start at that type's default.
 */
using Corvane3.Engine.Text;

namespace Corvane3.Engine.Layout;

public sealed class OverrideProperty_TextAnchor : OverridePropertyBase<TextAnchor>;
