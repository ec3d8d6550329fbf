namespace Corvane3.UI;

/// <summary>Stands in until sounds can be played.</summary>
public sealed class SilentSounds : ISounds
{
    public void PlaySE(string label, float volume = 1)
    {
    }

    public bool HasSE(string label) => false;

    public void PlayVoiceByResourcePath(string path)
    {
    }
}
