namespace Corvane3.UI;

/// <summary>For as long as nobody can play anything.</summary>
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
