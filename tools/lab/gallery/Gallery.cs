using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Text;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Tools.Lab;

/// <summary>One of every element and control on one screen, to be looked at and used by mouse, keys or pad.</summary>
public static class Gallery
{
    public static Node Build(SceneTree tree)
    {
        var top = Node.Flat("Gallery");
        top.Add<Canvas>();
        top.Add<Picture>().Tint = Rgba.Parse("#0C1426");
        var columns = top.Add<FlexBox>();
        (columns.Padding, columns.Gap) = (Edges.All(40), new Vector2(32, 0));
        var (first, second, third) = (Column(top), Column(top), Column(top));
        AddControls(GalleryParts.Panel(first, "Buttons and toggles"));
        AddValues(GalleryParts.Panel(first, "Values"));
        AddTexts(GalleryParts.Panel(second, "Text"));
        AddPictures(GalleryParts.Panel(second, "Pictures"));
        AddList(GalleryParts.Panel(third, "A list"));
        AddSwing(GalleryParts.Panel(third, "Perspective"));
        top.SetParent(tree.Root);
        top.GetInChildren<Button>().First().Select();
        return top;
    }

    private static Node Column(Node top)
    {
        var node = new Node("Column", top);
        var item = node.Add<FlexItem>();
        (item.Grow, item.Basis) = (1, 0);
        var column = node.Add<Column>();
        (column.Spacing, column.SetsWidth, column.SetsHeight, column.StretchesWidth, column.StretchesHeight) = (32, true, true, true, true);
        return node;
    }

    private static void AddControls(Node panel)
    {
        var buttons = GalleryParts.Line(panel);
        var count = 0;
        var counted = GalleryParts.Button(buttons, "Press me");
        counted.Clicked.Add(_ => counted.Node.GetInChildren<Label>().First().Text = $"{++count} times");
        GalleryParts.Button(buttons, "Locked").Interactable = false;
        var toggles = GalleryParts.Line(panel);
        GalleryParts.Toggle(toggles, "Alone").IsOn = true;
        GalleryParts.Toggle(toggles, "Off");
        var choices = GalleryParts.Line(panel);
        var group = choices.Add<ToggleGroup>();
        foreach (var choice in new[] { "One", "or two" }) GalleryParts.Toggle(choices, choice, group);
        choices.GetInChildren<Toggle>().First().IsOn = true;
    }

    private static void AddValues(Node panel)
    {
        var shown = GalleryParts.Text(panel, "", 24);
        var slider = GalleryParts.Slider(panel, 10, wholeNumbers: true);
        slider.Changed.Add(value => shown.Text = $"{value} of 10");
        shown.Text = $"{slider.Value} of 10";
        GalleryParts.Field(panel, "Your name");
        GalleryParts.Field(panel, "Password", TextKind.Password).Text = "secret";
    }

    private static void AddTexts(Node panel)
    {
        GalleryParts.Text(panel, "Rich text: <b>bold</b>, <#D8B26A>brass</color>, <size=36>large</size> and <smallcaps>Small Caps</smallcaps>.", 26);
        GalleryParts.Text(panel, "<b>Plain</b> text shows its marks.", 26).IsPlain = true;
        GalleryParts.Text(panel, "决斗开始。「カードを引く」 카드를 뽑는다", 26);
        var cut = GalleryParts.Text(panel, "A long line that ends with dots because there is no more room for it in here.", 26);
        (cut.MaxLines, cut.Overflow) = (1, TextOverflow.Ellipsis);
        var glow = GalleryParts.Text(panel, "Outline and glow", 34);
        glow.Outline = new TextOutline(Rgba.Parse("#0C1426"), 3);
        glow.Glow = new TextShadow(Rgba.Parse("#4F86D9"), Vector2.Zero, 8);
    }

    private static void AddPictures(Node panel)
    {
        var line = GalleryParts.Line(panel, 18);
        var gem = Texture.Paint("gem", 96, 96, PaintGem);
        foreach (var (fill, amount) in new[] { (FillKind.None, 1f), (FillKind.FromLeft, 0.6f), (FillKind.Clockwise, 0.7f) })
        {
            var picture = GalleryParts.Box(line, $"Gem {fill}", 96, 96).Add<Picture>();
            (picture.Texture, picture.Fill, picture.FillAmount) = (gem, fill, amount);
        }
        var faded = GalleryParts.Box(line, "Faded", 96, 96);
        faded.Add<CanvasGroup>().Opacity = 0.35f;
        faded.Add<Picture>().Texture = gem;
        var clip = GalleryParts.Box(line, "Clipped", 60, 96);
        clip.Add<ClipMask>();
        var inside = new Node("Wide", clip);
        inside.Rect!.SizeDelta = new Vector2(96);
        inside.Add<Picture>().Texture = gem;
    }

    private static void AddList(Node panel) => GalleryParts.List(panel, 30);

    private static void AddSwing(Node panel)
    {
        var stage = GalleryParts.Box(panel, "Stage", 400, 200);
        var view = new Node("View", stage);
        view.Rect!.SizeDelta = new Vector2(340, 170);
        GalleryParts.Plate(view, Rgba.Parse("#2F4A80"), 16);
        var button = GalleryParts.Button(view, "Catch me").Node;
        button.Rect!.SizeDelta = new Vector2(190, 56);
        view.Place.Angles = new Vector3(0, -35, 0);
        view.Place.TurnTo(new Vector3(0, 35, 0), 2.5).Eased(Ease.InOutSine).Repeated(Tween.Forever, yoyo: true);
    }

    private static void PaintGem(SKCanvas canvas)
    {
        using var light = SKShader.CreateLinearGradient(
            new SKPoint(0, 0), new SKPoint(96, 96), [new SKColor(0x8F, 0xD8, 0xC8), new SKColor(0x1E, 0x5F, 0x74)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = light };
        using var outline = new SKPathBuilder();
        outline.AddPoly([new(48, 2), new(94, 32), new(76, 92), new(20, 92), new(2, 32)]);
        using var path = outline.Detach();
        canvas.DrawPath(path, paint);
    }
}
