using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Meshes;
using Corvane3.Engine.Text;
using Corvane3.Engine.Views;
using Corvane3.Loop;

namespace Corvane3.Engine.Space;

/// <summary>Text that stands in space, about its node.</summary>
public sealed class SpaceText : SpaceGraphic
{
    private string text = "";
    private TextStyle style = new() { Anchor = TextAnchor.MiddleCenter, Wraps = false };
    private Rgba tint = Rgba.White;
    private float size = 1, maxWidth = float.PositiveInfinity;
    private TextLayout? layout;

    [Translated]
    public string Text { get => text; set => Set(ref text, value); }

    /// <summary>Its size says how finely the letters are painted; <see cref="Size"/> says how large they are seen.</summary>
    public TextStyle Style { get => style; set => Set(ref style, value); }

    public TextOutline? Outline { get => style.Outline; set => Style = style with { Outline = value }; }

    public TextShadow? Shadow { get => style.Shadow; set => Style = style with { Shadow = value }; }

    public TextShadow? Glow { get => style.Glow; set => Style = style with { Glow = value }; }

    public string Font { get => style.Font; set => Style = style with { Font = value }; }

    public bool Bold { get => style.Bold; set => Style = style with { Bold = value }; }

    public Rgba Tint { get => tint; set => Change(ref tint, value); }

    /// <summary>The height of a line in units of the world.</summary>
    public float Size { get => size; set => Change(ref size, value); }

    /// <summary>Longer text is condensed to this width, and gets lower, too, before its letters become too narrow to read.</summary>
    public float MaxWidth { get => maxWidth; set => Change(ref maxWidth, value); }

    /// <summary>In units of the world, before the node is scaled.</summary>
    public float Width => Math.Min(Layout.Size.X * Scale, maxWidth);

    protected override Bounds Bounds => new(Vector3.Zero, new Vector3(Layout.Size * Scale / 2 + new Vector2(size), 0));

    private TextLayout Layout => layout ??= TextLayout.Create(text, style);

    private float Scale => size / style.Size;

    public override void Draw(DrawList list, SpacePicture picture)
    {
        const float narrowest = 0.75f;
        var condensed = Math.Min(1, maxWidth / (Layout.Size.X * Scale));
        list.World = Matrix4x4.CreateScale(Scale * condensed, Scale * Math.Min(1, condensed / narrowest), 1) * list.World;
        list.PixelsPerUnit = picture.Camera.PixelsPerUnitAt(Transform) * Scale;
        Layout.Draw(list, -Layout.Size / 2, tint);
    }

    private void Set<T>(ref T field, T value)
    {
        layout = null;
        Change(ref field, value);
    }
}
