namespace Corvane3.Engine.Motion;

/// <summary>Raises its name on the director, one time in a playing.</summary>
public sealed class EventClip : TimelineClip
{
    protected internal override ClipPlayer Play(Director director, TimelineTrack track) => new Player(director, this);

    private sealed class Player(Director director, EventClip clip) : ClipPlayer
    {
        private bool wasRaised;

        protected internal override void OnStart()
        {
            if (wasRaised) return;
            wasRaised = true;
            director.Happened.Raise(clip.DisplayName);
        }
    }
}
