using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Engine.Video;

/// <summary>
/// Plays a film, without its sound and round and round, in a part of a picture. The main thread only copies the frames that
/// are due. The film goes on with every call of <see cref="Advance"/>; without them it pauses, and so does its decoder.
/// </summary>
public sealed class VideoPlayer : IDisposable
{
    private const double Timeout = 10;

    private readonly string file;
    private readonly Texture screen;
    private readonly SKRectI place;
    private readonly VideoDecoder decoder;
    private readonly CancellationTokenRegistration quit;
    private double due;
    private bool hasStopped;

    /// <param name="place">The film fills this part of the screen; what is too wide or too high is left out.</param>
    /// <param name="finish">Paints on each frame before it is seen. This happens beside the main thread.</param>
    public VideoPlayer(string file, Texture screen, SKRectI place, Action<SKBitmap>? finish = null)
    {
        (this.file, this.screen, this.place) = (file, screen, place);
        decoder = new VideoDecoder(file, place.Width, place.Height, finish);
        quit = Frame.Ending.Register(decoder.Dispose);
    }

    /// <summary>Whether this machine has what it takes.</summary>
    public static bool IsSupported => VideoTools.Installed is not null;

    /// <inheritdoc cref="VideoDecoder.CanRead"/>
    public static bool CanRead(string file) => VideoDecoder.CanRead(file);

    /// <summary>Ends when the first frame is on the screen, and fails when none comes.</summary>
    public async Task Prepare(CancellationToken token = default)
    {
        var end = Frame.Clock.RealTime + Timeout;
        await Frame.Until(() => decoder.HasFrame || decoder.Failure is not null || Frame.Clock.RealTime >= end, token);
        if (decoder.Take() is not { } first) throw new InvalidDataException(decoder.Failure?.Message ?? $"nothing came in {Timeout} seconds", decoder.Failure);
        Show(first);
    }

    /// <summary>Lets the film go on for so long.</summary>
    public void Advance(double seconds)
    {
        due += seconds * decoder.Rate;
        SKBitmap? latest = null;
        for (; due >= 1 && decoder.Take() is { } frame; due--)
        {
            if (latest is not null) decoder.GiveBack(latest);
            latest = frame;
        }
        due = Math.Min(due, 1); // when frames come late, the film is slow and does not leap
        if (latest is not null) Show(latest);
        else if (decoder.Failure is { } failure && !hasStopped)
        {
            hasStopped = true;
            Log.Warn($"The video {file} has stopped: {failure.Message}");
        }
    }

    public void Dispose()
    {
        quit.Dispose();
        decoder.Dispose();
    }

    private void Show(SKBitmap frame)
    {
        var (from, to) = (frame.RowBytes, screen.Pixels.RowBytes);
        var source = frame.GetPixelSpan();
        var target = screen.Pixels.GetPixelSpan()[(place.Top * to + place.Left * 4)..];
        for (var row = 0; row < place.Height; row++) source.Slice(row * from, from).CopyTo(target[(row * to)..]);
        decoder.GiveBack(frame);
        screen.Touch(place);
    }
}
