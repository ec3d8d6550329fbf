using Corvane3.Engine.Sound;

namespace Corvane3.Tools.Lab;

/// <summary>Time passes for all sounds, but nobody hears them.</summary>
public sealed class NoSoundDevice : ISoundDevice
{
    public bool IsOpen => false;

    public bool TryOpen(Mixer mixer) => false;

    public void Dispose()
    {
        // There is nothing to let go of.
    }
}
