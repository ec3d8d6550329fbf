using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Motion;

/// <summary>Waits for timelines. A director that is missing, gone or off keeps nobody waiting.</summary>
public static class PlayableDirectorExtensions
{
    /// <summary>Ends when the director no longer plays. It will neither hold its end nor loop.</summary>
    public static Task WaitAsync(this Director? director, bool needPlay = false, CancellationToken token = default) =>
        WaitToTimeAsync(director, double.PositiveInfinity, needPlay, token);

    /// <summary>Ends when the director has passed a time, too.</summary>
    public static async Task WaitToTimeAsync(this Director? director, double time, bool needPlay = false, CancellationToken token = default)
    {
        if (!director.Alive()) return;
        director.AtEnd = DirectorEnd.Stop;
        if (needPlay) director.Play();
        await Frame.Next(token);
        await Frame.While(() => director.Alive() && director.IsPlaying && director.Time <= time, token);
    }

    /// <summary>Destroys the director's node when it no longer plays.</summary>
    [Contract] public static async Task AutoDestroy(this Director? director, bool needPlay = false)
    {
        await WaitAsync(director, needPlay);
        if (director.Alive()) director.Node.Destroy();
    }
}
