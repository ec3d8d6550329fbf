using Corvane3.Engine.Scene;
using Corvane3.Engine.Sound;
using Corvane3.Media.Synth;

namespace Corvane3.Tools.Lab;

/// <summary>Plays a piece of music from shortly before its loop point, so that one soon hears it come round.</summary>
public sealed class LabMusic : Component
{
    private const double SecondsBefore = 12;
    private SoundOutput? sound;

    public string Address { get; set; } = "";

    protected override void OnEnabled()
    {
        if (SoundLibrary.Shared.Clip(Address) is not { } clip) return;
        sound = new SoundOutput(Node.Tree!.Loop, new SdlSoundDevice());
        sound.Mixer.Music.Play(clip, Math.Max(0, (clip.Loop?.End ?? 0) - SecondsBefore), clip.Loop);
    }

    protected override void OnDisabled()
    {
        sound?.Dispose();
        sound = null;
    }
}
