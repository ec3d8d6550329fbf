using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>
/// What every pendulum monster can do without a word on its card: lie in a pendulum zone as a scale, and there, together with
/// a second one, call monsters whose level lies between the two.
/// </summary>
internal static class Scales
{
    /// <summary>The text that players see when they lay a scale.</summary>
    private const int PlaceScale = 1160;

    /// <summary>A player has one pendulum summon a turn, whatever the scales are.</summary>
    private const int SharedUse = -1;

    public static void AddEffects(ManagedDuel duel, Card card)
    {
        duel.Effects.Add(new Effect { Kind = EffectKind.Activation, Card = card, CardStays = true, Description = PlaceScale });
        duel.Effects.Add(new Effect
        {
            Kind = EffectKind.SummonProcedure,
            Card = card,
            Range = CardLocation.SpellZone,
            UsesPerTurn = 1,
            SharedUseKey = SharedUse,
            Possible = CanSummon,
            Cost = ChooseMonsters,
            Operation = Summon,
        });
    }

    /// <summary>The pendulum zones: the outermost spell zones, or two of their own in older rules.</summary>
    public static int FreeZones(ManagedDuel duel, int player)
    {
        var free = 0;
        foreach (var zone in ZonesOf(duel))
            if (duel.Table[player].Spells[zone] is null) free |= 1 << (zone + Zones.SpellRow);
        return free & ~duel.Table[player].ClosedZones;
    }

    /// <summary>Players know no names for the zones of older rules, so there they are filled from the left.</summary>
    public static async Step<ShortPlace> ChooseZone(ManagedDuel duel, Card card)
    {
        var free = FreeZones(duel, card.Controller);
        return duel.Generation < 4 ? Zones.PlaceOf(card.Controller, free) : await duel.Ask.Zone(card.Controller, free, card.Code);
    }

    private static ReadOnlySpan<int> ZonesOf(ManagedDuel duel) => duel.Generation < 4 ? [6, 7] : [0, 4];

    private static (Card Left, Card Right)? Pair(ManagedDuel duel, int player)
    {
        var zones = ZonesOf(duel);
        var spells = duel.Table[player].Spells;
        return spells[zones[0]] is { } left && spells[zones[1]] is { } right && left.IsScale && right.IsScale
            ? (left, right)
            : null;
    }

    /// <summary>True if a pendulum summon is possible. The left scale speaks for both.</summary>
    private static bool CanSummon(Activation use)
    {
        if (Pair(use.Duel, use.Player) is not { } pair || pair.Left != use.Card) return false;
        using var callable = use.Duel.Groups.Rent();
        ListCallable(use, pair, callable);
        return callable.Count > 0;
    }

    /// <summary>Until somebody is chosen the player may take the summon back, once a turn. A single monster is no choice.</summary>
    private static async Step ChooseMonsters(Activation use)
    {
        if (Pair(use.Duel, use.Player) is not { } pair) return;
        using var callable = use.Duel.Groups.Rent();
        ListCallable(use, pair, callable);
        var (room, roomForExtra) = RoomFor(use, callable);
        var mayTakeBack = callable.Count > 1 && use.Effect.TakenBackInTurn != use.Duel.Turn;
        use.IsDisabled = !await use.Duel.Ask.Cards(use.Player, callable, 1, room, SelectFor.SpecialSummon, use.Targets, mayTakeBack);
        var mainZones = int.PopCount(Zones.FreeMainMonsters(use.Duel.Table[use.Player]));
        await LeaveOut(use, callable, fromExtra: true, roomForExtra, Math.Min(mainZones, room - roomForExtra));
        await LeaveOut(use, callable, fromExtra: false, mainZones, Math.Min(roomForExtra, room - mainZones));
    }

    private static async Step Summon(Activation use)
    {
        if (Pair(use.Duel, use.Player) is not { } pair) return;
        using var scales = use.Duel.Groups.Rent();
        scales.Add(pair.Left);
        scales.Add(pair.Right);
        await use.Duel.Summons.Special(use.Targets, use.Player, CardPosition.FaceUp, Cause.Rule(use.Player, MoveReason.Pendulum), scales);
    }

    /// <summary>
    /// Lets the player say which monsters come, if more were chosen from the extra deck, or from the hand, than have a zone. Others may come in their place.
    /// </summary>
    private static async Step LeaveOut(Activation use, CardGroup callable, bool fromExtra, int room, int roomForOthers)
    {
        using var rivals = use.Duel.Groups.Rent();
        using var coming = use.Duel.Groups.Rent();
        using var others = use.Duel.Groups.Rent();
        foreach (var card in use.Targets)
            if (card.IsIn(CardLocation.Extra) == fromExtra) rivals.Add(card);
        if (rivals.Count <= room) return;
        await use.Duel.Ask.Cards(use.Player, rivals, room, room, SelectFor.SpecialSummon, coming);
        foreach (var card in rivals)
            if (!coming.Contains(card)) use.Targets.Remove(card);

        foreach (var card in callable)
            if (card.IsIn(CardLocation.Extra) != fromExtra && !use.Targets.Contains(card)) others.Add(card);
        var free = roomForOthers - (use.Targets.Count - room);
        if (free <= 0 || others.Count == 0) return;
        coming.Clear();
        if (others.Count > 1) await use.Duel.Ask.Cards(use.Player, others, 1, free, SelectFor.SpecialSummon, coming, cancelable: true);
        else if (await use.Duel.Ask.CardOrDone(use.Player, others, coming, mayFinish: false, mayCancel: true, 1, 1, SelectFor.SpecialSummon) is { } last)
            coming.Add(last); // clients answer the other question by themselves if it is about one card
        use.Targets.AddAll(coming);
    }

    /// <summary>
    /// How many of the monsters can come at once, and how many of those from the extra deck, which may share an extra zone and the few zones with an arrow.
    /// </summary>
    private static (int All, int FromExtra) RoomFor(Activation use, CardGroup callable)
    {
        var (fromHand, fromExtra, open) = (0, 0, 0);
        foreach (var card in callable)
        {
            if (!card.IsIn(CardLocation.Extra))
            {
                fromHand++;
                continue;
            }
            fromExtra++;
            open |= use.Duel.Summons.ZonesForSpecial(card, use.Player);
        }
        var extraZone = (open & Zones.ExtraMonsters) == 0 ? 0 : 1; // nobody may hold both
        var mainZones = int.PopCount(Zones.FreeMainMonsters(use.Duel.Table[use.Player]));
        var roomForExtra = int.PopCount(open & Zones.MainMonsters) + extraZone;
        return (Math.Min(fromHand + Math.Min(fromExtra, roomForExtra), mainZones + extraZone), roomForExtra);
    }

    private static void ListCallable(Activation use, (Card Left, Card Right) pair, CardGroup into)
    {
        var (low, high) = (use.Duel.Values.LeftScale(pair.Left), use.Duel.Values.RightScale(pair.Right));
        if (low > high) (low, high) = (high, low);
        var side = use.Duel.Table[use.Player];
        foreach (var card in side.Hand)
            if (IsBetween(card)) into.Add(card);
        foreach (var card in side.Extra)
            if (card.IsFaceUp && IsBetween(card)) into.Add(card);

        bool IsBetween(Card card) =>
            use.Duel.Values.Level(card) is var level && level > low && level < high && use.Duel.Summons.CanSpecialSummon(card, use.Player);
    }
}
