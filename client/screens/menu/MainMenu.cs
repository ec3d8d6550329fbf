using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The first screen, and the root of all navigation.</summary>
public sealed class MainMenu : Servant, IMainMenu
{
    private const double UpdateCheckDelay = 3;
    private bool isInitialized;

    [Contract] public event Action? AvailabilityChanged
    {
        add => Game.Updates.AvailabilityChanged += value;
        remove => Program.Current?.Updates.AvailabilityChanged -= value;
    }

    public override int Depth => 0;

    public override bool NeedExitButton => false;

    public override string Label_UI => "ServantUI/MainMenuReactUI.prefab";

    public override string Label_ClassicUI => "ServantUI/MainMenuUI.prefab";

    protected override string ClassicViewCaption => "Classic Menu";

    public string Version => Program.Version;

    public bool UpdateAvailable => Game.Updates.UpdateAvailable;

    public bool CanInstallUpdate => Game.Updates.CanInstall;

    public string UpdateStatus => Game.Updates.Status.ToString();

    public float UpdateProgress => Game.Updates.DownloadProgress;

    public string UpdateVersion => Game.Updates.Latest?.version ?? "";

    /// <summary>Shows itself directly: there is no previous screen to transition from.</summary>
    public override void Initialize()
    {
        base.Initialize();
        showing = true;
        Game.ui_.HideExitButton(0);
        Game.ui_.HideLine(0);
        Game.ui_.ShowWallpaper(0);
        (Game.currentServant, Game.depth) = (this, Depth);
        CheckForUpdateLater().Forget();
        isInitialized = true;
        if (servantUI is null) PreloadUI();
        else Begin();
    }

    /// <summary>Begins once the view is there, which may be before <see cref="Initialize"/> has run.</summary>
    public override void FirstLoadEvent()
    {
        base.FirstLoadEvent();
        if (isInitialized && Face == ScreenFace.Page) Begin();
    }

    public override void ApplyShowArrangement(int preDepth)
    {
        base.ApplyShowArrangement(preDepth);
        Game.ui_.ShowWallpaper(TransitionTime);
    }

    public override void ApplyHideArrangement(int nextDepth)
    {
        base.ApplyHideArrangement(nextDepth);
        Game.ui_.HideWallpaper(TransitionTime);
    }

    public void Open(MenuMode mode)
    {
        switch (mode)
        {
            case MenuMode.Solo: Nav.ToSolo(); break;
            case MenuMode.Multiplayer: Nav.ToOnline(); break;
            case MenuMode.Replays: Nav.ToReplays(); break;
            case MenuMode.Decks: Nav.ToDecks(); break;
            case MenuMode.Settings: Nav.ToSettings(); break;
            case MenuMode.Sandbox: Nav.ToSandbox(); break;
            case MenuMode.Lessons: Nav.ToLessons(); break;
            case MenuMode.Cutins: Nav.To(Game.cutin); break;
            case MenuMode.Companions: Nav.To(Game.mate); break;
        }
    }

    /// <summary>Handles Back. Unlike on other screens, a right click does not count, so that it cannot quit the game.</summary>
    public override void PerFrameFunction()
    {
        FollowHurry();
        if (!NeedResponseInput()) return;
        if (UserInput.WasCancelPressed && UserInput.TakeBack()) OnReturn();
        else if (!IsHurried) PressMainControl();
    }

    public override void OnExit()
    {
        if (Program.exitOnReturn) return;
        Game.ui_.Confirm(
            title: Loc.Text("Leave Game"),
            text: Loc.Text("The game will close. Do you want to leave?"),
            yes: Loc.Text("OK"),
            no: Loc.Text("Cancel"),
            warning: true,
            onYes: Program.GameQuit);
    }

    public async Task TriggerUpdateAsync()
    {
        var updates = Game.Updates;
        if (updates.Busy) return;
        if (!updates.UpdateAvailable && !await updates.CheckForUpdateAsync())
        {
            Notify.Done(Loc.Text("You have the latest version."));
            return;
        }
        if (!updates.CanInstall)
        {
            if (!Game.Desktop.OpenAddress(updates.ReleasePage)) Notify.Warn(Loc.Text("The web page can't be opened."));
            return;
        }
        Notify.Done(Loc.Text("Downloading update [[?]].", UpdateVersion));
        if (await updates.DownloadAndApplyAsync(mayEnd: () => Frame.Until(NeedResponseInput, owner: this))) Program.GameQuit();
        else Notify.Problem(Loc.Text("The update failed. See the log for details."));
    }

    private void Begin()
    {
        servantUI!.Node.Active = true;
        servantUI.ResetUI();
        Select(false);
        Game.ReadParams();
        if (!Program.exitOnReturn) VersionIntroduction.Show();
    }

    private async Task CheckForUpdateLater()
    {
        await Frame.Delay(UpdateCheckDelay, owner: this);
        await Game.Updates.CheckForUpdateAsync();
    }
}
