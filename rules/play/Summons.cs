using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>How monsters come to the field, and what a player may set.</summary>
internal sealed class Summons(ManagedDuel duel)
{
    private Table Table => duel.Table;

    public bool HasNormalSummon(int player) =>
        Table[player].NormalSummons < 1 + duel.Values.Sum(Change.ExtraNormalSummons, player);

    /// <summary>Whether an effect could bring the monster to a player's field. Trap monsters come from their own zone only.</summary>
    /// <remarks>The leaving cards, such as a cost, count as gone.</remarks>
    public bool CanSpecialSummon(Card card, int player, bool ignoresConditions = false, CardGroup? leaving = null) =>
        (card.IsMonster || (card.Printed.Is(CardType.TrapMonster) && card.IsIn(CardLocation.SpellZone)))
        && !card.Printed.Is(CardType.Spirit) && !card.IsIn(CardLocation.MonsterZone) && (ignoresConditions || MayBeRevived(card))
        && CanTakeZone(card, player, player, leaving);

    /// <summary>Whether a card, wherever it lies, is a monster that can be summoned the normal way by what is printed on it.</summary>
    public static bool IsForNormalSummon(Card card) =>
        card.Printed.Is(CardType.Monster) && !card.Printed.IsExtraCard && !card.Printed.Is(CardType.Ritual | CardType.SpSummon)
        && !card.Effects.Exists(effect => effect is { Changes: Change.CannotBeNormalSummoned, AppliesTo: null, IsPassing: false });

    /// <summary>Whether a monster in the hand can be summoned or set the normal way.</summary>
    public bool CanNormalSummon(Card card, bool isSet)
    {
        if (!card.IsMonster || card.Printed.Is(CardType.Ritual | CardType.SpSummon) || duel.Values.Is(Change.CannotBeNormalSummoned, card)) return false;
        var needed = TributesFor(card, isSet);
        if (needed == 0) return Zones.FreeMainMonsters(Table[card.Controller]) != 0 && !IsForbidden(card, isSet);
        if (WithoutTributes(card, isSet) is not null) return true;
        using var offered = duel.Groups.Rent();
        using var required = duel.Groups.Rent();
        return FindTributes(card, isSet, needed, offered, required);
    }

    /// <summary>Whether something forbids the normal summon once the leaving cards have gone.</summary>
    private bool IsForbidden(Card card, bool isSet, CardGroup? leaving = null) =>
        !isSet && duel.Values.Forbids(Change.CannotNormalSummon, card.Controller, card, leaving);

    /// <summary>
    /// Finds what the player can tribute, and apart from that the monsters without whose tribute the summon is forbidden. False if that is not enough.
    /// </summary>
    private bool FindTributes(Card card, bool isSet, int needed, CardGroup offered, CardGroup required)
    {
        foreach (var monster in Table[card.Controller].Monsters)
            if (monster is not null && CanBeTribute(monster, needed)) offered.Add(monster);
        if (duel.Values.TributesOf(offered) < needed) return false;
        if (!IsForbidden(card, isSet)) return true;
        if (IsForbidden(card, isSet, offered)) return false;
        using var others = duel.Groups.Rent();
        foreach (var monster in offered)
        {
            others.Clear();
            others.AddAll(offered);
            others.Remove(monster);
            if (IsForbidden(card, isSet, others)) required.Add(monster);
        }
        foreach (var monster in required) offered.Remove(monster);
        return required.Count <= needed;
    }

    /// <summary>The effect that lets the player summon the monster without tributes; null if none does, or that is not possible now.</summary>
    private Effect? WithoutTributes(Card card, bool isSet)
    {
        var isPossible = !isSet && Zones.FreeMainMonsters(Table[card.Controller]) != 0 && !IsForbidden(card, isSet);
        return isPossible ? duel.Values.FindEffect(Change.MaySkipTributes, card) : null;
    }

    /// <summary>Whether the normal summon can go to a gemini monster on the field.</summary>
    public bool CanSummonAgain(Card card) =>
        card.IsAsleep && card.IsFaceUp && !duel.Values.Forbids(Change.CannotNormalSummon, card.Controller, card);

    public int TributesFor(Card card, bool isSet) => duel.Values.Tributes(card, isSet, duel.Values.Level(card) switch
    {
        <= 4 => 0,
        <= 6 => 1,
        _ => 2,
    });

    public bool CanSetSpell(Card card) =>
        card.Printed.Is(CardType.Spell | CardType.Trap) && (card.Printed.Is(CardType.Field) || Zones.FreeMainSpells(Table[card.Controller]) != 0);

