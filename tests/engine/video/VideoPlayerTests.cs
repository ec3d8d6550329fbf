using System.Diagnostics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Video;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Tests.Engine;

public sealed class VideoPlayerTests : IDisposable
{
    private readonly FrameLoop loop = FrameLoop.CreateManual();
    private readonly string folder = Directory.CreateTempSubdirectory("glyphmoor-").FullName;
    private readonly Texture screen = Texture.Paint("screen", 60, 50, canvas => canvas.Clear(SKColors.White));

    public VideoPlayerTests() => TestVideo.Make(Film);

    private string Film => Path.Combine(folder, "a film.mp4");

    public void Dispose()
    {
        loop.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_film_goes_round_in_its_part_of_the_picture()
    {
        using var player = Open();
        Wait(player.Prepare());
        Assert.Equal("red", Seen());
        foreach (var color in new[] { "blue", "red", "blue" })
        {
            for (var frames = 0; Seen() != color; frames++)
            {
                Assert.InRange(frames, 0, 5); // half a second
                var before = screen.Version;
                WaitUntil(() => screen.Version > before, () => player.Advance(0.1));
            }
        }
        Assert.Equal((SKColors.White, SKColors.White), (screen.Pixels.GetPixel(9, 9), screen.Pixels.GetPixel(50, 40)));
    }

    [Fact]
    public void Frames_are_decoded_only_as_they_are_needed()
    {
        var decoded = 0;
        using var player = Open(_ => Interlocked.Increment(ref decoded));
        Wait(player.Prepare());
        WaitUntil(() => decoded >= 4); // the one that is seen, and three ahead
        Thread.Sleep(100);
        Assert.Equal(4, decoded);
    }

    [Theory]
    [InlineData("")]
    [InlineData("This is no film.")]
    public void What_is_no_film_fails_and_says_why(string text)
    {
        File.WriteAllText(Film, text);
        using var player = Open();
        Assert.NotEmpty(Assert.Throws<InvalidDataException>(() => Wait(player.Prepare())).Message);
    }

    [Theory]
    [InlineData("#EXTM3U\n#EXT-X-TARGETDURATION:1\n#EXTINF:1,\nfile:{0}\n#EXT-X-ENDLIST")]
    [InlineData("ffconcat version 1.0\nfile another.ts")]
    public void A_playlist_opens_no_other_file(string text)
    {
        var other = Path.Combine(folder, "another.ts");
        TestVideo.Make(other);
        File.WriteAllText(Film, string.Format(null, text, other));
        Assert.False(VideoPlayer.CanRead(Film));
    }

    [Fact]
    public void A_film_that_never_comes_is_given_up()
    {
        File.Delete(Film);
        using (var maker = Process.Start("mkfifo", [Film])) maker.WaitForExit(); // whoever reads it waits for ever
        using var player = Open();
        var ready = player.Prepare();
        loop.Advance(9);
        Assert.False(ready.IsCompleted);
        loop.Advance(2);
        Assert.Throws<InvalidDataException>(() => Wait(ready));
    }

    private VideoPlayer Open(Action<SKBitmap>? finish = null) => new(Film, screen, SKRectI.Create(10, 10, 40, 30), finish);

    /// <summary>Frames that take no time, so that patience lasts however busy the machine is.</summary>
    private void Wait(Task task)
    {
        WaitUntil(() => task.IsCompleted, () => loop.Step(0));
        task.GetAwaiter().GetResult();
    }

    private string Seen()
    {
        var color = screen.Pixels.GetPixel(30, 25);
        return color is { Red: > 200, Blue: < 60 } ? "red" : color is { Red: < 60, Blue: > 200 } ? "blue" : $"{color}";
    }
}
