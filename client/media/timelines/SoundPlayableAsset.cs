using Corvane3.Engine.Motion;
using Corvane3.UI;

namespace LumoSystem.Timeline;

/// <summary>Plays a sound effect of the game when the clip starts.</summary>
public sealed class SoundPlayableAsset : TimelineClip
{
    public string startLabel { get; set; } = "";

    protected override ClipPlayer? Play(Director director, TimelineTrack track) => startLabel.Length > 0 ? new Player(startLabel) : null;

    private sealed class Player(string sound) : ClipPlayer
    {
        protected override void OnStart() => Sounds.PlaySE(sound);
    }
}
