using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Input;
using Corvane3.Engine.Text;
using Corvane3.Engine.Window;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Tests.Engine;

/// <summary>Draws in a real window, in software where there is no graphics card.</summary>
[Collection("Window")]
public sealed class ComposerTests : IDisposable
{
    private const int Width = 480, Height = 270;
    private static readonly Rect Area = new(0, 0, 960, 540);
    private readonly GameWindow window = new("Tests", Display.Window(Width, Height), new InputCollector());
    private readonly DrawList list = new() { PixelsPerUnit = 0.5f };

    public void Dispose() => window.Dispose();

    [Fact]
    public void OpenGL_and_Skia_paint_the_same_picture()
    {
        PaintEverything();
        using var composer = new GlComposer(window.Gl, ShaderLibrary.Shared);
        Assert.True(composer.Compose([new DrawPass(list, Projection.Flat(Area)) { Background = Rgba.Black }], Width, Height, 1.2f));
        var gl = composer.Read();
        var skia = Texture.Paint("skia", Width, Height, canvas =>
        {
            canvas.Clear(SKColors.Black);
            SkiaComposer.Compose(list, Projection.Flat(Area), canvas, Width, Height, 1.2f);
        });

        var differences = 0;
        for (var y = 0; y < Height; y++)
            for (var x = 0; x < Width; x++)
                if (Distance(gl.Pixels.GetPixel(x, y), skia.Pixels.GetPixel(x, y)) > 12) differences++;
        if (differences > 300) Keep(gl, skia);
        Assert.InRange(differences, 0, 300); // the edges of what is turned
    }

    [Theory]
    [InlineData(200, 150, 1f)] // on a page
    [InlineData(200, 150, 0.3f)] // as a smaller copy on a page
    [InlineData(1100, 800, 0.3f)] // by itself
    public void A_part_that_changed_is_brought_over_alone_and_looks_the_same(int width, int height, float scale)
    {
        var picture = Texture.Paint("changing", width, height, canvas => canvas.Clear(SKColors.Red));
        list.Quad(new(0, 0, width * scale * 2, height * scale * 2), picture, Rect.Unit, Rgba.White);
        using var composer = new GlComposer(window.Gl, ShaderLibrary.Shared);
        composer.Compose([new DrawPass(list, Projection.Flat(Area))], Width, Height, 0);
        foreach (var (part, color) in new[] { (SKRectI.Create(51, 43, 70, 62), SKColors.Blue),
            (SKRectI.Create(20, 20, 9, 9), SKColors.Lime), (SKRectI.Create(0, 30, 40, 9), SKColors.White) })
        {
            picture.Pixels.Erase(color, part);
            picture.Touch(part);
            composer.Compose([new DrawPass(list, Projection.Flat(Area))], Width, Height, 0);
        }
        using var other = new GlComposer(window.Gl, ShaderLibrary.Shared);
        var seen = composer.Read().Pixels.Bytes;
        other.Compose([new DrawPass(list, Projection.Flat(Area))], Width, Height, 0);
        Assert.Equal(other.Read().Pixels.Bytes, seen);
    }

    [Fact]
    public void Pictures_that_nobody_shows_any_more_leave_the_graphics_side()
    {
        var pictures = new GlTextureCache(window.Gl, pageWidth: 128, pageHeight: 128, maxPages: 16);
        using var composer = new GlComposer(window.Gl, ShaderLibrary.Shared, pictures);
        Show(["lasting"], frames: 2);
        var before = pictures.TextureCount;
        Show([.. Enumerable.Range(0, 60).Select(i => $"card {i}")], frames: 1);
        Assert.True(pictures.TextureCount > before + 10);
        Show(["lasting"], frames: 1300);
        Assert.Equal(before, pictures.TextureCount);

        void Show(string[] names, int frames)
        {
            var shown = new DrawList { PixelsPerUnit = 0.5f };
            for (var i = 0; i < names.Length; i++)
            {
                var picture = Texture.Paint(names[i], i % 10 == 9 ? 300 : 50, 50, canvas => canvas.Clear(SKColors.Red));
                picture.KeepsPixels = true;
                shown.Quad(new(i * 15, 0, 15, 15), picture, Rect.Unit, Rgba.White);
            }
            for (var frame = 0; frame < frames; frame++)
            {
                composer.Forget();
                composer.Compose([new DrawPass(shown, Projection.Flat(Area))], 96, 54, 0);
            }
        }
    }

