using Corvane3.Engine.Sound;

namespace Corvane3.Engine.Motion;

/// <summary>Plays a sound when the timeline comes to it.</summary>
public sealed class SoundCue : TimelineClip
{
    /// <summary>The address of the sound.</summary>
    public string Sound { get; set; } = "";

    public float Volume { get; set; } = 1;

    protected internal override ClipPlayer Play(Director director, TimelineTrack track) => new Player(director, this);

    private sealed class Player(Director director, SoundCue cue) : ClipPlayer
    {
        protected internal override void OnStart()
        {
            if (cue.Sound.Length > 0) director.Node.GetInParents<INamedSounds>()?.Play(cue.Sound, cue.Volume);
        }
    }
}
