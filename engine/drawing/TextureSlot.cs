using System.Numerics;

namespace Corvane3.Engine.Drawing;

/// <summary>A texture as a material uses it, with its scale and offset.</summary>
public readonly record struct TextureSlot(Texture Texture, Vector2 Scale, Vector2 Offset)
{
    public TextureSlot(Texture texture) : this(texture, Vector2.One, Vector2.Zero) { }
}
