using ArcanSharp.KelWrapper.Enums;
using KeraLua;

namespace Corvane3.Rules;

/// <summary>Turns an effect's table into an effect of the duel.</summary>
internal static class Registration
{
    public static readonly HostFunction[] All =
    [
        HostFunction.Query("Effect.Add", Add).WithFields(Enum.GetNames<Argument>().Skip(1)).AsFixed(),
        HostFunction.Query("Effect.Lend", Lend),
        HostFunction.Query("Card.EnableReviveLimit", NeedsProperSummon).AsFixed(),
        HostFunction.Command("Card.CompleteProcedure", call => call.Card(1).Set(CardStatus.ProperlySummoned)),
        HostFunction.Command("Effect.Remove", Remove),
        HostFunction.YieldingQuery("Effect.GetScript", GetScript),
        HostFunction.YieldingQuery("Card.Wake", Wake),
        HostFunction.Query("Debug.Report", Report),
        HostFunction.Command("Card.CancelToGrave", call => call.Card(1).Set(CardStatus.Spent, false)),
    ];

    /// <summary>The arguments of a registration. After the effect's table come the fields of a second one.</summary>
    private enum Argument
    {
        Effect = 1,
        Card,
        Player,
        Kind,
        Code,
        Flags,
        Range,
        Speed,
        Description,
        Uses,
        UseKey,
        GoodTimes,
        Turns,
        OwnRange,
        OtherRange,
        Value,
        Category,
        Position,
        Parts,
        MinMonsters,
        Question,
        SameLevel,
    }

    [Flags]
    internal enum Traits
    {
        AnyCard = 0x1,
        Mandatory = 0x2,
        CanMissTiming = 0x4,
        InDamageStep = 0x8,
        Stays = 0x10,
        ToOther = 0x20,
        OnPlayers = 0x40,
        WithCard = 0x80,
        UntilBattleEnds = 0x100,
        CostMakesRoom = 0x200,
        CountsWhenNegated = 0x400,
        SeesEarlier = 0x800,
        TunerSum = 0x1000,
        OnlyLevels = 0x2000,
        Urgent = 0x4000,
    }

    /// <summary>Every value of every card is looked up among the effects that change it, so scripts must not add any number, in one run or in many.</summary>
    private const int MaxEffectsPerRun = 500, MaxOfOneChange = 2_000;

    /// <summary>A range that is no place: whom a card is equipped to, whom it keeps as target, whom its arrows point at.</summary>
    private const int Equipped = -1, Targeted = -2, PointedAt = -3;

    private static readonly Func<Card, int> Nothing = _ => 0;

    private static readonly int Arguments = Enum.GetValues<Argument>().Length + 1;

    private static int Add(ScriptCall call)
    {
        var card = call.CardOrNone((int)Argument.Card);
        if (call.IsQuestion) throw new ScriptUsageException("a question cannot add effects");
        if (++call.EffectsAdded > MaxEffectsPerRun) throw new ScriptUsageException("it adds too many effects");
        if (card is not null && call.HasLost(card)) return 0;
        var numbers = new int[Arguments];
        for (var i = (int)Argument.Player; i < Arguments; i++) numbers[i] = call.Int(i);
        numbers[(int)Argument.Position] = (int)call.Positions((int)Argument.Position);
        if (IsChangedTooOften(call.Duel, numbers)) throw new ScriptUsageException("too many effects change the same");
        if (card is null && NeedsCard(numbers)) throw new ScriptUsageException("such an effect has to be registered to a card");
        var form = new EffectForm(numbers);
        call.Scripts.Record(card, form);
        var script = new ScriptedEffect(call.Scripts, card, call.Owner);
        var effect = Make(call.Duel, card, card is null ? call.Use?.Effect.Source : null, form, script);
        (effect.Outdated, call.Additions) = (call.Additions, null);
        call.Duel.Effects.Add(effect);
        call.Duel.Do.ShowLasting(effect, PlayersReached(effect.Kind, numbers));
        GiveFunctions(call, script);
        return 0;
    }

    private static bool IsChangedTooOften(ManagedDuel duel, int[] numbers) => (EffectKind)numbers[(int)Argument.Kind] == EffectKind.Continuous
        && duel.Effects.ThatChange((Change)numbers[(int)Argument.Code]) is { Count: >= MaxOfOneChange };