    /// <summary>True if the monster's position can be changed, which for a face-down one is a flip summon.</summary>
    public bool CanChangePosition(Card card) =>
        card.ArrivedInTurn < duel.Turn && !card.Has(CardStatus.ChangedPosition) && card.AttacksThisTurn == 0 && !card.Printed.Is(CardType.Link)
        && !duel.Values.Is(Change.CannotChangePosition, card)
        && !(card.IsFaceDown && duel.Values.Forbids(Change.CannotFlipSummon, card.Controller, card));

    /// <summary>Performs the normal summon of a card in the hand, or of a gemini monster where it lies.</summary>
    public async Step Normal(Card card)
    {
        var player = card.Controller;
        var cause = new Cause(MoveReason.Summon, player, card);
        var isAgain = card.IsOnField;
        if (!isAgain && !await PayTributes(card, isSet: false, cause)) return;

        Table[player].NormalSummons++;
        if (!isAgain)
        {
            await LayMonster(card, CardPosition.FaceUpAttack, cause);
            card.Set(CardStatus.IsBeingSummoned);
        }
        duel.Messages.Send(new Summoning(card.Code, card.Place));
        if (!await Succeeds(card, cause)) return;

        duel.Messages.Send(GameMessage.Summoned);
        card.ReasonPlayer = player;
        card.Set(CardStatus.NormalSummoned | CardStatus.ProperlySummoned);
        card.Set(CardStatus.SummonedAgain, isAgain);
        card.SummonedBy = cause.Reason;
        duel.Events.NextMoment();
        duel.Events.Raise(DuelEvent.NormalSummoned, card, cause);
        await duel.Chain.Settle(Timing.Summoned);
    }

    public async Step SetMonster(Card card)
    {
        var player = card.Controller;
        var cause = new Cause(MoveReason.Rule, player, card);
        if (!await PayTributes(card, isSet: true, cause)) return;

        Table[player].NormalSummons++;
        await LayMonster(card, CardPosition.FaceDownDefence, cause);
        duel.Messages.Send(new Set(card.Code, card.Place));
        duel.Events.NextMoment();
        duel.Events.Raise(DuelEvent.MonsterSet, card, cause);
        await duel.Chain.Settle(Timing.MonsterSet);
    }

    private async Step LayMonster(Card card, CardPosition position, Cause cause)
    {
        var zone = await duel.Ask.Zone(cause.Player, Zones.FreeMainMonsters(Table[cause.Player]), card.Code);
        duel.Do.MoveToZone(card, zone, position, cause);
    }

    public async Step SetSpell(Card card)
    {
        await LaySpell(card, new Cause(MoveReason.Rule, card.Controller, card));
        await duel.Chain.Settle(Timing.SpellSet);
    }

    /// <summary>Sets a spell or trap from wherever it is.</summary>
    public async Step LaySpell(Card card, Cause cause)
    {
        var zone = await ZoneForSpell(card);
        duel.Do.MoveToZone(card, zone, CardPosition.FaceDownDefence, cause);
        duel.Messages.Send(new Set(card.Code, card.Place));
        duel.Events.NextMoment();
        duel.Events.Raise(DuelEvent.SpellSet, card, cause);
    }

    /// <summary>
    /// Equips a monster with a card, which comes to the spell zones first if it lies elsewhere. False when there is no room, or no bearer any more.
    /// </summary>
    public async Step<bool> Equip(Card equipment, Card bearer, Cause cause)
    {
        if (!bearer.IsIn(CardLocation.MonsterZone) || bearer.IsFaceDown || bearer == equipment) return false;
        if (!equipment.IsIn(CardLocation.SpellZone))
        {
            var free = Zones.FreeMainSpells(Table[cause.Player]);
            if (free == 0) return false;
            duel.Do.MoveToZone(equipment, await duel.Ask.Zone(cause.Player, free, equipment.CodeFor(cause.Player)), CardPosition.FaceUpAttack, cause);
        }
        duel.Do.Equip(equipment, bearer);
        return true;
    }

    /// <summary>Lays a spell or trap face-up on its player's field without activating it. False when there is no room.</summary>
    public async Step<bool> PlaceSpell(Card card, Cause cause)
    {
        if (card.IsOnField || !CanSetSpell(card)) return false;
        duel.Do.MoveToZone(card, await ZoneForSpell(card), CardPosition.FaceUpAttack, cause);
        OustFieldSpell(card);
        return true;
    }

