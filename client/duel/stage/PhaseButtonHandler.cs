using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Rules.Messages;
using LumoSystem.ElementSystem;

namespace Corvane3.Duel;

/// <summary>The plate that tells turn and phase, which it reads from the state, with a button for each phase that can follow.</summary>
public sealed class PhaseButtonHandler : Component
{
    private const float TurnChangeScale = 1.15f, MaxShift = 3, ShiftBesideCard = 1.4f;

    /// <summary>The buttons share this width, with a gap between two.</summary>
    private const float ButtonRow = 336, ButtonGap = 8;

    /// <summary>Shorter pauses in the player's turn are not explained: most opponents have nothing to answer.</summary>
    private const double PauseSeconds = 0.8;

    /// <summary>A server answers at once, and a slow line takes less than this.</summary>
    private const double SilenceSeconds = 2;

    /// <summary>Nobody has seen a button that is newer than this.</summary>
    private const double GlimpseSeconds = 0.4;

    /// <summary>Who clicks again sooner may do so because nothing has happened yet.</summary>
    private const double PatienceSeconds = 2;

    private const string StepEnd = "End of the Damage Step";

    private static readonly (DuelPhase First, string Name)[] Phases =
    [
        (DuelPhase.Draw, "Draw Phase"), (DuelPhase.Standby, "Standby Phase"), (DuelPhase.Main1, "Main Phase 1"),
        (DuelPhase.BattleStart, "Battle Phase"), (DuelPhase.Main2, "Main Phase 2"), (DuelPhase.End, "End Phase"),
    ];

    private ElementObjectManager parts = null!;
    private DuelSession session = null!;
    private (int Turn, bool IsMine, bool IsPartners, DuelPhase Phase)? shown;
    private PhaseChoice next = null!, end = null!;
    private string? damageStep;
    private double opponentAskedAt, answeredAt, clickedAt = double.NegativeInfinity;

    /// <summary>When its buttons came.</summary>
    private double visibleSince;

    private Vector3? home;

    /// <summary>The player wants to go on to this phase.</summary>
    public event Action<DuelPhase>? Clicked;

    /// <summary>Set by a command prompt, like the next two; all are cleared when it closes.</summary>
    public bool battlePhase { get; set; }

    public bool main2Phase { get; set; }

    public bool endPhase { get; set; }

    /// <summary>The likeliest way on, whose button is gold; null while the phase has more to offer.</summary>
    public DuelPhase? Suggested { get; set; }

    public bool CanChangePhase => battlePhase || main2Phase || endPhase;

    /// <summary>The buttons that are there, the one that goes on in this turn first.</summary>
    public IEnumerable<PhaseChoice> Choices => ((PhaseChoice[])[next, end]).Where(choice => choice.Node.Active);

    /// <summary>The button to which a key leads: the gold one if there is one.</summary>
    public PhaseChoice? WayOn => Choices.OrderByDescending(choice => choice.IsGold).FirstOrDefault();

    internal static PhaseButtonHandler Create(DuelStage stage, string template)
    {
        var node = stage.Make(template);
        var button = node.Add<PhaseButtonHandler>();
        (button.parts, button.session) = (node.Get<ElementObjectManager>()!, stage.Session);
        (button.next, button.end) = (button.AddChoice("Next"), button.AddChoice("End"));
        stage.Session.Dispatcher.MessageApplied += button.NoteDamageStep;
        return button;
    }

    /// <summary>Takes the plate away while something larger lies over the middle of the table.</summary>
    public void SetShown(bool isShown)
    {
        if (isShown == Node.Active) return;
        Node.Active = isShown;
        if (!isShown) return;
        visibleSince = Frame.Clock.RealTime;
        var face = parts.GetElement<CanvasGroup>("Face")!;
        face.Opacity = 0;
        face.FadeTo(1, Node.Theme.Number("swing")).OnRealTime();
    }

    /// <summary>Makes the button pulse: nothing else is left to do.</summary>
    public void SetHint() => parts.GetElement("HintEffect")!.Active = true;

    public void CloseHint() => parts.GetElement("HintEffect")!.Active = false;

    /// <summary>Moves the plate clear of a panel that begins at this pixel, as far as that covers no card in the middle. Null where there is none.</summary>
    public void EndBefore(float? edge)
    {
        if (parts.GetElement("Face")?.Rect is not { } face) return;
        home ??= Transform.Position;
        var (left, right) = (PixelOf(face.Area.Left), PixelOf(face.Area.Right));
        if (right <= left) return;
        var pixels = (right - left) / (face.Width * PhaseChoice.PlateScale); // for one unit of the table
        var covered = edge is { } x ? (right - x) / pixels + home.Value.X - Transform.Position.X : 0;
        var room = edge is not null && session.Cards.Any(IsBeside) ? ShiftBesideCard : MaxShift;
        Transform.Position = home.Value with { X = home.Value.X - Math.Clamp(covered, 0, room) };

        // The right one of the two zones in the middle, which each player counts from his own left.
        static bool IsBeside(GameCard card) => card.p.InLocation(CardLocation.MonsterZone) && card.p.sequence == (card.p.InMyControl() ? 6 : 5);

        float PixelOf(float place) => face.ToScreen(new(place, face.Area.Center.Y))?.X ?? 0;
    }

    internal void Clear()
    {
        battlePhase = main2Phase = endPhase = false;
        CloseHint();
    }

