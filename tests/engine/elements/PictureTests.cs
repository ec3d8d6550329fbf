using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Tests.Engine.Elements;

public sealed class PictureTests : IDisposable
{
    private readonly TestScene scene = new();

    public void Dispose() => scene.Dispose();

    [Fact]
    public void A_subtree_is_painted_as_it_stands_in_its_own_rectangle()
    {
        var far = TestScene.Box(scene.Top, "far", 60, 20, x: 5000);
        far.Transform.Angles = new Vector3(0, 0, 45);
        far.Add<Picture>().Tint = Rgba.Black;
        var clip = TestScene.Box(far, "clip", 20, 20);
        clip.Add<ClipMask>();
        var wide = TestScene.Seen(clip, "wide", 60, 20);
        wide.Get<Picture>()!.Tint = new Rgba(1, 0, 0);
        var faded = TestScene.Seen(far, "faded", 20, 20, x: 20);
        faded.Add<CanvasGroup>().Opacity = 0.5f;
        TestScene.Seen(far, "hidden", 60, 20).Active = false;

        var picture = Snapshot.Take(far, pixelsPerUnit: 2);
        Assert.Equal((120, 40), (picture.Width, picture.Height));
        Assert.Equal(["#000000", "#FF0000", "#808080"], new[] { 20, 60, 100 }.Select(x => Color(picture, x, 20)));
    }

    [Theory]
    [InlineData(FillKind.FromLeft, 0.5f, "1010")]
    [InlineData(FillKind.FromTop, 0.5f, "1100")]
    [InlineData(FillKind.Clockwise, 0.25f, "0100")]
    [InlineData(FillKind.Clockwise, 0.75f, "0111")]
    [InlineData(FillKind.CounterClockwise, 0.25f, "1000")]
    public void A_fill_shows_its_part(FillKind fill, float amount, string quarters)
    {
        var picture = TestScene.Seen(scene.Top, "picture", 40, 40).Get<Picture>()!;
        (picture.Fill, picture.FillAmount) = (fill, amount);
        var painted = Snapshot.Take(picture.Node);
        var seen = new[] { (10, 10), (30, 10), (10, 30), (30, 30) }.Select(at => painted.Pixels.GetPixel(at.Item1, at.Item2).Alpha > 128 ? '1' : '0');
        Assert.Equal(quarters, string.Concat(seen));
    }

    [Fact]
    public void A_canvas_is_collected_anew_only_after_a_change_and_without_what_is_out_of_sight()
    {
        TestScene.Seen(scene.Top, "seen");
        var outside = TestScene.Seen(scene.Top, "outside", x: 700);
        var picture = new CanvasPicture(scene.Top.Get<Canvas>()!);
        scene.Frame();
        picture.Refresh();
        var version = picture.Version;
        Assert.Equal(1, picture.List.Items.Length);

        scene.Frame();
        picture.Refresh();
        Assert.Equal(version, picture.Version);

        outside.Rect!.AnchoredPosition = new Vector2(540, 0);
        picture.Refresh();
        Assert.Equal((version + 1, 2), (picture.Version, picture.List.Items.Length));
    }

    private static string Color(Texture picture, int x, int y)
    {
        var pixel = picture.Pixels.GetPixel(x, y);
        return $"#{pixel.Red:X2}{pixel.Green:X2}{pixel.Blue:X2}";
    }
}