    /// <summary>Removes the other player's field spell: in the first two generations of the rules, one holds for both players.</summary>
    public void OustFieldSpell(Card newcomer)
    {
        if (duel.Generation < 3 && newcomer.Printed.Is(CardType.Field) && Table[1 - newcomer.Controller].Spells[Side.FieldZone] is { IsFaceUp: true } old)
            duel.Do.SendToGrave(old, Cause.Rule(newcomer.Controller));
    }

    /// <summary>Lays a pendulum monster out as a scale, from wherever it is. False when both zones are taken.</summary>
    public async Step<bool> PlaceScale(Card card, Cause cause)
    {
        if (!card.Printed.Is(CardType.Pendulum) || Scales.FreeZones(duel, card.Controller) == 0) return false;
        duel.Do.MoveToZone(card, await Scales.ChooseZone(duel, card), CardPosition.FaceUpAttack, cause);
        card.Set(CardStatus.IsScale);
        return true;
    }

    /// <summary>A new field spell takes the place of the old one.</summary>
    public async Step<ShortPlace> ZoneForSpell(Card card)
    {
        var player = card.Controller;
        if (card.IsMonster) return await Scales.ChooseZone(duel, card);
        if (!card.Printed.Is(CardType.Field)) return await duel.Ask.Zone(player, Zones.FreeMainSpells(Table[player]), card.Code);
        if (Table[player].Spells[Side.FieldZone] is { } old) duel.Do.SendToGrave(old, Cause.Rule(player));
        return new ShortPlace(player, CardLocation.SpellZone, Side.FieldZone);
    }

    public async Step ChangePosition(Card card)
    {
        var cause = Cause.Rule(card.Controller);
        card.Set(CardStatus.ChangedPosition);
        if (card.IsFaceDown)
        {
            await Flip(card);
            return;
        }
        duel.Do.ChangePosition(card, card.IsInAttackPosition ? CardPosition.FaceUpDefence : CardPosition.FaceUpAttack, cause);
        await duel.Chain.Settle(Timing.PositionChanged);
    }

    /// <summary>Special summons a monster by its own procedure, without a chain. Only such a summon can be negated.</summary>
    public async Step ByProcedure(Effect procedure)
    {
        var card = procedure.Card!;
        var player = card.Controller;
        using var use = duel.Chain.Rent(procedure, player);
        await duel.Chain.Run(procedure.Cost, use);
        if (use.IsDisabled)
        {
            procedure.TakenBackInTurn = duel.Turn;
            return;
        }
        duel.Effects.CountUse(procedure, player, duel.Turn);
        if (procedure.Operation is not null)
        {
            await duel.Chain.Run(procedure.Operation, use);
            await duel.Chain.Settle(duel.Chain.AfterSummon);
            return;
        }
        var kind = (MoveReason)(procedure.Value?.Invoke(card) ?? 0);
        var cause = new Cause(MoveReason.SpSummon | kind, player, card);
        var side = procedure.SummonsToOther ? 1 - player : player;
        if (await ChoosePlace(card, side, procedure.SummonPosition, cause, ZonesForSpecial(card, side)) is { } place)
        {
            Declare(card, place, cause);
            if (!await Succeeds(card, cause)) return;
            using var one = duel.Groups.Rent(card);
            Complete(one, cause);
            card.Set(CardStatus.ProperlySummoned);
        }
        await duel.Chain.Settle(Timing.SpecialSummoned);
    }

    /// <summary>False when there is no room.</summary>
    public async Step<bool> Special(Card card, int player, CardPosition allowed, Cause cause)
    {
        using var one = duel.Groups.Rent(card);
        return await Special(one, player, allowed, cause) > 0;
    }

    /// <summary>
    /// Special summons as many of the monsters as there is room for, all at once, and returns their number. Their triggers wait until the caller has finished.
    /// </summary>
    public async Step<int> Special(CardGroup cards, int player, CardPosition allowed, Cause cause, CardGroup? scales = null)
    {
        var summoning = cause.With(MoveReason.SpSummon);
        using var arrived = duel.Groups.Rent();
        var places = new List<MonsterPlace>(cards.Count);
        var taken = 0;
        for (var i = 0; i < cards.Count; i++)
        {
            if (await ChoosePlace(cards[i], player, allowed, summoning, ZonesWithoutRivals(cards, i, player, taken)) is not { } place) continue;
            taken = Occupy(taken, Zones.BitOf(player, place.Zone));
            arrived.Add(cards[i]);
            places.Add(place);
        }
        if (arrived.Count == 0) return 0;
        if (scales is not null) duel.Do.Point(scales); // players see no other news between this and the last monster
        for (var i = 0; i < arrived.Count; i++) Declare(arrived[i], places[i], summoning);
        if (scales is not null)
        {
            await duel.Chain.OfferToNegate(arrived, summoning);
            for (var i = arrived.Count - 1; i >= 0; i--)
                if (!arrived[i].Has(CardStatus.IsBeingSummoned)) arrived.Remove(arrived[i]);
            if (arrived.Count == 0) return 0;
        }
        Complete(arrived, summoning);
        return arrived.Count;
    }