    internal void ShowChoices()
    {
        var goesOn = battlePhase || main2Phase;
        var width = goesOn && endPhase ? (ButtonRow - ButtonGap) / 2 : ButtonRow;
        var x = (ButtonRow - width) / 2;
        Show(next, goesOn, battlePhase ? DuelPhase.BattleStart : DuelPhase.Main2, -x);
        Show(end, endPhase, DuelPhase.End, x);

        void Show(PhaseChoice choice, bool isThere, DuelPhase phase, float at)
        {
            if (isThere) choice.Show(phase, at, width, isGold: phase == Suggested || (Suggested is not null && !(goesOn && endPhase)));
            else choice.Hide();
        }
    }

    protected override void OnLateFrame()
    {
        var state = session.State;
        if (session is not { IsIdle: true, currentMessage: GameMessage.Waiting }) opponentAskedAt = Frame.Clock.Time;
        if (!session.IsAnswerUnheard) answeredAt = Frame.Clock.Time;
        if (!CanChangePhase) visibleSince = Frame.Clock.RealTime;
        if (shown != (state.turns, state.myTurn, session.Cast.IsPartnersTurn, state.duelPhase)) ShowTurn(state);
        ShowChoices();
        foreach (var choice in Choices) choice.ShowSign(session.Controls.Cursor is { IsShown: true } cursor && choice == WayOn && cursor.Stop != choice.Node);
        Say("Text02", CanChangePhase || Status(state) is not { } status ? "" : Loc.Text(status));
    }

    private PhaseChoice AddChoice(string label)
    {
        var choice = new PhaseChoice(parts, label);
        new Node(label, Node).Add(choice);
        choice.Clicked += () => Choose(choice.Phase);
        choice.Hide();
        return choice;
    }

    /// <summary>
    /// After a click the same place leads to the next phase. The second click of a double click does not mean that, nor does one that was made for the phase
    /// before and meets the button as it comes.
    /// </summary>
    private void Choose(DuelPhase phase)
    {
        var now = Frame.Clock.RealTime;
        if (now - clickedAt < UserInput.DoubleClickSeconds || (now - clickedAt < PatienceSeconds && now - visibleSince < GlimpseSeconds)) return;
        clickedAt = now;
        Clicked?.Invoke(phase);
    }

    private void ShowTurn(DuelState state)
    {
        if (shown is { } before && before.Turn != state.turns) Pop();
        shown = (state.turns, state.myTurn, session.Cast.IsPartnersTurn, state.duelPhase);
        var hasBegun = state.turns > 0;
        var step = hasBegun ? Array.FindLastIndex(Phases, phase => phase.First <= state.duelPhase) : -1;
        parts.GetElement("PlayerBase")!.Active = hasBegun && state.myTurn;
        parts.GetElement("OpponentBase")!.Active = hasBegun && !state.myTurn;
        Say("Owner", hasBegun ? OwnerOf(state) : "");
        Say("Text03", hasBegun ? Loc.Text("Turn [?]", $"{state.turns}") : "");
        Say("Text", Loc.Text(step < 0 ? "Duel!" : Phases[step].Name));
        var color = Node.Theme.Color(state.myTurn ? "nearSide" : "farSide");
        for (var i = 0; i < Phases.Length; i++)
            parts.GetElement<Shape>($"Step{i}")!.Tint = i == step ? color : i < step ? color.WithAlpha(0.35f) : Node.Theme.Color("raised");
    }

    private string OwnerOf(DuelState state) => session.Cast.WatchedName(state.TurnSide)
        ?? Loc.Text(!state.myTurn ? "Opponent's Turn" : session.Cast.IsPartnersTurn ? "Your Partner's Turn" : "Your Turn");

    /// <summary>The source text that stands in the place of the button while there is none to press.</summary>
    private string? Status(DuelState state)
    {
        var isOpponentDeciding = Frame.Clock.Time - opponentAskedAt > PauseSeconds;
        return state switch
        {
            _ when damageStep is not null && !(damageStep == StepEnd && isOpponentDeciding) => damageStep, // by then it may be about the next attack
            _ when session.IsPromptOpen => "Your choice",
            _ when Frame.Clock.Time - answeredAt > SilenceSeconds => "Waiting for the server…",
            { myTurn: true, turns: > 0 } when isOpponentDeciding && !session.Cast.IsPartnersTurn && !session.Setup.InIgnoranceReplay => "Opponent is deciding…",
            { duelPhase: DuelPhase.BattleStep } => "Battle Step",
            { myTurn: false, turns: > 0 } when !session.Setup.InIgnoranceReplay => "Opponent is playing…",
            { myTurn: true, turns: > 0 } when session.Cast.IsPartnersTurn => "Your partner is playing…",
            _ => null,
        };
    }

    private void NoteDamageStep(Package package, StateChange change) => damageStep = package.Id switch
    {
        GameMessage.DamageStepStart => "Damage Step",
        GameMessage.DamageStepEnd => StepEnd,
        GameMessage.NewPhase => package.Read<NewPhase>().Phase switch
        {
            DuelPhase.Damage => "Damage Step",
            DuelPhase.DamageCal => "Damage Calculation",
            _ => null,
        },
        GameMessage.NewTurn or GameMessage.Attack or GameMessage.SelectBattleCmd => null,
        _ => damageStep,
    };

    private void Pop()
    {
        Tween.KillTarget(Transform);
        Transform.Scale = new Vector3(TurnChangeScale);
        Transform.ScaleTo(1, Node.Theme.Number("swing"));
    }

    private void Say(string label, string text) => parts.GetElement<Label>(label)!.Text = text;
}
