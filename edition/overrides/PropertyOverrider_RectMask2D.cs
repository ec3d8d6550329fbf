using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;

namespace Corvane3.Engine.Layout;

/// <summary>The padding of a clip mask: left, bottom, right, top.</summary>
public sealed class PropertyOverrider_RectMask2D : PropertyOverriderOf<ClipMask>
{
    public OverrideProperty_Vector4 m_Padding { get; set; } = new();

    protected override void Write(ClipMask target, bool mobile)
    {
        var padding = m_Padding.GetPlatformValue(mobile);
        target.Padding = new Edges(padding.X, padding.Z, padding.W, padding.Y);
    }
}
