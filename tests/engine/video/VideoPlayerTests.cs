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
    [InlineData("4x6000")]
    [InlineData("6000x4")]
    public void A_film_as_thin_as_a_thread_fills_its_part_too(string size)
    {
        TestVideo.Make(Film, size);
        var large = Texture.Paint("large", 1000, 1000, canvas => canvas.Clear(SKColors.White));
        using var player = new VideoPlayer(Film, large, SKRectI.Create(1000, 1000));
        Wait(player.Prepare());
        Assert.All([(0, 0), (999, 999)], place => Assert.InRange(large.Pixels.GetPixel(place.Item1, place.Item2).Blue, 0, 60));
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

    [Fact]
    public void The_program_that_needs_too_much_memory_is_ended_and_the_others_go_on()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "There is no program there that takes as much memory as it is told.");
        using var limit = new MemoryLimit(100 << 20);
        using var small = Zeros(1 << 20);
        using var large = Zeros(300 << 20);
        var bytes = new byte[1 << 20];
        var failure = Assert.Throws<InvalidDataException>(() =>
        {
            for (var i = 0; i < 100_000; i++) large.Read(bytes);
        });
        Assert.Equal("it needs too much memory", failure.Message);
        small.Read(bytes);

        PipedProcess Zeros(int block) => new("dd", ["if=/dev/zero", $"bs={block}"], limit, CancellationToken.None);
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
