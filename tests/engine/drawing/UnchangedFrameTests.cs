using Corvane3.Engine.Drawing;
using Corvane3.Engine.Input;
using Corvane3.Engine.Window;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Tests.Engine;

/// <summary>Runs alone: pictures that other tests change would count as well.</summary>
[CollectionDefinition(nameof(UnchangedFrameTests), DisableParallelization = true)]
[Collection(nameof(UnchangedFrameTests))]
public sealed class UnchangedFrameTests
{
    [Fact]
    public void What_looks_the_same_is_not_drawn_again()
    {
        const int Width = 480, Height = 270;
        var area = new Rect(0, 0, Width, Height);
        var picture = Texture.Paint("changing", 8, 8, canvas => canvas.Clear(SKColors.Red));
        var list = new DrawList();
        list.Quad(new(0, 0, 50, 50), picture, Rect.Unit, Rgba.White);
        using var window = new GameWindow("Tests", Display.Window(Width, Height), new InputCollector());
        using var composer = new GlComposer(window.Gl, ShaderLibrary.Shared);

        Assert.True(Compose());
        Assert.False(Compose());
        Texture.Scratch(8, 8).Repaint(canvas => canvas.Clear(SKColors.Red));
        Assert.False(Compose());
        picture.Repaint(canvas => canvas.Clear(SKColors.Blue));
        Assert.True(Compose());
        Assert.Equal(SKColors.Blue, composer.Read().Pixels.GetPixel(5, Height - 5));
        Assert.False(Compose());
        list.Clear();
        Assert.True(Compose());

        bool Compose() => composer.Compose([new DrawPass(list, Projection.Flat(area))], Width, Height, 0);
    }

    [Fact]
    public void Space_is_drawn_again_only_when_it_changes_itself()
    {
        const int Size = 200;
        var (space, flat) = (new SpaceList { Background = Rgba.Parse("#FF0000") }, new DrawList());
        DrawPass[] passes = [new(space), new(flat, Projection.Flat(new Rect(0, 0, Size, Size)))];
        using var window = new GameWindow("Tests", Display.Window(Size, Size), new InputCollector());
        using var composer = new GlComposer(window.Gl, ShaderLibrary.Shared);
        flat.Fill(new Rect(0, 0, Size, Size), Rgba.White);
        Assert.Equal(SKColors.White, Middle());
        flat.Clear();
        flat.Fill(new Rect(0, 0, Size, Size), Rgba.Black);
        Assert.Equal(SKColors.Black, Middle()); // the first change of the interface alone: from now on space is kept without it

        space.Background = Rgba.Parse("#0000FF"); // without a new look, so blue would give a redraw away
        flat.Clear();
        Assert.Equal(SKColors.Red, Middle());
        space.Look++;
        Assert.Equal(SKColors.Blue, Middle());

        SKColor Middle()
        {
            Assert.True(composer.Compose(passes, Size, Size, 0));
            return composer.Read().Pixels.GetPixel(Size / 2, Size / 2);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)] // with smooth edges
    public void The_interface_looks_the_same_over_moving_and_over_resting_things(int quality)
    {
        const int Width = 301, Height = 199;
        var (space, flat) = (new SpaceList { Background = Rgba.Parse("#336699") }, new DrawList());
        var picture = Texture.Paint("corner", 40, 30, canvas => canvas.DrawRect(0, 0, 20, 10, new SKPaint { Color = SKColors.Yellow }));
        DrawPass[] passes = [new(space), new(flat, Projection.Flat(new Rect(0, 0, Width, Height)))];
        using var window = new GameWindow("Tests", Display.Window(Width, Height), new InputCollector());
        using var composer = new GlComposer(window.Gl, ShaderLibrary.Shared) { Quality = DrawingQuality.Levels[quality] };

        var (moving, resting) = (Compose(), Compose());
        Assert.Equal(SKColors.Yellow, moving.GetPixel(15, Height - 45));
        Assert.Equal(moving.Bytes, resting.Bytes);

        SKBitmap Compose()
        {
            flat.Clear();
            flat.Quad(new(10, 20, 40, 30), picture, Rect.Unit, Rgba.White);
            flat.Quad(new(99.5f, 50.25f, 61, 47), picture, Rect.Unit, Rgba.Parse("#FF00FF80"));
            flat.Fill(new Rect(200, 0, 30, 120), Rgba.Parse("#00FF0040"));
            Assert.True(composer.Compose(passes, Width, Height, 0));
            return composer.Read().Pixels;
        }
    }
}
