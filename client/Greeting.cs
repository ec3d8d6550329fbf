using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Text;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Client;

/// <summary>A fan of cards under lamplight.</summary>
internal static class Greeting
{
    private const int Cards = 5;
    private static readonly Rgba Brass = Rgba.Parse("#D9A953");

    public static void Show(SceneTree tree)
    {
        var top = Node.Flat("Greeting");
        top.Add<Canvas>();
        top.SetParent(tree.Root);
        Place(top, "Felt", Texture.Paint("felt", 480, 270, PaintFelt)).Rect!.Stretch();
        var back = Texture.Paint("card back", 300, 438, PaintBack);
        for (var i = 0; i < Cards; i++) AddCard(top, back, i - (Cards - 1) / 2f);
        AddTitle(top);
    }

    private static Node Place(Node parent, string name, Texture texture)
    {
        var node = new Node(name, parent);
        node.BecomeFlat();
        node.Add<Picture>().Texture = texture;
        return node;
    }

    private static void AddCard(Node top, Texture back, float place)
    {
        var card = Place(top, "Card", back);
        card.Rect!.SizeDelta = new Vector2(300, 438);
        card.Rect.AnchoredPosition = new Vector2(place * 250, -110 - place * place * 22);
        var gleam = new Material("Gleam");
        gleam.Set("Offset", -place * 0.25f);
        card.Get<Picture>()!.Material = gleam;
        Tween.Between(-1f, 1f, 2.4, share => Swing(card, place, share)).Eased(Ease.InOutSine).Repeated(Tween.Forever, yoyo: true).Delayed((place + 2) * 0.2).For(card);
    }

    private static void Swing(Node card, float place, float share) =>
        card.Rect!.Rotation = Quaternion.CreateFromYawPitchRoll(share * 0.5f, 0, -place * 0.07f);

    private static void AddTitle(Node top)
    {
        var title = new Node("Title", top);
        title.BecomeFlat().SizeDelta = new Vector2(1200, 200);
        title.Rect!.AnchoredPosition = new Vector2(0, 330);
        var label = title.Add<Label>();
        label.Style = new TextStyle
        {
            Font = "Title", Bold = true, Size = 130, Anchor = TextAnchor.MiddleCenter,
            Shadow = new TextShadow(Rgba.Black.WithAlpha(0.8f), new Vector2(0, -6), 12),
        };
        label.Tint = Brass;
        label.Text = "Glyphmoor";
    }

    private static void PaintFelt(SKCanvas canvas)
    {
        using var light = SKShader.CreateRadialGradient(
            new SKPoint(240, 130), 300, [new SKColor(0x24, 0x3A, 0x66), new SKColor(0x14, 0x20, 0x3E), new SKColor(0x08, 0x0D, 0x1C)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light, IsDither = true };
        canvas.DrawPaint(paint);
    }

    private static void PaintBack(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(0x0E, 0x18, 0x30) };
        using var brass = new SKPaint { IsAntialias = true, Color = Brass.ToSkia(), Style = SKPaintStyle.Stroke, StrokeWidth = 5 };
        using var edge = CutBox(4, 24);
        using var inlay = CutBox(22, 18);
        canvas.DrawPath(edge, paint);
        canvas.DrawPath(edge, brass);
        brass.StrokeWidth = 2;
        canvas.DrawPath(inlay, brass);
        canvas.Translate(150, 219);
        for (var ray = 0; ray < 12; ray++)
        {
            canvas.RotateDegrees(30);
            canvas.DrawLine(0, 34, 0, ray % 2 == 0 ? 96 : 74, brass);
        }
        canvas.DrawCircle(0, 0, 26, brass);
    }

    private static SKPath CutBox(float margin, float cut)
    {
        var (right, bottom) = (300 - margin, 438 - margin);
        using var box = new SKPathBuilder();
        box.AddPoly(
        [
            new(margin + cut, margin), new(right, margin), new(right, bottom - cut),
            new(right - cut, bottom), new(margin, bottom), new(margin, margin + cut),
        ]);
        return box.Detach();
    }
}
