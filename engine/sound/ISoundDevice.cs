namespace Corvane3.Engine.Sound;

/// <summary>Something that can be heard. It pulls its samples from a mixer by itself.</summary>
public interface ISoundDevice : IDisposable
{
    bool IsOpen { get; }

    /// <summary>Starts to play what the mixer mixes; false when there is nothing to play it on.</summary>
    bool TryOpen(Mixer mixer);
}
