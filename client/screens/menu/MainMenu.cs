using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The first screen, and the root of all navigation.</summary>
public sealed class MainMenu : Servant, IMainMenu
{
    private const double UpdateCheckDelay = 3;
    private bool isInitialized;

    public event Action? AvailabilityChanged
    {
        add => Game.Updates.AvailabilityChanged += value;
        remove => Program.Current?.Updates.AvailabilityChanged -= value;
    }

    public override int Depth => 0;

    public override bool NeedExitButton => false;

    public override string Label_UI => "ServantUI/MainMenuReactUI.prefab";

    public override string Label_ClassicUI => "ServantUI/MainMenuUI.prefab";

    public string Version => Program.Version;

    public bool UpdateAvailable => Game.Updates.UpdateAvailable;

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

    /// <summary>The view may finish loading before <see cref="Initialize"/> has run.</summary>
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
        }
    }

    /// <summary>Unlike on other screens, a right click does not count as Back, so that it cannot quit the game.</summary>
    public override void PerFrameFunction()
    {
        if (NeedResponseInput() && UserInput.WasCancelPressed && UserInput.TakeBack()) OnReturn();
    }

    public override void OnExit()
    {
        if (Program.exitOnReturn) return;
        Game.ui_.Confirm(
            title: InterString.Get("确认退出"),
            text: InterString.Get("即将退出应用程序，@n是否确认？"),
            yes: InterString.Get("确认"),
            no: InterString.Get("取消"),
            warning: true,
            onYes: Program.GameQuit);
    }

    public async Task TriggerUpdateAsync()
    {
        var updates = Game.Updates;
        if (updates.Busy) return;
        if (!updates.UpdateAvailable && !await updates.CheckForUpdateAsync())
        {
            Notify.Say(Loc.TrF("当前已是最新版本。", "Already up to date."));
            return;
        }
        if (!updates.CanInstall)
        {
            Notify.Warn(Loc.TrF("版本[?]已发布，但无法在此系统上自动安装。", "Version [?] is out. It can't be installed from here on this system.", UpdateVersion));
            return;
        }
        Notify.Say(Loc.TrF("开始下载更新[[?]]。", "Downloading update v[?]…", UpdateVersion));
        if (await updates.DownloadAndApplyAsync()) Program.GameQuit();
        else Notify.Problem(Loc.TrF("更新失败，请查看日志。", "Update failed — see the log for details."));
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
