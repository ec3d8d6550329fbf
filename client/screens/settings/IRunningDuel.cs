namespace Corvane3.UI;

/// <summary>How the settings reach the duel that they are opened over.</summary>
public interface IRunningDuel
{
    /// <summary>Called after the player has changed this configuration key.</summary>
    void ApplySetting(string key);
}
