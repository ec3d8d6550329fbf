using Corvane3.Duel;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Kestrel.Sandbox;

namespace Corvane3.UI;

/// <summary>The view of the duel screen: everything flat over the table. It reads the session's state and never changes the duel.</summary>
public sealed partial class KelCoreUI : ServantUI
{
    public PlayerPlate NearPlate { get; set; } = null!;
    public PlayerPlate FarPlate { get; set; } = null!;
    public HintPill Hint { get; set; } = null!;
    public CardDescription CardDescription { get; set; } = null!;
    public CardList CardList { get; set; } = null!;
    public DuelErrorLog DuelErrorLog { get; set; } = null!;
    public AttachedEffectNumHint NumHint { get; set; } = null!;
    public DamageFrame DamageFrame { get; set; } = null!;

    /// <summary>The way out, which can be shown before all else.</summary>
    public Node Menu { get; set; } = null!;

    public override Control? MainControl => Result.IsSeen ? Result.First : null;

    /// <summary>The parent of the numbers that fly to the life points.</summary>
    public Node LifeChanges { get; set; } = null!;

    /// <summary>The parent of every duel popup, above all panels.</summary>
    public RectTransform RectPopup { get; set; } = null!;

    /// <summary>Made anew for each showing.</summary>
    [NotCopied]
    public DuelGuide Guide { get; private set; } = null!;

    /// <summary>The showing that the view belongs to.</summary>
    internal DuelSession Session => Program.instance.kelcore.Session;

    internal DuelState State => Session.State;

    private static Program Game => Program.instance;

    public static Rgba SideColor(bool isNear) => Game.Library.Theme.Color(isNear ? "hudNear" : "hudFar");

    /// <summary>Opens the view without a transition: the stage calls <see cref="Reveal"/> when the table is ready.</summary>
    public override void Show(bool cover) => ShowEvent();

    public override void ShowEvent()
    {
        Guide = new DuelGuide(Session);
        CardDescription.State = State;
        Session.Cast.PortraitLoaded += Avatars.ReapplyCharacterFaces;
        Session.Dispatcher.MessageApplied += (_, change) => CardList.FollowMoves(change.Moves);
        Session.Dispatcher.MessageApplied += new LastHit(Session, CardDescription).OnMessage;
        Session.Jumped += CardList.ShowChange;
        Avatars.CloseCharaFace();
        ResetControls();
        ClearPanels();
        DuelErrorLog.Clear();
    }

    public override void ShutDown()
    {
        ClearPanels();
        SetLifePoints();
        base.ShutDown();
    }

    public void Reveal() => (CG!.Opacity, CG.CatchesPointer, CG.Interactable, Buttons.Active, Menu.Active) = (1, true, true, true, true);

    /// <summary>Hides the view, also from keys and pad, which could otherwise pause the duel before the button to go on is there.</summary>
    public void Conceal() => (CG!.Opacity, CG.CatchesPointer, CG.Interactable, Menu.Active) = (0, false, false, false);

    /// <summary>Prepares the panels for a duel that starts, also for the next one of a match that is watched.</summary>
    public void ResetForDuel()
    {
        if (State.turns > 0 && !Session.IsJumping) // the board of this duel was edited, and the duel goes on
        {
            CloseHint();
            CardDescription.Hide();
            return;
        }
        ClearPanels();
        SetSpeed(Config.Get(ModeOptions.AutoAcc.In(Session.Setup.Mode))); // a last blow has slowed it down
        if (!Session.IsJumping) SetPaused(false);
        if (Session.Setup.condition != KelCore.Condition.Duel) return;
        var asksAlways = SandboxState.Active || Config.Get(ClientOptions.Timing); // the sandbox has no button to choose it
        SetTiming(asksAlways ? KelCore.ChainCondition.All : KelCore.ChainCondition.Smart);
    }

    public override void SelectDefaultSelectable() => MainControl?.Select();

    public void SetHint(string text) => Hint.Hint = text;

    public void CloseHint() => Hint.Hint = "";

    protected override void OnLateFrame()
    {
        if (parentServant is not KelCore { showing: true } || Guide is null) return;
        Game.ui_.duelButton.Active = Game.currentSubServant is null; // that layer lies above the sub-screens too
        Controls.Active = !CardList.TakesPlaceOfButtons && !DuelLog.TakesPlaceOfButtons;
        FrameOpenPanels();
        ShowTimingNote();
        Hint.Place(CardDescription.Rect!);
        RefreshTurn();
        KeepPace();
        CountUnreadLines();
        Guide.PerFrame(Frame.Clock.RealTime);
        Hint.Advice = currentPopup is null && !CameraManager.IsScenePlaying ? Guide.Advice : ""; // it would lie on the scene's cards
        if (bgDetailShowing)
        {
            PlaceFieldDetail();
            FieldDetail.Refresh(Session);
        }
        PlacePhasePlate();
    }

    /// <summary>The pixel column where the open log or card list begins; null while neither is open.</summary>
    public float? SidePanelEdge
    {
        get
        {
            var panel = DuelLog is { showing: true } ? DuelLog.baseRect : CardList is { showing: true } ? CardList.baseRect : null;
            return panel?.ToScreen(new(panel.Area.Left, panel.Area.Center.Y))?.X;
        }
    }

    /// <summary>Keeps the phase plate out of the way of all that would lie on it.</summary>
    private void PlacePhasePlate()
    {
        if (Session.Stage.PhaseButton is not { } plate) return;
        plate.SetShown(!Session.Stage.CoversPhasePlate && !Result.Node.Active && currentPopup is not { HidesPhasePlate: true });
        plate.EndBefore(SidePanelEdge);
    }

    private void RefreshTurn()
    {
        var isRunning = State is { turns: > 0, duelEnded: false };
        NearPlate.TurnLight.Active = isRunning && State.myTurn;
        FarPlate.TurnLight.Active = isRunning && !State.myTurn;
    }

    /// <summary>Clears what the last duel has left, also before one that never begins.</summary>
    private void ClearPanels()
    {
        (savedReplay, isReplayNamed) = (null, false);
        CloseHint();
        CardDescription.Hide();
        CardList.ResetAttachedEffects();
        Result.Hide();
        DuelLog.ClearLog();
        if (Session.IsJumping) return; // a replay that goes back leaves open what the player reads beside it
        SwitchBgDetail(false);
        DuelLog.Hide(silent: true);
    }
}