    /// <summary>What stays on a player only changes or watches, and reaches no cards by way of its own.</summary>
    private static bool NeedsCard(int[] numbers) => (EffectKind)numbers[(int)Argument.Kind] is not (EffectKind.Continuous or EffectKind.Watcher)
        || numbers[(int)Argument.OwnRange] < 0 || ((Traits)numbers[(int)Argument.Flags]).HasFlag(Traits.OnlyLevels);

    /// <summary>Adds the functions to an effect that the card has already. False if it has none that waits for them.</summary>
    private static int Lend(ScriptCall call)
    {
        var isWaking = call.Scripts.IsWaking(call.CardOrNone(2));
        if (isWaking) GiveFunctions(call, call.Scripts.NextWoken());
        return call.Return(isWaking);
    }

    private static void GiveFunctions(ScriptCall call, ScriptedEffect effect)
    {
        call.Lua.PushCopy((int)Argument.Effect);
        effect.Table = call.Lua.Ref(LuaRegistry.Index);
    }

    /// <summary>Makes an effect of what a script has registered.</summary>
    /// <param name="source">Whose effect it is, if it stays on a player.</param>
    public static Effect Make(ManagedDuel duel, Card? card, Card? source, EffectForm form, ScriptedEffect script)
    {
        var kind = (EffectKind)Of(Argument.Kind);
        var traits = (Traits)Of(Argument.Flags);
        var player = Of(Argument.Player) & 1;
        var turns = Of(Argument.Turns);
        var isChange = kind == EffectKind.Continuous;
        var number = Of(Argument.Value);
        var (what, others) = isChange ? (DuelEvent.None, 0) : ((DuelEvent)(byte)Of(Argument.Code), Of(Argument.Code) >>> 8);
        return new Effect
        {
            Kind = kind,
            Card = card,
            Source = source,
            Player = player,
            Seats = duel.Table[0].Seat | duel.Table[1].Seat << 1,
            Range = (CardLocation)Of(Argument.Range),
            Event = what,
            OtherEvents = Unpack(others),
            Changes = isChange ? (Change)Of(Argument.Code) : Change.None,
            OnlyOwnCard = !isChange && !Is(Traits.AnyCard),
            SeesEarlier = Is(Traits.SeesEarlier),
            IsMandatory = Is(Traits.Mandatory),
            CanMissItsTiming = Is(Traits.CanMissTiming),
            IsUrgent = Is(Traits.Urgent) || (kind == EffectKind.Watcher && what == DuelEvent.Chaining), // while its link is the last
            WorksInDamageStep = Is(Traits.InDamageStep),
            CardStays = Is(Traits.Stays),
            SummonsToOther = Is(Traits.ToOther),
            CostMakesRoom = Is(Traits.CostMakesRoom),
            CountsWhenNegated = Is(Traits.CountsWhenNegated),
            SummonPosition = (CardPosition)Of(Argument.Position),
            Speed = Of(Argument.Speed),
            Description = Of(Argument.Description),
            UsesPerTurn = Of(Argument.Uses),
            SharedUseKey = Of(Argument.UseKey),
            GoodTimes = (Timing)Of(Argument.GoodTimes),
            Category = Of(Argument.Category),
            LastTurn = turns == 0 ? 0 : Math.Max(1, duel.Turn) + turns - 1,
            EndsWithBattle = Is(Traits.UntilBattleEnds),
            WhileOnField = Is(Traits.WithCard) ? card : null,
            Players = Is(Traits.OnPlayers) ? PlayersReached(kind, form.Numbers) : 0,
            MinMonsters = Of(Argument.MinMonsters),
            SameLevel = Of(Argument.SameLevel),
            NeedsTunerSum = Is(Traits.TunerSum),
            NeedsOnlyLevels = Is(Traits.OnlyLevels),
            Possible = Has(ScriptPart.Check) ? script.IsUsable : null,
            Cost = Has(ScriptPart.Cost) ? script.Pay : null,
            Target = Has(ScriptPart.Target) ? script.ChooseTargets : null,
            Operation = Has(ScriptPart.Operation) ? script.Operate : null,
            Value = Has(ScriptPart.Value) ? script.Value : number == 0 ? Nothing : Always(number),
            From = Has(ScriptPart.From) ? script.ProtectsFrom : null,
            While = Has(ScriptPart.While) ? script.Applies : null,
            Question = (ProcedureQuestion)Of(Argument.Question),
            AppliesTo = isChange && !Is(Traits.OnPlayers)
                ? Reach(card, player, Of(Argument.OwnRange), Of(Argument.OtherRange), Has(ScriptPart.Filter) ? script.Fits : null)
                : null,
            Bars = Is(Traits.OnPlayers) && Has(ScriptPart.Filter) ? script.Bars : null,
        };

        int Of(Argument argument) => form.Numbers[(int)argument];
        bool Is(Traits trait) => (traits & trait) != 0;
        bool Has(ScriptPart part) => (Of(Argument.Parts) >> (int)part & 1) != 0;
    }

