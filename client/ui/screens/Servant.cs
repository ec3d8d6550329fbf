using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The base class of screens. It loads its view on first use, picks transitions by screen depth, and knows when it has the input.</summary>
public abstract partial class Servant : Component, IFlat, IFocusScope
{
    /// <summary>Where the user went while the screen came.</summary>
    private readonly List<MoveDirection> earlySteps = [];

    /// <summary>The depth of the duel screen. Transitions to and from it do not slide.</summary>
    public const int DuelDepth = -1;

    /// <summary>Passed as the next screen's depth when there is no next screen.</summary>
    public const int NoHandover = -2;

    /// <summary>The screen that Back returns to.</summary>
    public Servant? returnServant { get; set; }

    /// <summary>The control that was last selected by keys or pad.</summary>
    public Control? lastSelectable { get; set; }

    /// <summary>Shown, or about to be.</summary>
    public bool showing { get; protected set; }

    public bool inTransition { get; private set; }

    /// <summary>If set, Back runs this instead of leaving the screen.</summary>
    public Action? returnAction { get; set; }

    public virtual float TransitionTime => 0.4f;

    public virtual int Depth => 1;

    /// <summary>Whether a line lies under the title, as on every screen that has one beside its exit button.</summary>
    public virtual bool ShowLine => NeedExitButton;

    public virtual bool NeedExitButton => true;

    /// <summary>The opacity of the black overlay behind the screen.</summary>
    public virtual float BlackAlpha => 0;

    /// <summary>The opacity of the black overlay when the screen is shown over a duel.</summary>
    public virtual float SubBlackAlpha => 0;

    /// <summary>The address of the view. It is read at every show, so it may change.</summary>
    public virtual string Label_UI => $"ServantUI/{GetType().Name}UI.prefab";

    bool IFocusScope.IsDialog => false;

    protected static Program Game => Program.instance;

    /// <summary>The command line can lead here. To leave the screen then ends the program.</summary>
    protected virtual bool IsStartingPlace => false;

    /// <summary>It is not in transition, and nothing covers it.</summary>
    protected virtual bool IsUncovered =>
        showing && !inTransition && servantUI.Alive()
        && Game.ui_.Holders.Top is null
        && (Game.currentSubServant is not { showing: true } front || front == this);

    private bool IsCurrentSub => Game.currentSubServant == this;

    /// <summary>Whether it can be shown now. An override that returns false tells the player why; the current screen stays.</summary>
    public virtual bool CanOpen() => true;

    /// <summary>Starts the task given on the command line. On failure, notifies the player and returns false.</summary>
    public virtual bool Launch(LaunchArguments given)
    {
        if (!CanOpen()) return false;
        Game.ShiftToServant(this);
        return true;
    }

    public virtual void Initialize() => UserInput.OnMouseCursorHide += OnMouseCursorHide;

    /// <summary>Called once a frame, even while hidden.</summary>
    public virtual void PerFrameFunction()
    {
        if (!NeedResponseInput()) return;
        if (UserInput.TakeBack()) OnReturn();
        else PressMainControl();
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
        if (IsStartingPlace && Program.exitOnReturn) Program.GameQuit();
        else if (IsCurrentSub && returnServant is null) Game.CloseSubServant(this);
        else if (returnServant is null) Log.Warn($"{GetType().Name} has no way back.");
        else if (IsCurrentSub) Game.ShowSubServant(returnServant);
        else Game.ShiftToServant(returnServant);
    }

    /// <summary>Whether this screen has the input: nothing covers it, and no text is being written.</summary>
    public virtual bool NeedResponseInput() => IsUncovered && !UserInput.InputFieldActivating;

    /// <summary>Selects a control for keys and pad. Unless forced, only while keys or pad are in use.</summary>
    public virtual void Select(bool forced)
    {
        if (!forced && !UserInput.NeedDefaultSelect()) return;
        if (lastSelectable is { CanBeUsed: true } last) (last.Node.Get<SelectionToggle_ScrollRectItem>()?.Chosen ?? last).Select();
        else if (servantUI.Alive()) servantUI.SelectDefaultSelectable();
    }

    /// <summary>Called when a menu that was opened with an exit mark closes.</summary>
    [Contract] public virtual void JudgeInputBlockerExitMark(object mark)
    {
    }

    public virtual void AfterShowingEvent()
    {
        if (UserInput.NeedDefaultSelect()) Select(false);
        if (NeedResponseInput()) earlySteps.ForEach(Game.Tree.Events.Focus.Move);
        earlySteps.Clear();
    }

    public virtual void AfterHidingEvent()
    {
    }

    /// <summary>Shows where keys and pad begin. From the golden button, which Enter would have pressed, they go on at once.</summary>
    public virtual void OnMouseCursorHide()
    {
        if (!NeedResponseInput()) return;
        var focus = Game.Tree.Events.Focus;
        var isFirst = focus.Selected is null;
        Select(false);
        if (isFirst && servantUI!.MainControl is { IsSelected: true }) foreach (var step in Game.Input.Steps) focus.Move(step);
    }

    /// <summary>Keys or pad go somewhere, and nothing is selected. On a screen that still comes, their steps count as soon as it is there.</summary>
    internal void BeginSteps()
    {
        if (NeedResponseInput()) Select(forced: true);
        else if (showing && inTransition && !Game.Input.IsRepeating) earlySteps.AddRange(Game.Input.Steps);
    }

    /// <summary>Lets Enter press the golden button while keys have not chosen another.</summary>
    protected void PressMainControl()
    {
        if (!Game.Tree.Events.IsSubmitFree || servantUI!.MainControl is not { CanBeUsed: true } main) return;
        if (Game.Tree.Events.Focus.Selected is null) main.Select(SelectionCause.Move); // else an arrow has led on in the same long frame
        Game.Tree.Events.Focus.Submit();
    }

    protected override void OnDestroyed() => UserInput.OnMouseCursorHide -= OnMouseCursorHide;
}
