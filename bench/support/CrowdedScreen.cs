/*
 * Builds a fixed grid of 90 cards beside a clipped list of 590, each card made of four nodes.
 * Panel creates all the plain boxes, and AddCard puts a card together from them and a label. After
 * that only the list's content moves, when Scroll sets its position.
 */
using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Text;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Bench;

/// <summary>A screen as crowded as a deck editor: 2,800 nodes, 700 of them in sight, with 140 different card pictures.</summary>
internal sealed class CrowdedScreen
{
    private const int Columns = 10, SeenRows = 9, ListColumns = 5, ListRows = 118;
    private static readonly Vector2 CardSize = new(92, 134);
    private readonly List<Texture> art = [];
    private readonly RectTransform content;
    /// <summary>
    /// The content's position at which its upper edge meets the window's: it is 17,700 high, so its
    /// centre lies at 520 - 8,850 = -8,330.
    /// </summary>
    private readonly float top;

    public CrowdedScreen(SceneTree tree)
    {
        // The pictures must exist before the first card, since AddCard takes the number modulo
        // their count.
        for (var i = 0; i < 140; i++) art.Add(PaintArt(i));
        var canvas = Node.Flat("Screen");
        canvas.Add<Canvas>();
        canvas.SetParent(tree.Root);
        Panel(canvas, "Ground", new(0, 0), new(1920, 1080), Rgba.Parse("#101A30"));
        Panel(canvas, "Deck", new(-410, 0), new(1040, 1040), Rgba.Parse("#1A2846"));
        // Columns are 102 apart for cards 92 wide, which leaves gaps of 10. Rows are 113 apart for
        // cards 134 high, so they overlap by 21.
        for (var i = 0; i < Columns * SeenRows; i++)
            AddCard(canvas, i, new(-410 + (i % Columns - 4.5f) * 102, 450 - i / Columns * 113));
        var window = Panel(canvas, "List", new(530, 0), new(800, 1040), Rgba.Parse("#1A2846"));
        window.Add<ClipMask>();
        content = Panel(window, "Content", Vector2.Zero, new(780, ListRows * 150), Rgba.Clear).Rect!;
        top = 520 - ListRows * 75;
        // Places count from the content's centre: the first row is at 8,775 and the last at
        // -8,775.
        for (var i = 0; i < ListRows * ListColumns; i++)
            AddCard(content.Node, i + 50, new((i % ListColumns - 2) * 150, ListRows * 75 - 75 - i / ListColumns * 150));
        Scroll(0);
    }

    /// <summary>Moves the list so many units down from its beginning.</summary>
    public void Scroll(float way) => content.AnchoredPosition = new Vector2(0, top + way);

    private static Node Panel(Node parent, string name, Vector2 place, Vector2 size, Rgba color)
    {
        var node = new Node(name, parent);
        node.BecomeFlat().SizeDelta = size;
        node.Rect!.AnchoredPosition = place;
        // A fully transparent colour adds no picture, so the list's content is a mere container.
        // AddCard relies on the picture and therefore passes an opaque colour.
        if (color.A > 0) node.Add<Picture>().Tint = color;
        return node;
    }

    private void AddCard(Node parent, int number, Vector2 place)
    {
        var card = Panel(parent, "Card", place, CardSize, Rgba.White);
        card.Get<Picture>()!.Texture = art[number % art.Count];
        Panel(card, "Badge", new(0, -55), new(92, 24), Rgba.Black.WithAlpha(0.7f));
        var label = new Node("Attack", card);
        label.BecomeFlat().SizeDelta = new Vector2(92, 24);
        label.Rect!.AnchoredPosition = new Vector2(0, -55);
        label.Add<Label>().Style = new TextStyle { Font = "Narrow", Size = 22, Anchor = TextAnchor.MiddleCenter };
        // Varies the text while keeping both numbers to four digits at most: card 85 shows "250 /
        // 2950".
        label.Get<Label>()!.Text = $"{number * 50 % 4000} / {number * 70 % 3000}";
        Panel(card, "Mark", new(34, 55), new(16, 16), Rgba.Parse("#D9A953"));
    }

    /// <summary>
    /// Paints at twice the card's size. As 47 shares no factor with 360, all 140 numbers get
    /// different ground hues.
    /// </summary>
    private static Texture PaintArt(int number) => Texture.Paint("art", 184, 268, canvas =>
    {
        canvas.Clear(SKColor.FromHsv(number * 47 % 360, 60, 60));
        using var paint = new SKPaint { IsAntialias = true, Color = SKColor.FromHsv(number * 83 % 360, 50, 90) };
        for (var i = 0; i < 12; i++) canvas.DrawCircle(number * (i + 3) * 31 % 184, number * (i + 5) * 57 % 268, 8 + i * 2, paint);
    });
}
