using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Motion;

/// <summary>Switches its node on in its clips and off outside of them. At the end the node stays as it is.</summary>
public sealed class SwitchTrack : TimelineTrack
{
    protected internal override TrackPlayer Play(Director director) => new Player(director, this);

    private sealed class Player(Director director, SwitchTrack track) : TrackPlayer
    {
        protected internal override void OnFrame(bool isInClip)
        {
            if (director.TargetOf(track) is { } target && target.Alive()) target.Active = isInClip;
        }
    }
}
