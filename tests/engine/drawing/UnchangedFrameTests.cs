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
        using var window = new GameWindow("Tests", new WindowSettings(Width, Height, WaitsForScreen: false), new InputCollector());
        using var composer = new GlComposer(window.Gl, ShaderLibrary.Shared);

        Assert.True(Compose());
        Assert.False(Compose());
        picture.Repaint(canvas => canvas.Clear(SKColors.Blue));
        Assert.True(Compose());
        Assert.Equal(SKColors.Blue, composer.Read().Pixels.GetPixel(5, Height - 5));
        Assert.False(Compose());
        list.Clear();
        Assert.True(Compose());

        bool Compose() => composer.Compose([new DrawPass(list, Projection.Flat(area))], Width, Height, 0);
    }
}
