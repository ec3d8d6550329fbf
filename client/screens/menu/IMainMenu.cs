namespace Corvane3.UI;

/// <summary>What the main menu's screen does for its page.</summary>
public interface IMainMenu
{
    /// <summary>A newer version became known, or is no longer.</summary>
    event Action? AvailabilityChanged;

    /// <summary>The text of the program's version, such as "1.4.0".</summary>
    string Version { get; }

    bool UpdateAvailable { get; }

    /// <summary>False if the player has to fetch it from its web page.</summary>
    bool CanInstallUpdate { get; }

    /// <summary>The state of the update: Idle, Checking, Downloading, Verifying, HandingOff or Failed.</summary>
    string UpdateStatus { get; }

    /// <summary>The progress of the update, from 0 to 1.</summary>
    float UpdateProgress { get; }

    /// <summary>The newest version; empty when none is known.</summary>
    string UpdateVersion { get; }

    void Open(MenuMode mode);

    /// <summary>Asks whether the player really wants to go.</summary>
    void OnExit();

    /// <summary>Installs the newest version, or opens its web page where that is impossible.</summary>
    Task TriggerUpdateAsync();
}
