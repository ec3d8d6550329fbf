using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Scene;
using Corvane3.IO;
using Corvane3.Loop;
using Corvane3.UI;
using SkiaSharp;

namespace Corvane3.Tests.Client;

/// <summary>What players put below "Picture/" for a card.</summary>
public sealed class OwnCardPictureTests : IDisposable
{
    private const int Code = 4711;
    private readonly TestGame game = new();

    public OwnCardPictureTests() => TestCards.Load(game.Folder, new Card { Id = Code, Name = "Bell", Type = (int)TestCards.EffectMonster });

    public void Dispose()
    {
        CardImageLoader.ClearCache();
        game.Dispose();
    }

    [Fact]
    public void A_small_face_has_cut_corners_also_when_it_comes_from_its_file()
    {
        for (var i = 0; i < 2; i++)
        {
            var face = Load(thumbnail: true);
            Assert.Equal((0, 255), (face.GetPixel(1, 1).Alpha, face.GetPixel(128, 186).Alpha));
            CardImageLoader.ReleaseCard(Code, thumbnail: true);
            CardImageLoader.ClearCache();
        }
    }

    [Theory]
    [InlineData("Picture/Art/4711.jpg")]
    [InlineData("Picture/Art2/4711.png")]
    [InlineData("Picture/OverFrame/4711.png")]
    [InlineData("Picture/OverFrame/4711.jpg")]
    [InlineData("pics/4711.jpg")]
    public void A_card_goes_without_a_file_that_is_no_picture_and_the_log_says_it_once(string file)
    {
        game.Folder.Write(file, "This is no picture.");
        Wait(ResourceManager.InitializeAsync());
        var complaints = 0;
        using (Log.Listen(line => complaints += line.Text.Contains("is no picture") ? 1 : 0))
        {
            for (var i = 0; i < 2; i++)
            {
                Assert.Equal(704, Load().Width);
                CardImageLoader.ReleaseCard(Code);
                CardImageLoader.ClearCache();
            }
        }
        Assert.Equal(1, complaints);
    }

    [Theory]
    [InlineData(1, 3)]
    [InlineData(2000, 4)]
    [InlineData(3, 5000)]
    public void The_smallest_and_slimmest_pictures_are_shown_too(int width, int height)
    {
        using (var picture = new SKBitmap(width, height))
        {
            picture.Erase(SKColors.Lime);
            Put("pics/4711.jpg", picture);
        }
        Assert.Equal(SKColors.Lime, Load().GetPixel(352, 455));
        CardImageLoader.ReleaseCard(Code);
    }

    [Fact]
    public void Nobody_looks_through_a_card_nor_is_its_art_stretched()
    {
        using (var art = new SKBitmap(400, 100))
        {
            using var canvas = new SKCanvas(art);
            canvas.Clear(SKColors.Transparent);
            canvas.DrawRect(0, 0, 100, 100, new SKPaint { Color = SKColors.Red }); // stretched, it would be seen
            canvas.DrawRect(180, 30, 40, 40, new SKPaint { Color = SKColors.Lime });
            Put("Picture/Art2/4711.png", art);
        }
        var face = Load();
        Assert.Equal(SKColors.Lime, face.GetPixel(352, 455));
        Assert.Equal(255, face.GetPixel(352, 250).Alpha);
        Assert.True(face.GetPixel(120, 455).Red < 60);
        CardImageLoader.ReleaseCard(Code);
    }

    /// <summary>A slim one would be filled up to the shape of a card.</summary>
    [Fact]
    public void A_picture_over_the_frame_is_kept_no_larger_than_a_face()
    {
        using (var slim = new SKBitmap(4096, 1)) Put("Picture/OverFrame/4711.png", slim);
        Load();
        Assert.InRange(CardImageLoader.GetOverFrame(Code)!.Height, 1, 1027);
        CardImageLoader.ReleaseCard(Code);
    }

    [Fact]
    public void Only_the_last_pictures_over_the_frame_are_kept()
    {
        var codes = Enumerable.Range(1, 8).ToList();
        using (var high = new SKBitmap(704, 4096))
            foreach (var code in codes) Put($"Picture/OverFrame/{code}.png", high);
        foreach (var code in codes) Wait(CardImageLoader.LoadOverFrameAsync(code));
        Assert.Equal([false, true], new[] { 1, 8 }.Select(code => CardImageLoader.GetOverFrame(code) != null));
    }

    [Fact]
    public void A_figure_on_the_table_is_kept_no_larger_than_a_face()
    {
        using (var large = new SKBitmap(4096, 2048)) Put("Picture/Closeup/4711.png", large);
        var load = CardImageLoader.LoadCloseupAsync(Code);
        Wait(load);
        Assert.Equal((1024, 512), (load.Result!.Width, load.Result.Height));
        CardImageLoader.ReleaseCloseup(Code);
    }

    [Fact]
    public void New_art_is_seen_also_in_lists_that_had_the_old_one()
    {
        var row = new Node("row", game.Stage).Add<ArtRawImageHandler>();
        row.SetArt(Code);
        WaitUntil(() => row.Refreshed, () => game.Loop.Step(0));
        using (var art = new SKBitmap(640, 640))
        {
            art.Erase(SKColors.Lime);
            Put("Picture/Art2/4711.png", art);
        }
        game.Program.RedrawCards();
        row.SetArt(Code); // the list is shown again
        WaitUntil(() => row.Refreshed, () => game.Loop.Step(0));
        Assert.Equal(SKColors.Lime, row.RawImage.Texture!.Pixels.GetPixel(9, 9));
    }

    private void Put(string file, SKBitmap picture)
    {
        game.Folder.Write(file, "");
        File.WriteAllBytes(game.Folder.PathOf(file), picture.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        Wait(ResourceManager.InitializeAsync());
    }

    private SKBitmap Load(bool thumbnail = false)
    {
        var load = CardImageLoader.LoadCardAsync(Code, thumbnail: thumbnail);
        Wait(load);
        return load.Result!.Pixels;
    }

    private void Wait(Task work)
    {
        WaitUntil(() => work.IsCompleted, () => game.Loop.Step(0));
        work.GetAwaiter().GetResult();
    }
}
