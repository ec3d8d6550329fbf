using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Engine.Elements;

/// <summary>A soft round light on a darker ground, as a lamp above a table throws it.</summary>
public sealed class Lamplight : Graphic
{
    private const int PictureWidth = 480, PictureHeight = 270;
    private Rgba light = Rgba.White;
    private Rgba ground = Rgba.Black;
    private Vector2 center = new(0.5f);
    private float reach = 0.7f;
    private Texture? picture;

    public Rgba Light { get => light; set => Renew(ref light, value); }

    public Rgba Ground { get => ground; set => Renew(ref ground, value); }

    /// <summary>The center of the light in fractions of the rectangle, from its lower left corner.</summary>
    public Vector2 Center { get => center; set => Renew(ref center, value); }

    /// <summary>How far the light goes, as a fraction of the width.</summary>
    public float Reach { get => reach; set => Renew(ref reach, value); }

    public override void Draw(DrawList list) =>
        list.Quad(Rect!.Area, picture ??= Texture.Paint("lamplight", PictureWidth, PictureHeight, Paint), Drawing.Rect.Unit, SeenTint, Material);

    private void Paint(SKCanvas canvas)
    {
        var middle = new SKPoint(center.X * PictureWidth, (1 - center.Y) * PictureHeight);
        var halfway = Rgba.Lerp(ground, light, 0.42f);
        using var shader = SKShader.CreateRadialGradient(
            middle, MathF.Max(0.01f, reach) * PictureWidth, [light.ToSkia(), halfway.ToSkia(), ground.ToSkia()], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsDither = true };
        canvas.DrawPaint(paint);
    }

    private void Renew<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        picture = null;
        SetDirty();
    }
}
