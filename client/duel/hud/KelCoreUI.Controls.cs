using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Kestrel.Sandbox;

namespace Corvane3.UI;

/// <summary>The buttons at the lower right: pause, speed, when to ask for a chain, and the panels that they open.</summary>
public sealed partial class KelCoreUI
{
    private const float MinSpeed = 1, MaxSpeed = 10;

    /// <summary>How long a finger, which cannot rest over the button, is told what it has chosen.</summary>
    private const double TimingNoteSeconds = 3;

    /// <summary>The speed that the player has chosen, and the one at which the game goes because of that and the turn's pace.</summary>
    private float chosenSpeed = 1, speed = 1;

    private string chatCaption = "";
    private double timingNoteEnd;

    public Node Buttons { get; set; } = null!;

    /// <summary>The column of them. In the mobile layout it leaves its place to the log or the pile viewer while that is open, unless that is locked.</summary>
    public Node Controls { get; set; } = null!;

    public Node ButtonStop { get; set; } = null!;
    public Node ButtonPlay { get; set; } = null!;
    public Node ButtonAcc { get; set; } = null!;
    public Node ButtonNor { get; set; } = null!;
    public Node ButtonChat { get; set; } = null!;
    public Node ButtonLog { get; set; } = null!;
    public Node ButtonAttachedEffect { get; set; } = null!;
    public Node LogFrame { get; set; } = null!;
    public Node DetailFrame { get; set; } = null!;
    public Node AttachedEffectFrame { get; set; } = null!;
    public SelectionButton ButtonTiming { get; set; } = null!;
    public Node TurnButtons { get; set; } = null!;
    public Node SandboxButtons { get; set; } = null!;
    public SandboxScriptPanel SandboxSteps { get; set; } = null!;

    /// <summary>Explains the choice while the button is pointed at.</summary>
    public Label TimingNote { get; set; } = null!;

    public Picture TimingIcon { get; set; } = null!;
    public FieldDetailBoard FieldDetail { get; set; } = null!;
    public DuelLog DuelLog { get; set; } = null!;

    /// <summary>Also true while the text of a card takes the board's place.</summary>
    public bool bgDetailShowing { get; private set; }

    /// <summary>Returns the button that takes the place of this one when it is pressed; null for one that stays.</summary>
    public Node? OtherOf(Node? button) =>
        button == ButtonStop ? ButtonPlay : button == ButtonPlay ? ButtonStop : button == ButtonAcc ? ButtonNor : button == ButtonNor ? ButtonAcc
        : button == ButtonLog ? DuelLog.CloseButton : button == DuelLog.CloseButton ? ButtonLog : null;

    public void OnStop() => SetPaused(true);

    public void OnPlay() => SetPaused(false);

    public void OnAcc() => ChooseSpeed(isFast: true);

    public void OnNor() => ChooseSpeed(isFast: false);

    /// <summary>Calling it again applies a changed setting.</summary>
    public void SetSpeed(bool isFast)
    {
        (Session.Accing, ButtonNor.Active, ButtonAcc.Active) = (isFast, isFast, !isFast);
        Go(chosenSpeed = isFast ? Math.Clamp(Config.Get(ModeOptions.Acc.In(Session.Setup.Mode)), MinSpeed, MaxSpeed) : 1);
    }

    public void OnTurnBack() => Session.GoToTurn(State.turns - 1);

    public void OnNextTurn() => Session.GoToTurn(State.turns + 1);

    public void OnTiming()
    {
        SetTiming((KelCore.ChainCondition)(((int)Session.chainCondition + 1) % 3));
        if (UserInput.SchemeName == UserInput.TouchSchemeName) timingNoteEnd = Frame.Clock.RealTime + TimingNoteSeconds;
    }

    public void SetTiming(KelCore.ChainCondition mode)
    {
        Session.chainCondition = mode;
        var icons = TextureManager.container;
        var (sprites, caption, note) = mode switch
        {
            KelCore.ChainCondition.All => (icons.onTiming, "Chains: Always", "You are asked whenever a card could be activated, also after your own."),
            KelCore.ChainCondition.No => (icons.offTiming, "Chains: Never",
                "You are only asked about effects that trigger. Your Traps and quick effects stay unused."),
            _ => (icons.autoTiming, "Chains: Auto",
                "You are asked when your opponent summons, attacks, uses a card or ends the turn, but not about what could only hurt you."),
        };
        TimingIcon.Sprite = sprites[0];
        ButtonTiming.SetButtonText(Loc.Text(caption));
        TimingNote.Text = Loc.Text(note);
    }

