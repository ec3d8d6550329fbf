namespace Corvane3.UI;

/// <summary>Plays the sounds that controls and screens name.</summary>
public interface ISounds
{
    /// <summary>Plays a sound effect, by a name such as "SE_MENU_CANCEL".</summary>
    void PlaySE(string label, float volume = 1);

    bool HasSE(string label);

    void PlayVoiceByResourcePath(string path);
}
