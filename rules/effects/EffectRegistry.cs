namespace Corvane3.Rules;

/// <summary>All effects of a duel, sorted by what they are looked up for.</summary>
internal sealed class EffectRegistry
{
    private static readonly int Events = Enum.GetValues<DuelEvent>().Length;
    private static readonly int ChangeKinds = (int)Enum.GetValues<Change>()[^1] + 1;

    private readonly List<Effect>?[] triggers = new List<Effect>?[Events];
    private readonly List<Effect>?[] watchers = new List<Effect>?[Events];
    private readonly List<Effect>?[] changes = new List<Effect>?[ChangeKinds];
    private readonly List<Effect> passing = [];
    private readonly bool[] listened = new bool[Events];
    private readonly Dictionary<(int Player, int Key), (int Turn, int Uses)> sharedUses = [];
    private int time;

    /// <summary>Everything a player can use in response.</summary>
    public List<Effect> Fast { get; } = [];

    /// <summary>Everything the turn player can use in a main phase.</summary>
    public List<Effect> Open { get; } = [];

    public List<Effect> Procedures { get; } = [];

    /// <summary>No effect could ever react to anything.</summary>
    public bool IsQuiet { get; private set; } = true;

    /// <summary>There may be one that cannot wait for the end of a link.</summary>
    public bool HasUrgent { get; private set; }

    /// <summary>Counts all that were ever added.</summary>
    public int Additions { get; private set; }

    public bool Listens(DuelEvent to) => listened[(int)to];

    public List<Effect>? TriggersOf(DuelEvent what) => triggers[(int)what];

    /// <summary>Effects that do their part at once when this happens, without a chain.</summary>
    public List<Effect>? WatchersOf(DuelEvent what) => watchers[(int)what];

    public List<Effect>? ThatChange(Change what) => changes[(int)what];

    /// <summary>Orders what begins to work, be it a card that comes to lie face-up or a passing effect.</summary>
    public int NextTime() => ++time;

    public void Add(Effect effect)
    {
        effect.AddedAt = NextTime();
        effect.Card?.Effects.Add(effect);
        Additions++;
        HasUrgent |= effect.IsUrgent;
        listened[(int)effect.Event] = true;
        IsQuiet &= effect.Kind is not (EffectKind.Trigger or EffectKind.Quick or EffectKind.Watcher)
            && !(effect.Kind == EffectKind.Activation && effect.Speed > 1);
        ListOf(effect, effect.Event)?.Add(effect);
        foreach (var other in effect.OtherEvents)
        {
            listened[(int)other] = true;
            if (effect.Kind is EffectKind.Trigger or EffectKind.Watcher) ListOf(effect, other)!.Add(effect);
        }
        if (effect.Kind is EffectKind.Activation or EffectKind.Quick) Open.Add(effect);
        if (effect.IsPassing) passing.Add(effect);
    }

    public void Remove(Effect effect)
    {
        effect.Card?.Effects.Remove(effect);
        ListOf(effect, effect.Event)?.Remove(effect);
        foreach (var other in effect.OtherEvents) ListOf(effect, other)?.Remove(effect);
        Open.Remove(effect);
        passing.Remove(effect);
    }

    /// <summary>Forgets what lasted until the end of this turn.</summary>
    public void EndTurn(int turn)
    {
        for (var i = passing.Count - 1; i >= 0; i--)
            if (passing[i].LastTurn is > 0 and var last && last <= turn) Remove(passing[i]);
    }

    public void EndBattle()
    {
        for (var i = passing.Count - 1; i >= 0; i--)
            if (passing[i].EndsWithBattle) Remove(passing[i]);
    }

    /// <summary>Ends what was done to a card when it leaves the field. If it comes back, it may use its effects anew.</summary>
    public void Leaves(Card card)
    {
        foreach (var effect in card.Effects) effect.Uses = effect.PhaseOffered = 0;
        EndOn(card);
    }

    /// <summary>Ends what was done to a card.</summary>
    public void EndOn(Card card)
    {
        for (var i = passing.Count - 1; i >= 0; i--)
            if (passing[i].WhileOnField == card) Remove(passing[i]);
    }

    public bool HasUsesLeft(Effect effect, int player, int turn)
    {
        if (effect.MaxUses == 0) return true;
        if (effect.SharedUseKey == 0) return effect.UsedInTurn != turn || effect.Uses < effect.MaxUses;
        return !sharedUses.TryGetValue((player, effect.SharedUseKey), out var used) || used.Turn != turn || used.Uses < effect.MaxUses;
    }

    public void CountUse(Effect effect, int player, int turn)
    {
        if (effect.MaxUses == 0) return;
        effect.Uses = effect.UsedInTurn == turn ? effect.Uses + 1 : 1;
        effect.UsedInTurn = turn;
        if (effect.SharedUseKey == 0) return;
        var used = sharedUses.GetValueOrDefault((player, effect.SharedUseKey));
        sharedUses[(player, effect.SharedUseKey)] = (turn, used.Turn == turn ? used.Uses + 1 : 1);
    }

    /// <summary>Takes back a use when the activation was negated, so that its player may try again with another card of the name.</summary>
    public void TakeBackUse(Effect effect, int player, int turn)
    {
        if (sharedUses.TryGetValue((player, effect.SharedUseKey), out var used) && used.Turn == turn && used.Uses > 0)
            sharedUses[(player, effect.SharedUseKey)] = (turn, used.Uses - 1);
    }

    private List<Effect>? ListOf(Effect effect, DuelEvent what) => effect.Kind switch
    {
        EffectKind.Trigger => triggers[(int)what] ??= [],
        EffectKind.Continuous => changes[(int)effect.Changes] ??= [],
        EffectKind.Watcher => watchers[(int)what] ??= [],
        EffectKind.SummonProcedure => Procedures,
        EffectKind.Ignition => Open,
        EffectKind.Quick => Fast,
        EffectKind.Activation when effect.Speed > 1 => Fast,
        _ => null,
    };
}
