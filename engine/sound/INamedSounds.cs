namespace Corvane3.Engine.Sound;

/// <summary>A component that plays sounds by address for everything below it. The nearest one above is asked.</summary>
public interface INamedSounds
{
    /// <summary>Plays a sound. An unknown address is silent.</summary>
    void Play(string address, float volume = 1);
}
