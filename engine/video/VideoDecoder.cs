using System.Collections.Concurrent;
using System.Globalization;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Engine.Video;

/// <summary>Decodes a film in a loop, a few frames ahead of the reader. A separate program does the work, and waits while its output is not read.</summary>
internal sealed class VideoDecoder : IDisposable
{
    private const int FramesAhead = 3;
    private const double UsualRate = 25, HighestRate = 60;

    /// <summary>How long a film may keep who asks whether it is one. A small file can hold millions of steps that the programs follow for hours.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    /// <summary>
    /// Films come from strangers. In place of one, the programs would also take a playlist, and open any file or address that it names. And a small file can
    /// have pictures that fill the memory; the limit still lets 8K pass.
    /// </summary>
    private static readonly string[] FilmsOnly = ["-format_whitelist", "mov,matroska,avi", "-max_pixels", "35389440"];

    private readonly BlockingCollection<SKBitmap> free = [];
    private readonly ConcurrentQueue<SKBitmap> ready = [];
    private readonly CancellationTokenSource over = new();
    private readonly string file;
    private readonly int width, height;
    private readonly Action<SKBitmap>? finish;
    private volatile Exception? failure;

    /// <param name="finish">Works on each frame before anybody gets it, beside the main thread.</param>
    public VideoDecoder(string file, int width, int height, Action<SKBitmap>? finish)
    {
        this.file = AddressOf(file);
        this.width = width;
        this.height = height;
        this.finish = finish;
        new Thread(Decode) { IsBackground = true, Name = "Video" }.Start();
    }

    /// <summary>Frames a second. Known when the first one is there.</summary>
    public double Rate { get; private set; }

    public bool HasFrame => !ready.IsEmpty;

    /// <summary>Why there are no more frames, if the decoder has failed.</summary>
    public Exception? Failure => failure;

    /// <summary>The next frame if it is there. It has to be given back.</summary>
    public SKBitmap? Take() => ready.TryDequeue(out var frame) ? frame : null;

    /// <summary>Whether there is a film in the file. Takes a moment.</summary>
    public static bool CanRead(string file)
    {
        try
        {
            using var over = CancellationTokenSource.CreateLinkedTokenSource(Frame.Ending);
            over.CancelAfter(Patience);
            return VideoTools.Installed is { } programs && ReadRate(programs.Reader, AddressOf(file), over.Token) > 0;
        }
        catch (Exception damaged) when (damaged is InvalidDataException or FormatException or IndexOutOfRangeException)
        {
            return false;
        }
    }

    public void GiveBack(SKBitmap frame)
    {
        if (over.IsCancellationRequested) frame.Dispose();
        else free.Add(frame);
    }

    public void Dispose()
    {
        over.Cancel();
        DropFrames();
    }

    /// <summary>The one that is being decoded follows when the thread ends.</summary>
    private void DropFrames()
    {
        while (free.TryTake(out var frame) || ready.TryDequeue(out frame)) frame.Dispose();
    }

    private void Decode()
    {
        try
        {
            var programs = VideoTools.Installed ?? throw new FileNotFoundException("no program can read it");
            Rate = ReadRate(programs.Reader, file, over.Token);
            ReadFrames(programs.Decoder);
        }
        catch (Exception problem)
        {
            if (!over.IsCancellationRequested) failure = problem; // else it only did as it was told
        }
        if (over.IsCancellationRequested) DropFrames();
    }

    private static string AddressOf(string file) => "file:" + Path.GetFullPath(file);

    private static double ReadRate(string reader, string file, CancellationToken token)
    {
        string[] words = [.. FilmsOnly, "-v", "error", "-select_streams", "v:0", "-show_entries", "stream=avg_frame_rate", "-of", "csv=p=0", file];
        using var program = new PipedProcess(reader, words, MemoryLimit.OfFilms, token);
        var parts = program.ReadLine().Split('/', ',');
        var rate = double.Parse(parts[0], CultureInfo.InvariantCulture) / double.Parse(parts[1], CultureInfo.InvariantCulture);
        return rate > 0 && double.IsFinite(rate) ? Math.Min(rate, HighestRate) : UsualRate;
    }

    private void ReadFrames(string decoder)
    {
        var fitted = string.Create(CultureInfo.InvariantCulture, // cut first: a film as thin as a thread would become huge
            $"fps={Rate},crop='min(iw,ih*{width}/{height})':'min(ih,iw*{height}/{width})',scale={width}:{height}");
        string[] words =
        [
            "-nostdin", "-v", "error", "-threads", "1", .. FilmsOnly, "-stream_loop", "-1", "-i", file, "-map", "0:v:0", "-vf",
            fitted, "-pix_fmt", "bgra", "-f", "rawvideo", "pipe:1",
        ];
        using var program = new PipedProcess(decoder, words, MemoryLimit.OfFilms, over.Token);
        for (var i = 0; i < FramesAhead; i++) free.Add(new SKBitmap(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Opaque)));
        while (true)
        {
            var frame = free.Take(over.Token);
            try
            {
                program.Read(frame.GetPixelSpan());
                finish?.Invoke(frame);
            }
            catch
            {
                frame.Dispose();
                throw;
            }
            ready.Enqueue(frame);
        }
    }
}
