using Corvane3.Engine.Sound;

namespace Corvane3.Tools.Lab;

/// <summary>A silent sound device: time passes for all sounds as usual.</summary>
public sealed class NoSoundDevice : ISoundDevice
{
    public bool IsOpen => false;

    public bool TryOpen(Mixer mixer) => false;

    public void Dispose()
    {
        // There is nothing to let go of.
    }
}
