/*
 * Shows all card codes in order as a scrolling grid of nine columns. OnCreated sizes the content
 * for the whole grid but makes no cards. OnFrame then works out from the scroll position which
 * rows are in sight, destroys the others, and has MakeRow build those that are new. The rows
 * dictionary, keyed by row number, holds just the living ones.
 */
using System.Numerics;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Text;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Tools.Lab;

/// <summary>Every card there is, as a wall that scrolls. Only the rows in sight hold pictures.</summary>
public sealed class CardWall : Component
{
    private const int Columns = 9;
    private const float CardWidth = 190, CardHeight = 276, Gap = 16;

    private static readonly Rgba Ground = Rgba.Parse("#0F1A35");

    private readonly Dictionary<int, Node> rows = [];
    private List<int> codes = [];
    private RectTransform content = null!;
    private Label news = null!;

    protected override void OnCreated()
    {
        codes = [.. CardsManager.GetAllCardCodes().Order()];
        var inside = Node.Flat("Content");
        inside.SetParent(Node);
        content = inside.Rect!;
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (new(0.5f, 1), new(0.5f, 1), new(0.5f, 1));
        // The row count is rounded up: 20 cards need (20 + 8) / 9 = 3 rows, which makes 3 * 292 +
        // 16 = 892 high.
        content.SizeDelta = new Vector2(Columns * (CardWidth + Gap) + Gap, (codes.Count + Columns - 1) / Columns * (CardHeight + Gap) + Gap);
        Node.Add<ClipMask>();
        Node.Add<Picture>().Tint = Ground;
        var area = Node.Add<ScrollArea>();
        (area.Content, area.IsHorizontal, area.WheelStep) = (content, false, CardHeight);
        var corner = Node.Flat("News");
        Put(corner, 0, 0, 200, 44);
        corner.Add<Picture>().Tint = Ground;
        corner.SetParent(Node);
        var text = Node.Flat("Text");
        text.Rect!.Stretch();
        text.SetParent(corner);
        news = text.Add<Label>();
        news.Style = news.Style with { Anchor = TextAnchor.MiddleCenter };
    }

    protected override void OnFrame()
    {
        // At a scroll position of 600 this is (600 - 16) / 292 = 2. In a view 1080 high, last is 2
        // + 3 + 1 = 6; the extra row covers one cut off at the bottom.
        var first = (int)((content.AnchoredPosition.Y - Gap) / (CardHeight + Gap));
        var last = first + (int)(Rect!.Height / (CardHeight + Gap)) + 1;
        // The list is a copy, so rows can be removed during the loop.
        foreach (var row in rows.Keys.Where(row => row < first || row > last).ToList())
        {
            rows[row].Destroy();
            rows.Remove(row);
        }
        // Pulling the content past its top can make first negative, but rows begin at 0.
        for (var row = Math.Max(0, first); row <= last; row++)
        {
            if (!rows.ContainsKey(row)) rows[row] = MakeRow(row);
        }
        // Counts only the rows that exist now, so "All are here" speaks of the cards around the
        // view, not of the whole wall.
        var missing = rows.Values.SelectMany(row => row.GetInChildren<CardRawImageHandler>()).Count(card => !card.Refreshed);
        news.Text = missing == 0 ? "All are here" : $"{missing} to come";
    }

    private Node MakeRow(int row)
    {
        var line = Node.Flat($"Row {row}");
        // The second condition ends the last row early, and leaves a row past the last card empty.
        for (var column = 0; column < Columns && row * Columns + column < codes.Count; column++)
        {
            var card = Node.Flat("Card");
            Put(card, Gap + column * (CardWidth + Gap), 0, CardWidth, CardHeight);
            card.SetParent(line);
            card.Add<CardRawImageHandler>().SetCard(codes[row * Columns + column]);
        }
        Put(line, 0, -Gap - row * (CardHeight + Gap), content.Width, CardHeight);
        line.SetParent(content.Node);
        return line;
    }

    private static void Put(Node node, float x, float y, float width, float height)
    {
        var rect = node.Rect!;
        // With everything anchored at the top left, lower places have a negative y: row 2 lies at
        // -16 - 2 * 292 = -600.
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(0, 1);
        (rect.SizeDelta, rect.AnchoredPosition) = (new(width, height), new(x, y));
    }
}