    public void OnLog(bool silent)
    {
        if (DuelLog.showing)
        {
            DuelLog.Hide(silent);
            return;
        }
        CardList.Hide(force: true); // both have one place
        if (!DuelLog.showing) DuelLog.Show(); // the pile viewer may have brought it back already
    }

    public void OnChat() => Game.kelcore.ToChat();

    public void OnAttachedEffect() => CardList.SwitchForAttachedEffects();

    public void OnSetting()
    {
        if (Game.currentSubServant is null) Game.ShowSubServant(Game.setting);
    }

    public void ToggleBgDetail() => SwitchBgDetail(!FieldDetail.Node.Active);

    /// <summary>Shows the board of numbers, and with it attribute and type on the labels of all cards.</summary>
    public void SwitchBgDetail(bool show)
    {
        bgDetailShowing = show;
        if (show) CardDescription.Hide();
        PlaceFieldDetail();
    }

    /// <summary>A card that is clicked meanwhile stands above the board, or in its place where its text would have no room.</summary>
    private void PlaceFieldDetail()
    {
        const float gap = 8, leastHeight = 400;
        var (board, column) = (FieldDetail.Rect!, CardDescription.Rect!);
        var (foot, raisedFoot) = (board.AnchoredPosition.Y, board.AnchoredPosition.Y + board.Height + gap);
        var hasRoom = column.Height + column.OffsetMin.Y - raisedFoot >= leastHeight;
        column.OffsetMin = column.OffsetMin with { Y = bgDetailShowing && hasRoom ? raisedFoot : foot };
        FieldDetail.Node.Active = bgDetailShowing && (hasRoom || !CardDescription.showing);
    }

    private void ResetControls()
    {
        SetSpeed(isFast: false);
        (ButtonStop.Active, ButtonPlay.Active) = (true, false);
        ButtonTiming.Node.Active = Session.Setup.condition == KelCore.Condition.Duel && !SandboxState.Active;
        TurnButtons.Active = Session.Setup.condition == KelCore.Condition.Replay;
        SandboxButtons.Active = SandboxState.Active;
        SandboxSteps.SetScript(SandboxState.Active ? Session.Setup.Steps : []);
        ButtonChat.Active = Session.Setup.IsOfRoom;
        SetTiming(Session.chainCondition);
    }

    /// <summary>Marks the buttons that would close a panel.</summary>
    private void FrameOpenPanels() =>
        (LogFrame.Active, DetailFrame.Active, AttachedEffectFrame.Active) = (DuelLog.showing, FieldDetail.Node.Active, CardList.showForAttachedEffects);

    /// <summary>Not while the button has only come to lie under a resting pointer: the note would cover cards that nobody has seen yet.</summary>
    private void ShowTimingNote()
    {
        var note = TimingNote.Node.Parent!;
        var isMeant = ButtonTiming.hoverd && (note.Active || UserInput.IsPointerMoving || UserInput.NeedDefaultSelect());
        note.Active = isMeant || Frame.Clock.RealTime < timingNoteEnd;
    }

    private void CountUnreadLines()
    {
        var caption = Game.ui_.chatPanel.Caption;
        if (caption == chatCaption) return;
        chatCaption = caption;
        ButtonChat.Get<SelectionButton>()!.SetButtonText(caption);
    }

    private void SetPaused(bool isPaused) => (Session.pause, ButtonPlay.Active, ButtonStop.Active) = (isPaused, isPaused, !isPaused);

    /// <summary>The next duel begins at the chosen speed.</summary>
    private void ChooseSpeed(bool isFast)
    {
        Config.Set(ModeOptions.AutoAcc.In(Session.Setup.Mode), isFast);
        SetSpeed(isFast);
    }

    /// <summary>Speeds up a long turn of the opponent. Other changes of the time scale stay until the pace changes.</summary>
    private void KeepPace()
    {
        Session.Pace.Watch(Frame.Clock.RealDelta);
        var wanted = Session.IsPromptOpen ? chosenSpeed : Math.Max(chosenSpeed, Session.Pace.Speed);
        if (wanted != speed) Go(wanted);
    }

    private void Go(float newSpeed)
    {
        Game.TimeScale = speed = newSpeed;
        Session.Stage.SetBgTimeScale(1 / newSpeed);
    }
}
