/*
 * Draws a sprite, or a plain white area if none is set, centred on its node with a material that
 * writes to the stencil, which the sprites drawn after it can test.
 */
using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Meshes;
using Corvane3.Loop;

namespace Corvane3.Engine.Space;

/// <summary>Is not seen itself, but lets sprites of a later order know where its picture is more than half there.</summary>
[Contract]
public sealed class SpriteMask : SpaceGraphic
{
    private static readonly Material Stamp = MakeStamp();
    private static readonly Sprite Whole = new(Texture.White);
    private Sprite? sprite;
    private Vector2 size = Vector2.One;

    public Sprite? Sprite { get => sprite; set => Change(ref sprite, value); }

    public Vector2 Size { get => size; set => Change(ref size, value); }

    protected override Bounds Bounds => new(Vector3.Zero, new Vector3(size / 2, 0));

    public override void Draw(DrawList list, SpacePicture picture)
    {
        var area = new Rect(-size.X / 2, -size.Y / 2, size.X, size.Y);
        list.Sprite(area, sprite ?? Whole, Rgba.White, Stamp);
    }

    private static Material MakeStamp()
    {
        // Writes 1 whatever the stencil held before. The materials in SpriteRenderer compare with
        // the same 1, so these numbers must change together.
        var stamp = new Material("Picture", "mask") { Blend = Blend.Keep, Stencil = new Stencil(DepthTest.Always, 1, Pass: StencilOperation.Replace) };
        stamp.SetKeyword(Material.Cut, true);
        return stamp;
    }
}
