using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Meshes;
using Corvane3.Loop;

namespace Corvane3.Engine.Space;

/// <summary>A picture that stands in space, about its node.</summary>
public sealed class SpriteRenderer : SpaceGraphic
{
    /// <summary>The material of sprites that are seen only where a mask is, and of those seen only where none is.</summary>
    private static readonly Material Inside = new("Picture", "inside masks") { Stencil = new Stencil(DepthTest.Equal, 1) };
    private static readonly Material Outside = new("Picture", "outside masks") { Stencil = new Stencil(DepthTest.NotEqual, 1) };

    private Sprite? sprite;
    private Vector2? size;
    private Rgba tint = Rgba.White;
    private Material? material;
    private MaskUse masks;

    public Sprite? Sprite { get => sprite; set => Change(ref sprite, value); }

    /// <summary>The size in units of the world. Null means one unit for 100 units of the sprite.</summary>
    public Vector2? Size { get => size; set => Change(ref size, value); }

    public Rgba Tint { get => tint; set => Change(ref tint, value); }

    public Material? Material { get => material; set => Change(ref material, value); }

    /// <summary>Whether a <see cref="SpriteMask"/> of an earlier order hides it. A material of its own decides by its own stencil.</summary>
    [Contract] public MaskUse Masks { get => masks; set => Change(ref masks, value); }

    protected override Bounds Bounds => new(Vector3.Zero, new Vector3(SeenSize / 2, 0));

    private Vector2 SeenSize => size ?? (sprite is null ? Vector2.Zero : new Vector2(sprite.Width, sprite.Height) / 100);

    public override void Draw(DrawList list, SpacePicture picture)
    {
        if (sprite is null) return;
        var area = SeenSize;
        var seen = material ?? masks switch { MaskUse.Inside => Inside, MaskUse.Outside => Outside, _ => null };
        list.Sprite(new Rect(-area.X / 2, -area.Y / 2, area.X, area.Y), sprite, tint, seen);
    }
}
