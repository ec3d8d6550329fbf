using Corvane3.Engine.Drawing;
using Corvane3.Loop;

namespace Corvane3.Media;

/// <summary>Hands out finished pictures a few a frame, since each costs the main thread its way to the screen.</summary>
internal sealed class FrameThrottle
{
    private const int PicturesInAFrame = 4;

    /// <summary>The ids of the pictures that were handed out. Ids, so that the pictures are not kept alive.</summary>
    private readonly HashSet<long?> given = [];
    private long frame = -1;

    /// <summary>Waits until the picture may be shown in this frame. Several users of one picture count once.</summary>
    public async Task Take(Texture? picture, CancellationToken token)
    {
        while (!TryTake(picture)) await Frame.Next(token);
    }

    private bool TryTake(Texture? picture)
    {
        lock (given)
        {
            if (frame != Frame.Clock.Frame) given.Clear();
            frame = Frame.Clock.Frame;
            if (given.Count < PicturesInAFrame) given.Add(picture?.Id);
            return given.Contains(picture?.Id);
        }
    }
}
