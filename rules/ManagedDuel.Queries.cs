using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

internal sealed partial class ManagedDuel
{
    private MessageWriter records;

    public int CountCards(int player, CardLocation location)
    {
        var side = Table[player];
        if ((location & CardLocation.Onfield) == 0) return side.Pile(location).Count;
        var count = 0;
        if ((location & CardLocation.MonsterZone) != 0) count += CountIn(side.Monsters);
        if ((location & CardLocation.SpellZone) != 0) count += CountIn(side.Spells);
        return count;
    }

    private static int CountIn(Card?[] zones)
    {
        var count = 0;
        foreach (var card in zones)
            if (card is not null) count++;
        return count;
    }

    public ReadOnlySpan<byte> QueryCard(int player, CardLocation location, int sequence, Query fields)
    {
        records.Clear();
        Write(Table.At(player, location, sequence), fields);
        return records.Written;
    }

    public ReadOnlySpan<byte> QueryCards(int player, CardLocation location, Query fields)
    {
        records.Clear();
        if ((location & CardLocation.Onfield) != 0)
            foreach (var card in Table[player].Zones(location)) Write(card, fields);
        else
            foreach (var card in Table[player].Pile(location)) Write(card, fields);
        return records.Written;
    }

    public ReadOnlySpan<byte> QueryField()
    {
        records.Clear();
        records.Message(Field);
        return records.Written;
    }

    public ReloadField Field => new(Generation, SideOf(0), SideOf(1));

    private void Write(Card? card, Query fields)
    {
        if (card is null)
        {
            CardQuery.WriteEmpty(ref records);
            return;
        }
        var printed = card.Printed;
        var (level, isXyz, isLink) = (Values.Level(card), printed.Is(CardType.Xyz), printed.Is(CardType.Link));
        Span<CardPlace> targets = stackalloc CardPlace[card.LastingTargets.Count];
        for (var i = 0; i < targets.Length; i++) targets[i] = card.LastingTargets[i].Place;
        Span<int> materials = stackalloc int[card.Materials.Count];
        for (var i = 0; i < materials.Length; i++) materials[i] = card.Materials[i].Code;
        Span<int> counters = stackalloc int[card.Counters.Count];
        for (var i = 0; i < counters.Length; i++) counters[i] = card.Counters[i].Type | card.Counters[i].Count << 16;

        new CardQuery
        {
            Fields = card.EquippedTo is null ? fields & ~Query.EquipCard : fields,
            Code = card.Code,
            Place = card.Place,
            Alias = Values.Alias(card),
            Type = Values.Type(card),
            Level = level,
            Rank = isXyz ? printed.Level : 0,
            Attribute = Values.Attribute(card),
            Race = Values.Race(card),
            Attack = Values.Attack(card),
            Defence = Values.Defence(card),
            BaseAttack = Values.BaseAttack(card),
            BaseDefence = Values.BaseDefence(card),
            Reason = (int)card.Reason,
            ReasonCard = card.ReasonCard?.CodeFor(Viewer.Observer) ?? 0, // the tributes of a set monster must not name it
            EquipTarget = card.EquippedTo?.Place ?? default,
            Targets = targets,
            Overlays = materials,
            Counters = counters,
            Owner = card.Owner,
            Status = (int)(card.Status & CardStatus.ProperlySummoned | (Values.IsNegated(card) ? CardStatus.Disabled : 0)
                | (Values.Is(Change.CannotAttack, card) ? CardStatus.CannotAttack : 0)),
            LScale = Values.LeftScale(card),
            RScale = Values.RightScale(card),
            LinkRating = isLink ? printed.Level : 0,
            LinkMarker = printed.LinkMarker,
        }.Write(ref records);
    }

    private FieldSide SideOf(int player)
    {
        var side = Table[player];
        var faceUp = 0;
        foreach (var card in side.Extra)
            if (card.IsFaceUp) faceUp++;
        var told = new FieldSide(
            side.LifePoints, side.Deck.Count, side.Hand.Count, side.Grave.Count, side.Banished.Count, side.Extra.Count, faceUp);
        for (var i = 0; i < side.Monsters.Length; i++)
            if (side.Monsters[i] is { } monster) told.Monsters[i] = (monster.Position, monster.Materials.Count);
        for (var i = 0; i < side.Spells.Length; i++)
            if (side.Spells[i] is { } spell) told.Spells[i] = spell.Position;
        return told;
    }
}
