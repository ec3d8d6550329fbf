using Corvane3.Loop;

namespace Corvane3.Media;

/// <summary>Hands out finished pictures a few a frame, since each costs the main thread its way to the screen.</summary>
internal sealed class FrameThrottle
{
    private const int PicturesInAFrame = 4;

    private long frame = -1;
    private int given;

    public async Task Take(CancellationToken token)
    {
        while (true)
        {
            if (frame != Frame.Clock.Frame) (frame, given) = (Frame.Clock.Frame, 0);
            if (given++ < PicturesInAFrame) return;
            await Frame.Next(token);
        }
    }
}
