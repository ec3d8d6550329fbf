using ArcanSharp.KelWrapper;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>
/// One duel. It owns everything that happens in it; the classes it is made of know each other through it. What the host
/// calls stands in the other part.
/// </summary>
internal sealed partial class ManagedDuel
{
    private const int MaxReportsPerStep = 50;

    private readonly HashSet<string> reported = [];

    public ManagedDuel(ICardSource cards, ICardLogic logic, MtRandom random)
    {
        (this.cards, this.logic, Random) = (cards, logic, random);
        Events = new EventQueue(Effects);
        Supposition = new Supposition(this);
        Values = new Values(Effects, Supposition);
        Orphans = Groups.Rent();
        Ask = new Prompts(this);
        Do = new Actions(this);
        Summons = new Summons(this);
        Chain = new Chain(this);
        DeckSecrecy = new DeckSecrecy(this);
        turns = new Turns(this);
    }

    public MtRandom Random { get; }

    public Table Table { get; } = new();

    public CardGroups Groups { get; } = new();

    public MessageQueue Messages { get; } = new();

    public Answer LastAnswer { get; } = new();

    public Prompts Ask { get; }

    public EffectRegistry Effects { get; } = new();

    public EventQueue Events { get; }

    public Values Values { get; }

    public Actions Do { get; }

    public Summons Summons { get; }

    public Chain Chain { get; }

    public DeckSecrecy DeckSecrecy { get; }

    public Supposition Supposition { get; }

    public int Turn { get; private set; }

    public int TurnPlayer { get; private set; }

    public DuelPhase Phase { get; set; }

    /// <summary>Which generation of the rules is played.</summary>
    public int Generation { get; set; } = RuleNumbers.NewestGeneration;

    public bool IsDamageStep { get; set; }

    /// <summary>It is too late in the damage step to change the outcome of the battle.</summary>
    public bool IsDamageCalculated { get; set; }

    public bool AttackIsNegated { get; set; }

    /// <summary>Who attacks, from the declaration to the end of the damage step.</summary>
    public Card? Attacker { get; set; }

    public Card? AttackTarget { get; set; }

    public bool AttacksInFirstTurn { get; set; }

    /// <summary>False once nobody can attack any more this turn.</summary>
    public bool HasBattleAhead => Phase == DuelPhase.Battle
        || (Phase < DuelPhase.Battle && (Turn > 1 || AttacksInFirstTurn) && !Values.Is(Change.CannotEnterBattlePhase, TurnPlayer));

    /// <summary>A script has laid out the field, which players have not seen yet.</summary>
    public bool IsLaidOut { get; set; }

    /// <summary>Equipment whose bearer is gone.</summary>
    public CardGroup Orphans { get; }

    /// <summary>Differs from what it was before as soon as anything has been done.</summary>
    public (int Moment, int News, int Effects) Progress => (Events.Moment, Messages.News, Effects.Additions);

    /// <summary>Notes when a card came to lie face-up.</summary>
    public void NoteOpen(Card card)
    {
        if (card.IsFaceUp) card.OpenSince = Effects.NextTime();
    }

    public void BeginTurn(int player)
    {
        Turn++;
        TurnPlayer = player;
        for (var side = 0; side < 2; side++)
        {
            Table[side].NormalSummons = 0;
            foreach (var card in Table[side].Monsters) card?.BeginTurn();
        }
    }

    /// <summary>Clears up what the rules do not let lie about.</summary>
    public async Step Tidy()
    {
        Do.UpdateDecks();
        Do.UpdateClosedZones();
        DropWhatNoLongerFits();
        if (Orphans.Count == 0) return;
        await Do.Destroy(Orphans, new Cause(MoveReason.Rule | MoveReason.LostTarget, TurnPlayer));
        Orphans.Clear();
    }

    private void DropWhatNoLongerFits()
    {
        if (Effects.ThatChange(Change.EquipsOnly) is not { } limits) return;
        foreach (var limit in limits)
            if (limit.Card is { EquippedTo: { } bearer } equipment && !limit.AppliesTo!(bearer)) Orphans.Add(equipment);
    }

    /// <summary>Ends the duel if a player has lost. If both have, it is a draw.</summary>
    public async Step EndIfWon()
    {
        var lost = (HasLost(0) ? 1 : 0) | (HasLost(1) ? 2 : 0);
        if (lost == 0) return;
        var winner = lost switch { 1 => 1, 2 => 0, _ => 2 };
        var loser = Table[winner == 0 ? 1 : 0];
        await Win(winner, loser.LifePoints == 0 ? WinReason.LifePoints : WinReason.EmptyDeck);
    }

    /// <summary>Ends the duel and never returns. Winner 2 is a draw.</summary>
    public async Step Win(int winner, WinReason reason)
    {
        Messages.Send(new Win(winner, (int)reason));
        await new Stop(this, DuelStatus.Ended);
    }

    /// <summary>Lets the host send updates of changed cards.</summary>
    public Stop EndOfBatch() => new(this, DuelStatus.Running);

    /// <summary>Reports a problem once in a step: a script that fails in a loop must not flood the log.</summary>
    public void Report(string problem)
    {
        if (reported.Count < MaxReportsPerStep && reported.Add(problem)) Problem?.Invoke(problem);
    }

    private bool HasLost(int player) => Table[player].LifePoints == 0 || Table[player].IsDeckedOut;
}
