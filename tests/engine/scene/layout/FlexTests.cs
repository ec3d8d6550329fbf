using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.Tests.Engine.Layout;

/// <summary>Boxes of 1000 by 600 units; places are counted from the upper left, as left, top, width and height.</summary>
public sealed class FlexTests : IDisposable
{
    private readonly TestScene scene = new();
    private readonly FlexBox box;

    public FlexTests() => box = scene.Top.Add<FlexBox>();

    public void Dispose() => scene.Dispose();

    [Fact]
    public void Room_is_shared_by_growth_and_stops_at_bounds()
    {
        box.Padding = Edges.All(10);
        box.Gap = new Vector2(10, 0);
        Add(item => item.Width = 200);
        Add(item => item.Grow = 1);
        Add(item => (item.Grow, item.MaxWidth) = (3, 300));
        Expect((10, 10, 200, 580), (220, 10, 460, 580), (690, 10, 300, 580));
    }

    [Fact]
    public void What_is_missing_is_taken_from_those_who_shrink()
    {
        Add(item => (item.Width, item.Shrink) = (600, 0));
        Add(item => item.Width = FlexLength.Percent(60));
        Add(item => (item.Basis, item.MinWidth) = (200, 150));
        Expect((0, 0, 600, 600), (600, 0, 250, 600), (850, 0, 150, 600));
    }

    [Theory]
    [InlineData(FlexJustify.Start, 0, 100)]
    [InlineData(FlexJustify.Center, 400, 500)]
    [InlineData(FlexJustify.End, 800, 900)]
    [InlineData(FlexJustify.SpaceBetween, 0, 900)]
    [InlineData(FlexJustify.SpaceAround, 200, 700)]
    [InlineData(FlexJustify.SpaceEvenly, 800 / 3f, 300 + 800 / 3f * 2 - 200)]
    public void Spare_room_goes_where_it_is_told(FlexJustify justify, float first, float second)
    {
        box.Justify = justify;
        box.Align = FlexAlign.Center;
        Add(item => (item.Width, item.Height) = (100, 50));
        Add(item => (item.Width, item.Height, item.Align) = (100, 50, FlexAlign.End));
        Expect((first, 275, 100, 50), (second, 550, 100, 50));
    }

    [Fact]
    public void Lines_wrap_and_stand_below_one_another()
    {
        (box.Wraps, box.Align, box.Gap) = (true, FlexAlign.Start, new Vector2(20, 30));
        for (var i = 0; i < 3; i++) Add(item => (item.Width, item.Height) = (400, 100));
        Expect((0, 0, 400, 100), (420, 0, 400, 100), (0, 130, 400, 100));
        box.Direction = FlexDirection.Column;
        foreach (var child in scene.Top.Children) child.Get<FlexItem>()!.Height = 250;
        Expect((0, 0, 400, 250), (0, 280, 400, 250), (420, 0, 400, 250));
    }

    [Fact]
    public void A_reversed_column_begins_at_its_end()
    {
        (box.Direction, box.Align) = (FlexDirection.ColumnReverse, FlexAlign.Start);
        Add(item => (item.Width, item.Height) = (10, 100));
        Add(item => (item.Width, item.Height) = (10, 200));
        Expect((0, 500, 10, 100), (0, 300, 10, 200));
    }

    [Fact]
    public void An_absolute_child_is_held_by_its_distances()
    {
        Add(item => (item.IsAbsolute, item.Left, item.Right, item.Bottom, item.Height) = (true, 10, FlexLength.Percent(10), 20, 30));
        Add(item => item.Grow = 1);
        Expect((10, 550, 890, 30), (0, 0, 1000, 600));
    }

    [Fact]
    public void A_box_is_as_high_as_its_wrapped_text()
    {
        (box.Direction, box.Justify) = (FlexDirection.Column, FlexJustify.Start);
        var inner = Add(item => item.MaxWidth = 300).Add<FlexBox>();
        inner.Padding = Edges.All(5);
        var text = new Node("text", inner.Node).Add<Label>();
        text.Text = string.Join(' ', Enumerable.Repeat("wrapped", 20));
        var below = Add(item => item.Height = 10);
        scene.Frame();
        Assert.Equal(290, text.Rect!.Width, 0.01f);
        Assert.True(text.Layout.Lines.Count > 3);
        Assert.Equal(text.PreferredSize(290).Y + 10, inner.Rect!.Height, 0.01f);
        Assert.Equal(inner.Rect.Height, Place(below).Top, 0.01f);
    }

    private Node Add(Action<FlexItem> ask)
    {
        var node = new Node("child", scene.Top);
        ask(node.Add<FlexItem>());
        return node;
    }

    private void Expect(params (float Left, float Top, float Width, float Height)[] places)
    {
        scene.Frame();
        Assert.Equal(places.Select(Text), scene.Top.Children.Select(Place).Select(Text));

        static string Text((float Left, float Top, float Width, float Height) place) =>
            $"{place.Left:0.##} {place.Top:0.##} {place.Width:0.##} {place.Height:0.##}";
    }

    private static (float Left, float Top, float Width, float Height) Place(Node node)
    {
        var area = node.Rect!.Area.Offset(new Vector2(node.Rect.Position.X, node.Rect.Position.Y));
        return (area.Left + 500, 300 - area.Top, area.Width, area.Height);
    }
}
