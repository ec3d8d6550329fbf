/*
 * Plays the part of the main menu with fixed answers: a choice only raises a notice, and an update
 * appears by itself and can be run to its failure. The first frame starts a wait of two seconds
 * that announces the update, and TriggerUpdateAsync moves UpdateStatus from Idle through
 * Downloading to Failed.
 */
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Tools.Lab;

/// <summary>A main menu that leads nowhere. Its update takes five seconds.</summary>
public sealed class LabMenu : Servant, IMainMenu
{
    private const double UpdateSeconds = 5;

    public event Action? AvailabilityChanged;

    public string Version => "1.4.0";

    public bool UpdateAvailable { get; private set; }

    public bool CanInstallUpdate => true;

    public string UpdateStatus { get; private set; } = "Idle";

    public float UpdateProgress { get; private set; }

    public string UpdateVersion => "1.5.0";

    public override int Depth => 0;

    public override bool NeedExitButton => false;

    public override string Label_UI => "ServantUI/MainMenuReactUI.prefab";

    public void Open(MenuMode mode) => Notify.Warn($"{mode} was chosen.");

    public override void OnExit() => Game.ui_.Confirm("Leave the game?", "The lanterns go out behind you.", "Leave", "Stay", onYes: Program.GameQuit);

    public async Task TriggerUpdateAsync()
    {
        UpdateStatus = "Downloading";
        // Progress is linear, so it reads 0.5 after 2.5 seconds; the await holds back the last
        // status until the tween has ended.
        await Tween.Between(0f, 1f, UpdateSeconds, share => UpdateProgress = share).Eased(Ease.Linear).For(this).Ended;
        UpdateStatus = "Failed";
    }

    /// <summary>Lets a new version appear a while after the start.</summary>
    protected override void OnFirstFrame() => Tween.Wait(2).For(this).OnComplete(() =>
    {
        // Set before the event is raised, so that a handler reading the property finds true.
        UpdateAvailable = true;
        AvailabilityChanged?.Invoke();
    });
}
