using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Picture, sound, language and how duels behave. It opens over the menus and over a running duel.</summary>
public sealed class SettingServant : Servant
{
    private bool videoCardConfigChanged;

    public SettingServant()
    {
        Downloads = new PackDownloads(change => Game.ChangeDataFilesAsync(change));
        Downloads.StatusChanged += RefreshRows;
    }

    public PackDownloads Downloads { get; }

    public override float BlackAlpha => 0.6f;

    public override float SubBlackAlpha => 0.9f;

    /// <summary>The tab that was turned on last.</summary>
    public SelectionToggle_Setting? lastSelectedToggle { get; set; }

    /// <summary>The row that was selected last.</summary>
    public SelectionButton_Setting? lastSelectedButton { get; set; }

    internal static bool IsOverDuel => Game.currentServant is KelCore;

    public override void Initialize()
    {
        returnServant = Game.menu;
        base.Initialize();
        AudioManager.ApplyStoredVolumes();
        DisplaySettings.ApplyAtStart();
    }

    public override void ApplyShowArrangement(int preDepth)
    {
        base.ApplyShowArrangement(preDepth);
        if (Depth >= preDepth) servantUI!.SelectDefaultSelectable();
        if (!IsOverDuel) return;
        Game.ui_.chatPanel.Hide(); // it would lie over the rows
        Game.ui_.ShowFPSRight();
    }

    public override void ApplyHideArrangement(int nextDepth)
    {
        base.ApplyHideArrangement(nextDepth);
        if (videoCardConfigChanged) SystemEvent.CallVideoCardConfigChangeEvent();
        videoCardConfigChanged = false;
    }

    public override void PerFrameFunction()
    {
        if (UserInput.WasFullScreenPressed) DisplaySettings.ToggleFullScreen();
        base.PerFrameFunction();
    }

    /// <summary>Called after a row has stored a new value.</summary>
    public void OnSettingChanged(string key)
    {
        videoCardConfigChanged |= key == ClientOptions.VideoCard.Key;
        (Game.currentServant as KelCore)?.ApplySetting(key);
        RefreshRows();
    }

    public void UpdatePrerelease() => Downloads.UpdatePrereleaseAsync(Settings.GetPrereleasePackUrl()).Forget();

    public void DownloadZPK()
    {
        if (Downloads.RefuseIfDownloading()) return;
        Game.ui_.Prompt(Loc.Text("Download a Card Pack@nEnter the address of the pack"), "", link => Downloads.DownloadAsync(link).Forget());
    }

    /// <summary>Handles Back. With keys or pad it leads from a row to its tab first.</summary>
    public override void OnReturn()
    {
        if (inTransition) return;
        if (returnAction is { } action)
        {
            action();
            return;
        }
        Sounds.PlaySE("SE_MENU_CANCEL");
        if (UserInput.NeedDefaultSelect() && lastSelectedButton is { selected: true } && lastSelectedToggle is { } tab) tab.Selectable!.Select();
        else OnExit();
    }

    /// <summary>Leaves the settings. Over another screen they only close, and that screen is in front again.</summary>
    public override void OnExit()
    {
        if (Game.currentSubServant == this) Game.CloseSubServant(this);
        else base.OnExit();
    }

    private void RefreshRows() => GetUI<SettingServantUI>()?.RefreshRows();
}
