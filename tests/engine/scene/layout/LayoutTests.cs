using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Text;

namespace Corvane3.Tests.Engine.Layout;

public sealed class LayoutTests : IDisposable
{
    private readonly TestScene scene = new();

    public void Dispose() => scene.Dispose();

    [Fact]
    public void Anchors_hold_a_rectangle_in_its_parent()
    {
        var rect = TestScene.Box(scene.Top, "a").Rect!;
        rect.AnchorMin = new Vector2(0, 0.5f);
        rect.AnchorMax = new Vector2(1, 1);
        rect.OffsetMin = new Vector2(10, 20);
        rect.OffsetMax = new Vector2(-30, -40);
        Assert.Equal(new Vector2(960, 240), rect.Size);
        Assert.Equal(new Rect(-490, 20, 960, 240), InParent(rect));

        scene.Top.Rect!.SizeDelta = new Vector2(500, 600);
        Assert.Equal(new Rect(-240, 20, 460, 240), InParent(rect));
        Assert.Equal(new Vector2(-30, -40), rect.OffsetMax);
    }

    [Fact]
    public void A_row_shares_its_room()
    {
        var row = scene.Top.Add<Row>();
        row.Padding = new Edges(10, 10, 20, 20);
        row.Spacing = 5;
        row.SetsWidth = row.SetsHeight = row.StretchesHeight = true;
        var boxes = new[] { (200f, 0f), (100f, 1f), (100f, 3f) }.Select(wish =>
        {
            var element = TestScene.Box(scene.Top, "box").Add<LayoutElement>();
            (element.PreferredWidth, element.FlexibleWidth) = wish;
            return element.Rect!;
        }).ToList();

        scene.Frame();
        Assert.Equal([200, 242.5f, 527.5f], boxes.Select(box => box.Width));
        Assert.Equal(new Rect(-490, -280, 200, 560), InParent(boxes[0]));
        Assert.Equal(490, InParent(boxes[2]).Right);

        boxes[1].Node.Active = false;
        scene.Frame();
        Assert.Equal([200, 775], new[] { boxes[0].Width, boxes[2].Width });
    }

    [Fact]
    public void Fitted_sizes_can_be_read_right_after_a_forced_pass_through_nested_groups()
    {
        var column = TestScene.Box(scene.Top, "column").Add<Column>();
        column.Node.Add<ContentFitter>().Width = FitMode.Preferred;
        column.Node.Get<ContentFitter>()!.Height = FitMode.Preferred;
        column.Spacing = 10;
        var row = TestScene.Box(column.Node, "row").Add<Row>();
        var fitter = row.Node.Add<ContentFitter>();
        (fitter.Width, fitter.Height) = (FitMode.Preferred, FitMode.Preferred);
        var small = TestScene.Box(row.Node, "a", 30, 40);
        TestScene.Box(row.Node, "b", 50, 20);
        TestScene.Box(column.Node, "c", 60, 60);

        column.Rect!.LayoutNow();
        Assert.Equal(new Vector2(80, 110), column.Rect.Size);

        small.Rect!.SizeDelta = new Vector2(100, 100);
        column.Rect.LayoutNow();
        Assert.Equal(new Vector2(150, 170), column.Rect.Size);
    }

    [Theory]
    [InlineData(TextAnchor.UpperLeft, -500, 200)]
    [InlineData(TextAnchor.LowerRight, 180, -190)]
    [InlineData(TextAnchor.MiddleCenter, -160, 5)]
    public void A_grid_finds_its_columns_and_aligns_them(TextAnchor alignment, float left, float bottom)
    {
        var grid = scene.Top.Add<Grid>();
        (grid.CellSize, grid.Spacing, grid.Alignment) = (new Vector2(100, 100), new Vector2(10, 10), alignment);
        (grid.Limit, grid.LimitCount) = (GridLimit.Columns, 3);
        for (var i = 0; i < 5; i++) TestScene.Box(scene.Top, "cell");
        scene.Frame();
        Assert.Equal((3, 2), (grid.Columns, grid.Rows));
        Assert.Equal(new Rect(left, bottom, 100, 100), InParent(scene.Top.Children[0].Rect!));
        grid.Limit = GridLimit.Free;
        Assert.Equal(9, grid.Columns);
    }

    [Fact]
    public void Only_what_changed_is_laid_out()
    {
        var groups = Enumerable.Range(0, 10).Select(i =>
        {
            var row = TestScene.Box(scene.Top, $"row {i}").Add<Row>();
            TestScene.Box(row.Node, "item");
            return row;
        }).ToList();
        scene.Frame();
        var before = scene.Tree.Layout.Arranged;
        scene.Frame();
        Assert.Equal(before, scene.Tree.Layout.Arranged);
        groups[3].Items[0].SizeDelta = new Vector2(7, 7);
        scene.Frame();
        Assert.Equal(before + 2, scene.Tree.Layout.Arranged); // once for widths, once for heights
    }

    [Fact]
    public void An_ignored_child_stays_where_it_is()
    {
        var row = scene.Top.Add<Row>();
        var free = TestScene.Box(scene.Top, "free", x: 123);
        var element = free.Add<LayoutElement>();
        element.IgnoresLayout = true;
        var other = TestScene.Box(scene.Top, "other");
        scene.Frame();
        Assert.Equal(123, free.Rect!.AnchoredPosition.X);
        Assert.Equal([other.Rect!], row.Items);
        element.IgnoresLayout = false;
        scene.Frame();
        Assert.Equal(100, InParent(other.Rect!).X + 500);
    }

    private static Rect InParent(RectTransform rect) => rect.Area.Offset(new Vector2(rect.Position.X, rect.Position.Y));
}
