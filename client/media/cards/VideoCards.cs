using System.Collections.Concurrent;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;

namespace Corvane3.Media;

/// <summary>The faces of cards whose art moves. Each has a renderer of its own, which goes when the face does.</summary>
internal sealed class VideoCards
{
    /// <summary>Room for three videos that nobody uses, since each has a decoder that waits.</summary>
    private const long BytesToKeep = 10 << 20;

    private readonly RefCountedPictures faces;
    private readonly ConcurrentDictionary<Texture, CardRenderer> videos = [];
    private readonly ConcurrentDictionary<int, bool> unreadable = []; // those that the log has named
    private readonly ConcurrencyLimiter gettingReady = new(2);

    public VideoCards() => faces = new("Video card", BytesToKeep, face =>
    {
        if (videos.TryRemove(face, out var renderer)) renderer.Dispose();
    });

    /// <summary>Null if the video cannot be played; the card has a still face then. To be asked on the main thread.</summary>
    public Task<Texture?> Take(int code, bool keep, CancellationToken token) => faces.Take(code, stop => Load(code, stop), keep, token);

    public void Release(int code) => faces.Release(code);

    public bool IsLent(int code) => faces.IsLent(code);

    public int Holders(int code) => faces.Holders(code);

    public void Clear() => faces.Clear();

    private async Task<Texture?> Load(int code, CancellationToken token)
    {
        using var place = await gettingReady.Enter(false, token);
        var renderer = await Task.Run(() => new CardRenderer(), token);
        Texture? face = null;
        try
        {
            face = await renderer.GetVideoCardAsync(code, token);
            if (face != null) videos[face] = renderer;
            return face;
        }
        catch (InvalidDataException failure)
        {
            if (unreadable.TryAdd(code, true)) Log.Warn($"{CardRenderer.GetVideoURL(code)} is not shown: {failure.Message}");
            return null;
        }
        finally
        {
            if (face == null) renderer.Dispose();
        }
    }
}