    public bool HasRoomFor(Card card, int player) => ZonesForSpecial(card, player) != 0;

    /// <summary>Whether there is a zone for the monster on that side, and nothing forbids its special summon, once the leaving cards have gone.</summary>
    public bool CanTakeZone(Card card, int side, int summoner, CardGroup? leaving = null) =>
        ZonesForSpecial(card, side, leaving) != 0 && !duel.Values.Forbids(Change.CannotSpecialSummon, summoner, card, leaving);

    /// <summary>Negates a summon that was declared. Monsters that have left their zone since are out of reach; false when all have.</summary>
    public bool Negate(List<Card> declared, in Cause cause)
    {
        using var summoned = duel.Groups.Rent();
        foreach (var card in declared)
            if (card.Has(CardStatus.IsDeclared)) summoned.Add(card);
        var isNegated = summoned.Count > 0;
        var negating = cause.With(MoveReason.SummonNegated);
        if (cause.Is(MoveReason.Destroy)) duel.Do.DestroyDoomed(summoned, negating);
        else duel.Do.SendToGrave(summoned, negating);
        return isNegated;
    }

    /// <summary>Monsters from the extra deck may need an extra zone or a link arrow, depending on their kind and the rules' generation.</summary>
    /// <remarks>The leaving cards, such as material, count as gone.</remarks>
    public int ZonesForSpecial(Card card, int player, CardGroup? leaving = null)
    {
        var free = Zones.FreeMainMonsters(Table[player], leaving);
        if (!card.IsIn(CardLocation.Extra) || duel.Generation < 4) return free;
        var extra = Zones.FreeExtraMonsters(Table[player], Table[1 - player], leaving);
        var needsArrow = duel.Generation == 4 || card.Printed.Is(CardType.Link) || (card.Printed.Is(CardType.Pendulum) && card.IsFaceUp);
        return extra | (needsArrow ? free & Zones.Linked(Table, player, leaving) : free);
    }

    /// <summary>The free zones for one of several monsters that come together. Those that a later one cannot do without are left to that.</summary>
    private int ZonesWithoutRivals(CardGroup cards, int index, int player, int taken)
    {
        var (free, shared) = (ZonesForSpecial(cards[index], player) & ~taken, 0);
        for (var rest = free; rest != 0; rest &= rest - 1)
            if (HaveRoom(cards, index + 1, player, Occupy(taken, rest & -rest))) shared |= rest & -rest;
        return shared == 0 ? free : shared;
    }

    private bool HaveRoom(CardGroup cards, int first, int player, int taken)
    {
        if (first == cards.Count) return true;
        for (var free = ZonesForSpecial(cards[first], player) & ~taken; free != 0; free &= free - 1)
            if (HaveRoom(cards, first + 1, player, Occupy(taken, free & -free))) return true;
        return false;
    }

    /// <summary>Nobody may hold both extra zones.</summary>
    private static int Occupy(int taken, int zone) => taken | ((zone & Zones.ExtraMonsters) == 0 ? zone : Zones.ExtraMonsters);

    /// <summary>Lets the player who summons the monster choose its place. Null if there is no room.</summary>
    private async Step<MonsterPlace?> ChoosePlace(Card card, int player, CardPosition allowed, Cause cause, int free)
    {
        if (free == 0)
        {
            duel.Do.DropMaterials(card, cause.Player);
            return null;
        }
        var zone = await duel.Ask.Zone(cause.Player, cause.Player == player ? free : free << Zones.OtherSide, card.Code);
        var position = await duel.Ask.Position(cause.Player, card.Code, card.Printed.Is(CardType.Link) ? CardPosition.FaceUpAttack : allowed);
        return new MonsterPlace(zone, position);
    }

    /// <summary>Puts the monster into its zone, where it is not summoned yet.</summary>
    private void Declare(Card card, MonsterPlace place, Cause cause)
    {
        duel.Do.MoveToZone(card, place.Zone, place.Position, cause);
        card.Set(CardStatus.IsBeingSummoned);
        duel.Messages.Send(new SpSummoning(card.Code, card.Place));
    }

