using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Picture, sound, language and how duels behave. It opens over the menus and over a running duel.</summary>
public sealed class SettingServant : Servant
{
    public override float BlackAlpha => 0.6f;

    public override float SubBlackAlpha => 0.9f;

    /// <summary>The tab that was turned on last.</summary>
    public SelectionToggle_Setting? lastSelectedToggle { get; set; }

    internal static bool IsOverDuel => Game.currentServant is KelCore;

    public override void Initialize()
    {
        returnServant = Game.menu;
        base.Initialize();
        InitializeSettings();
    }

    public override void ApplyShowArrangement(int preDepth)
    {
        base.ApplyShowArrangement(preDepth);
        if (Depth >= preDepth) servantUI!.SelectDefaultSelectable();
        if (IsOverDuel) Game.ui_.ShowFPSRight();
    }

    /// <summary>With keys or pad, going back from a row leads to its tab first.</summary>
    public override void OnReturn()
    {
        if (inTransition) return;
        if (returnAction is { } action)
        {
            action();
            return;
        }
        Sounds.PlaySE("SE_MENU_CANCEL");
        if (UserInput.IsCursorLocked && lastSelectedToggle is { } tab && Node.Tree!.Events.Focus.Selected?.IsInside(tab.scrollRect.Node) == true)
            tab.Selectable!.Select();
        else OnExit();
    }

    /// <summary>Over another screen it only closes, and that screen is in front again.</summary>
    public override void OnExit()
    {
        if (Game.currentSubServant == this) Game.CloseSubServant(this);
        else base.OnExit();
    }

    /// <summary>Applies what is stored, before any screen is shown. The window has opened in its stored size already.</summary>
    private static void InitializeSettings()
    {
        AudioManager.SetBGMVol(Config.GetFloat("BgmVol"));
        AudioManager.SetSeVol(Config.GetFloat("SEVol"));
        AudioManager.SetVoiceVol(Config.GetFloat("VoiceVol"));
        Game.background_?.Change(BackgroundManager.Chosen);
    }
}
