/*
 * Writes the sprite stored for the chosen layout to the Picture on the same node, without checking
 * the value first.
 */
using Corvane3.Engine.Elements;

namespace Corvane3.Engine.Layout;

/// <summary>The sprite of a picture.</summary>
public sealed class PropertyOverrider_Image : PropertyOverriderOf<Picture>
{
    public OverrideProperty_Sprite m_Sprite { get; set; } = new();

    protected override void Write(Picture target, bool mobile)
    {
        target.Sprite = m_Sprite.GetPlatformValue(mobile);
    }
}
