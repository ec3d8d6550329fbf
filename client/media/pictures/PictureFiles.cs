using System.Diagnostics;
using Corvane3.Data;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.UI;

/// <summary>
/// Loads picture files in the size in which pages show them. The small copies stay in a folder, so that the next run need not
/// read the large ones. One picture is decoded at a time, and a frame passes before the next.
/// </summary>
internal sealed class PictureFiles(string cacheFolder) : IDisposable
{
    private readonly Lock writeLock = new();
    private readonly Stopwatch watch = new();
    private Task lastLoad = Task.CompletedTask;
    private bool isDisposed;
    private int loaded;
    private int fromCache;
    private bool logQueued;

    /// <summary>Null if the file cannot be read, or is no picture.</summary>
    public async Task<Texture?> LoadAsync(string path, int maxSize)
    {
        watch.Start();
        var (earlier, done) = (lastLoad, new TaskCompletionSource());
        lastLoad = done.Task;
        await earlier;
        try
        {
            var copy = new ThumbnailFile(cacheFolder, path, maxSize);
            var (texture, isCopy) = await Task.Run(() => Read(copy));
            NoteImageLoaded(isCopy);
            return texture;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The picture {path} cannot be read: {failure.Message}");
            return null;
        }
        finally
        {
            await Frame.Next();
            done.SetResult();
        }
    }

    /// <summary>Waits for a copy that is being written. After that the cache folder is left alone.</summary>
    public void Dispose()
    {
        lock (writeLock) isDisposed = true;
    }

    private (Texture? Texture, bool IsCopy) Read(ThumbnailFile copy)
    {
        if (copy.Read() is { } small) return (small, true);
        if (Texture.Decode(copy.Source, DataFile.ReadBytes(copy.Source)) is not { } large) return (null, false);
        var bitmap = Downscale(large.Pixels, copy.MaxSize);
        lock (writeLock)
        {
            if (!isDisposed) copy.Write(bitmap);
        }
        return (Texture.FromBitmap(copy.Source, bitmap, mipLevels: true), false);
    }

    /// <summary>Halves the picture as long as it can, which keeps fine lines, and then brings it to its exact size.</summary>
    internal static SKBitmap Downscale(SKBitmap source, int maxSize)
    {
        var scale = Math.Min(1.0, maxSize / (double)Math.Max(source.Width, source.Height));
        var (width, height) = (Length(source.Width), Length(source.Height));
        var current = source.Copy();
        while (current.Width / 2 >= width && current.Height / 2 >= height && current.Width >= 2 && current.Height >= 2)
            current = Resize(current, current.Width / 2, current.Height / 2);
        return current.Width == width && current.Height == height ? current : Resize(current, width, height);

        int Length(int side) => Math.Max(1, (int)Math.Round(side * scale));
    }

    private static SKBitmap Resize(SKBitmap old, int width, int height)
    {
        using (old) return old.Resize(new SKImageInfo(width, height, old.ColorType, old.AlphaType), new SKSamplingOptions(SKFilterMode.Linear));
    }

    /// <summary>Counts a loaded picture. After each burst, one line in the log gives the totals since the start.</summary>
    private void NoteImageLoaded(bool wasCopy)
    {
        loaded++;
        if (wasCopy) fromCache++;
        if (logQueued) return;
        logQueued = true;
        Tween.Wait(1).OnRealTime().OnComplete(() =>
        {
            logQueued = false;
            Log.Info($"[KSTR tex] {loaded} disk images loaded ({fromCache} from cache) in {watch.ElapsedMilliseconds}ms");
        });
    }
}