    /// <summary>True if the monster can be summoned again. Some come back only after they were once summoned the way their card asks for.</summary>
    private static bool MayBeRevived(Card card)
    {
        if (card.Has(CardStatus.ProperlySummoned)) return true;
        if (card.Has(CardStatus.NeedsProperSummon) || card.Printed.Is(CardType.Ritual)) return false;
        return !card.Printed.IsExtraCard || card.IsIn(CardLocation.Extra);
    }

    private void Complete(CardGroup cards, in Cause cause)
    {
        duel.Messages.Send(GameMessage.SpSummoned);
        duel.Chain.NoteSpecialSummon(cause.Player);
        foreach (var card in cards)
        {
            card.Set(CardStatus.IsBeingSummoned, false);
            card.Set(CardStatus.SpecialSummoned);
            card.SummonedBy = cause.Reason;
            if (cause.Is(MoveReason.SummonKinds)) card.Set(CardStatus.ProperlySummoned);
        }
        duel.Events.NextMoment();
        foreach (var card in cards) card.Arrival = duel.Events.NextArrival();
        duel.Events.Raise(DuelEvent.SpecialSummoned, cards, cause);
    }

    private async Step Flip(Card card)
    {
        var cause = new Cause(MoveReason.Flip, card.Controller, card);
        duel.Messages.Send(new FlipSummoning(card.Code, card.Place));
        card.Position = CardPosition.FaceUpAttack;
        duel.NoteOpen(card);
        if (!await Succeeds(card, cause)) return;

        duel.Messages.Send(GameMessage.FlipSummoned);
        card.ReasonPlayer = card.Controller;
        card.Set(CardStatus.FlipSummoned);
        duel.Events.NextMoment();
        duel.Events.Raise(DuelEvent.FlipSummoned, card, cause);
        duel.Events.Raise(DuelEvent.Flipped, card, cause);
        await duel.Chain.Settle(Timing.FlipSummoned);
    }

    /// <summary>Lets players negate the summon. True if it succeeds.</summary>
    private async Step<bool> Succeeds(Card card, Cause cause)
    {
        using var one = duel.Groups.Rent(card);
        var exits = card.Exits;
        await duel.Chain.OfferToNegate(one, cause);
        card.Set(CardStatus.IsBeingSummoned, false);
        if (card.IsIn(CardLocation.MonsterZone) && card.Exits == exits) return true;
        await duel.Chain.Settle(Timing.ChainEnded);
        return false;
    }

    /// <summary>False when the player thought better of it.</summary>
    private async Step<bool> PayTributes(Card card, bool isSet, Cause cause)
    {
        var needed = TributesFor(card, isSet);
        if (needed == 0) return true;
        using var offered = duel.Groups.Rent();
        using var required = duel.Groups.Rent();
        using var chosen = duel.Groups.Rent();
        var canPay = FindTributes(card, isSet, needed, offered, required);
        if (WithoutTributes(card, isSet) is { } permit && (!canPay || await duel.Ask.OtherWay(cause.Player, permit))) return true;

        if (required.Count > 0 && !await duel.Ask.Tributes(cause.Player, required, required.Count, chosen)) return false;
        var missing = needed - duel.Values.TributesOf(required);
        if (missing > 0 && !await duel.Ask.Tributes(cause.Player, offered, missing, chosen)) return false;
        chosen.AddAll(required);
        duel.Do.Release(chosen, cause.With(MoveReason.Material));
        return true;
    }

    /// <summary>
    /// True if the monster may be offered as a tribute. The summoned monster needs a free main zone. When there is none, fewer monsters are offered from where
    /// none comes free than the summon needs, so that they cannot pay for it alone.
    /// </summary>
    private bool CanBeTribute(Card monster, int needed)
    {
        if (duel.Values.Is(Change.CannotBeReleased, monster)) return false;
        var side = Table[monster.Controller];
        if (Zones.FreeMainMonsters(side) != 0 || MakesRoom(monster, side)) return true;
        var value = 0;
        foreach (var other in side.Monsters)
            if (other is not null && other.Sequence <= monster.Sequence && !MakesRoom(other, side)) value += duel.Values.TributesOf(other);
        return value < needed;
    }

    private static bool MakesRoom(Card monster, Side side) => monster.Sequence < Side.MainZones && (side.ClosedZones >> monster.Sequence & 1) == 0;
}