    [Fact]
    public void A_still_picture_is_painted_once_for_each_composer_however_long_it_was_out_of_sight()
    {
        var painted = 0;
        var nothing = new DrawList { PixelsPerUnit = 0.5f };
        var pictures = new GlTextureCache(window.Gl, pageWidth: 128, pageHeight: 128, maxPages: 16);
        using (var composer = new GlComposer(window.Gl, ShaderLibrary.Shared, pictures))
        {
            var before = pictures.TextureCount;
            ShowStill(composer);
            Compose(composer, nothing, 1); // the composer remembers what it showed last
            GC.Collect();
            Compose(composer, nothing, 1300);
            Assert.Equal(before, pictures.TextureCount);
        }

        void ShowStill(GlComposer composer)
        {
            var picture = Texture.PaintStill("still", 300, 100, canvas =>
            {
                painted++;
                canvas.Clear(SKColors.Lime);
            });
            var shown = new DrawList { PixelsPerUnit = 0.5f };
            shown.Quad(new(0, 0, 600, 200), picture, Rect.Unit, Rgba.White);
            Compose(composer, shown, 1);
            Compose(composer, nothing, 1300);
            Compose(composer, shown, 1);
            Assert.Equal((SKColors.Lime, 1), (composer.Read().Pixels.GetPixel(150, Height - 50), painted));
            using var other = new GlComposer(window.Gl, ShaderLibrary.Shared);
            Compose(other, shown, 1);
            Assert.Equal((SKColors.Lime, 2), (other.Read().Pixels.GetPixel(150, Height - 50), painted));
        }

        static void Compose(GlComposer composer, DrawList list, int frames)
        {
            for (var frame = 0; frame < frames; frame++)
            {
                composer.Forget();
                composer.Compose([new DrawPass(list, Projection.Flat(Area)) { Background = Rgba.Black }], Width, Height, 0);
            }
        }
    }

    [Fact]
    public void More_pictures_than_the_atlas_holds_are_all_seen()
    {
        using var composer = new GlComposer(window.Gl, ShaderLibrary.Shared, new GlTextureCache(window.Gl, pageWidth: 128, pageHeight: 128, maxPages: 4));
        var colors = Enumerable.Range(0, 40).Select(i => SKColor.FromHsv(i * 9, 80, 90)).ToArray();
        for (var i = 0; i < colors.Length; i++)
        {
            var picture = Texture.Paint("part", 60, 60, canvas => canvas.Clear(colors[i]));
            list.Quad(new(i * 20, 0, 20, 20), picture, Rect.Unit, Rgba.White);
            picture.KeepsPixels = true;
        }
        composer.Compose([new DrawPass(list, Projection.Flat(Area))], Width, Height, 0);

        var seen = composer.Read().Pixels;
        for (var i = 0; i < colors.Length; i++) Assert.InRange(Distance(colors[i], seen.GetPixel(i * 10 + 5, Height - 5)), 0, 2);
    }

    private void PaintEverything()
    {
        var frame = Texture.Paint("frame", 30, 30, canvas =>
        {
            using var paint = new SKPaint { Color = SKColors.Gold, StrokeWidth = 8, Style = SKPaintStyle.Stroke };
            canvas.Clear(SKColors.DarkSlateBlue);
            canvas.DrawRect(0, 0, 30, 30, paint);
        });
        var text = TextLayout.Create("Plain <#FF8080>and</color> 将这张卡", new TextStyle { Size = 40 }, 500);
        list.Fill(new(20, 20, 900, 500), new Rgba(0.1f, 0.2f, 0.4f));
        list.Sprite(new(40, 300, 300, 200), new Sprite(frame, Edges.All(8)), Rgba.White);
        text.Draw(list, new(60, 380), Rgba.White);
        TextLayout.Create("Tinted", new TextStyle { Size = 40 }).Draw(list, new(60, 320), new Rgba(0.9f, 0.7f, 0.3f, 0.8f));
        var gleam = new Material("Gleam");
        gleam.Set("Width", 0.4f);
        list.Quad(new(600, 40, 200, 200), frame, Rect.Unit, new Rgba(1, 0.8f, 0.9f), gleam);
        list.Quad(new(820, 40, 60, 60), frame, Rect.Unit, Rgba.White, gleam); // a shader serves more than once
        foreach (var (blend, x) in new[] { (Blend.Add, 600), (Blend.Multiply, 680), (Blend.Screen, 760) })
            list.Quad(new(x, 250, 60, 60), frame, Rect.Unit, Rgba.White, new Material("Gleam") { Blend = blend });
        list.World = Matrix4x4.CreateRotationY(0.6f) * Matrix4x4.CreateTranslation(600, 380, 0);
        list.PushClip(new(-150, -80, 300, 160));
        list.Fill(new(-300, -50, 500, 300), new Rgba(0.8f, 0.3f, 0.3f, 0.5f));
        list.Quad(new(-200, -120, 150, 150), frame, Rect.Unit, Rgba.White);
        list.PopClip();
    }

    private static int Distance(SKColor a, SKColor b) =>
        Math.Max(Math.Abs(a.Red - b.Red), Math.Max(Math.Abs(a.Green - b.Green), Math.Abs(a.Blue - b.Blue)));

    private static void Keep(Texture gl, Texture skia)
    {
        gl.SavePng(Path.Combine(AppContext.BaseDirectory, "composer-gl.png"));
        skia.SavePng(Path.Combine(AppContext.BaseDirectory, "composer-skia.png"));
    }
}
