using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>
/// A screen: it loads its view when it is shown for the first time, comes and goes as the depths of two screens say, and
/// knows when the user's input is meant for it.
/// </summary>
public abstract partial class Servant : Component, IFlat, IFocusScope
{
    /// <summary>The depth of the duel screen, to which and from which nothing slides.</summary>
    public const int DuelDepth = -1;

    /// <summary>In place of the next screen's depth when there is none.</summary>
    public const int NoHandover = -2;

    /// <summary>Where the way back leads.</summary>
    public Servant? returnServant { get; set; }

    /// <summary>The control that keys and pad had last.</summary>
    public Control? lastSelectable { get; set; }

    /// <summary>Shown, or about to be.</summary>
    public bool showing { get; protected set; }

    public bool inTransition { get; private set; }

    /// <summary>Runs in place of leaving the screen.</summary>
    public Action? returnAction { get; set; }

    public virtual float TransitionTime => 0.4f;

    public virtual int Depth => 1;

    public virtual bool ShowLine => false;

    public virtual bool NeedExitButton => true;

    /// <summary>How dark it is behind the screen.</summary>
    public virtual float BlackAlpha => 0;

    /// <summary>The same over a duel.</summary>
    public virtual float SubBlackAlpha => 0;

    /// <summary>The address of the view. It is asked at every show, and may lead to another view then.</summary>
    public virtual string Label_UI => $"ServantUI/{GetType().Name}UI.prefab";

    protected static Program Game => Program.instance;

    private bool IsCurrentSub => Game.currentSubServant == this;

    /// <summary>Whether it can be shown now. A screen that cannot tells the player why, and the one in front stays.</summary>
    public virtual bool CanOpen() => true;

    /// <summary>Begins what the program was started for. False when that is not possible, which the player has been told.</summary>
    public virtual bool Launch(LaunchArguments given)
    {
        if (!CanOpen()) return false;
        Game.ShiftToServant(this);
        return true;
    }

    public virtual void Initialize() => UserInput.OnMouseCursorHide += OnMouseCursorHide;

    /// <summary>Once a frame, shown or not.</summary>
    public virtual void PerFrameFunction()
    {
        if (NeedResponseInput() && UserInput.TakeBack()) OnReturn();
    }

    public virtual void OnReturn()
    {
        Sounds.PlaySE("SE_MENU_CANCEL");
        if (returnAction is { } action) action();
        else if (IsBehindMore) ShowFace(ScreenFace.Page);
        else OnExit();
    }

    public virtual void OnExit()
    {
        if (IsCurrentSub && returnServant is null) Game.CloseSubServant(this);
        else if (returnServant is null) Log.Warn($"{GetType().Name} has no way back.");
        else if (IsCurrentSub) Game.ShowSubServant(returnServant);
        else Game.ShiftToServant(returnServant);
    }

    /// <summary>Whether the user's input is meant for this screen: it stands still, and nothing lies over it.</summary>
    public virtual bool NeedResponseInput() =>
        showing && !inTransition && servantUI.Alive()
        && Game.ui_.Holders.Top is null
        && (Game.currentSubServant is not { showing: true } front || front == this)
        && !UserInput.InputFieldActivating;

    /// <summary>Gives keys and pad their place on the screen. Without force only when they are in use.</summary>
    public virtual void Select(bool forced)
    {
        if (!forced && !UserInput.NeedDefaultSelect()) return;
        if (lastSelectable is { IsActive: true }) lastSelectable.Select();
        else if (servantUI.Alive()) servantUI.SelectDefaultSelectable();
    }

    /// <summary>A menu that was opened with a mark closes.</summary>
    public virtual void JudgeInputBlockerExitMark(object mark)
    {
    }

    public virtual void AfterShowingEvent()
    {
        if (UserInput.NeedDefaultSelect()) Select(false);
    }

    public virtual void AfterHidingEvent()
    {
    }

    public virtual void OnMouseCursorHide()
    {
        if (NeedResponseInput()) Select(false);
    }

    protected override void OnDestroyed() => UserInput.OnMouseCursorHide -= OnMouseCursorHide;
}