    /// <summary>Whom an effect concerns that stays on a player: 1 that player, 2 the other one. What reacts to events does so for its player.</summary>
    private static int PlayersReached(EffectKind kind, int[] numbers) =>
        kind != EffectKind.Continuous ? 1 : (numbers[(int)Argument.OwnRange] != 0 ? 1 : 0) | (numbers[(int)Argument.OtherRange] != 0 ? 2 : 0);

    /// <summary>A byte is one event.</summary>
    private static DuelEvent[] Unpack(int events)
    {
        if (events == 0) return [];
        var list = new List<DuelEvent>();
        for (; events != 0; events >>>= 8) list.Add((DuelEvent)(byte)events);
        return [.. list];
    }

    private static Func<Card, int> Always(int number) => _ => number;

    /// <summary>Tells which cards a continuous effect changes; null for its own card alone.</summary>
    private static Func<Card, bool>? Reach(Card? card, int player, int own, int other, Func<Card, bool>? filter)
    {
        if ((own | other) == 0) return filter is null || card is null ? filter : itself => itself == card && filter(itself);
        return own switch
        {
            Equipped => affected => card!.EquippedTo == affected && (filter?.Invoke(affected) ?? true),
            Targeted => affected => card!.LastingTargets.Contains(affected) && (filter?.Invoke(affected) ?? true),
            PointedAt => affected => CardState.IsPointedAt(affected, card!) && (filter?.Invoke(affected) ?? true),
            _ => affected => Lies(affected, (CardLocation)(IsOwn(affected) ? own : other)) && (filter?.Invoke(affected) ?? true),
        };

        bool IsOwn(Card affected) => affected.Controller == (card?.Controller ?? player);

        // A monster whose summon is only declared is not on the field yet, and a spell whose activation was negated never was.
        static bool Lies(Card card, CardLocation places) =>
            card.IsIn(places) && !(card.Has(CardStatus.NeverOnField) && (places & ~CardLocation.Onfield) == 0);
    }

    /// <summary>A watcher ends itself.</summary>
    private static void Remove(ScriptCall call) => call.Duel.Effects.Remove(
        call.Use?.Effect is { Kind: EffectKind.Watcher } watcher ? watcher : throw new ScriptUsageException("only a watcher can remove itself"));

    /// <summary>Another card's script, as a function that has not run yet; nil if it has none.</summary>
    private static int GetScript(ScriptCall call)
    {
        var code = call.Int(1);
        call.Return();
        call.Scripts.PushScript(call.Lua, code, call.Owner);
        return 1;
    }

    private static int Report(ScriptCall call)
    {
        call.Duel.Report(call.Text(1));
        return call.Return();
    }

    /// <summary>Another card's script may not have run yet, and may leave something behind that the caller looks for.</summary>
    private static int Wake(ScriptCall call)
    {
        call.Scripts.Wake(call.Card(1));
        return call.Return();
    }

    private static int NeedsProperSummon(ScriptCall call)
    {
        var card = call.Card(1);
        if (call.Scripts.IsWaking(card)) return 0;
        card.Set(CardStatus.NeedsProperSummon);
        call.Scripts.RecordProperSummon(card);
        return 0;
    }
}
