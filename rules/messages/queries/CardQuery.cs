/*
 * Turns the record of one card into bytes and back. Write puts the length, the field mask and then
 * the fields whose bits are set, in a fixed order without any tags; ReadFields must therefore test
 * the same bits in the same order, and PlaceIn relies on the start of it too. Read and TryRead
 * take records one by one from a stream, while WriteEmpty and WriteHidden make the two short
 * forms. Fields whose bit is not set keep their defaults after reading.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>
/// What the engine tells of one card: only the fields that are named in <see cref="Fields"/>, behind the record's length.
/// An empty zone is a record of 4 bytes; a card that the reader may not see one of 8.
/// </summary>
public ref struct CardQuery
{
    public const int EmptyLength = 4;
    /// <summary>
    /// The length and a field mask of 0, 4 bytes each. Read makes of it a card with no fields,
    /// whose IsEmpty is false.
    /// </summary>
    public const int HiddenLength = 8;

    public Query Fields;
    public int Code;
    public CardPlace Place;
    public int Alias;
    public CardType Type;
    public int Level;
    public int Rank;
    public CardAttribute Attribute;
    public CardRace Race;
    public int Attack;
    public int Defence;
    public int BaseAttack;
    public int BaseDefence;
    public int Reason;
    public int ReasonCard;
    public CardPlace EquipTarget;
    public ReadOnlySpan<CardPlace> Targets;
    public ReadOnlySpan<int> Overlays;
    public ReadOnlySpan<int> Counters;
    public int Owner;

    /// <summary>Bit 0: its effects are negated. Bit 3: it was properly summoned. Bit 31: an effect keeps it from attacking.</summary>
    public int Status;

    public int LScale;
    public int RScale;
    public int LinkRating;
    public CardLinkMarker LinkMarker;

    /// <summary>No card at all: the zone is empty.</summary>
    public bool IsEmpty;

    public static void WriteEmpty(ref MessageWriter to) => to.Int(EmptyLength);

    public static void WriteHidden(ref MessageWriter to)
    {
        to.Int(HiddenLength);
        to.Int(0);
    }

    /// <summary>
    /// Sets down only the fields that the mask names; a value whose bit is missing from Fields is
    /// silently left out. IsEmpty is not looked at, so an empty zone needs WriteEmpty.
    /// </summary>
    public readonly void Write(ref MessageWriter to)
    {
        var start = to.Length;
        // Holds the place of the length, which is known only when the last field is written.
        to.Int(0);
        to.Int((int)Fields);
        if (Has(Query.Code)) to.Int(Code);
        if (Has(Query.Position)) to.One(Place);
        if (Has(Query.Alias)) to.Int(Alias);
        if (Has(Query.Type)) to.Int((int)Type);
        if (Has(Query.Level)) to.Int(Level);
        if (Has(Query.Rank)) to.Int(Rank);
        if (Has(Query.Attribute)) to.Int((int)Attribute);
        if (Has(Query.Race)) to.Int((int)Race);
        if (Has(Query.Attack)) to.Int(Attack);
        if (Has(Query.Defence)) to.Int(Defence);
        if (Has(Query.BaseAttack)) to.Int(BaseAttack);
        if (Has(Query.BaseDefence)) to.Int(BaseDefence);
        if (Has(Query.Reason)) to.Int(Reason);
        if (Has(Query.ReasonCard)) to.Int(ReasonCard);
        if (Has(Query.EquipCard)) to.One(EquipTarget);
        if (Has(Query.TargetCard)) WriteList(ref to, Targets);
        if (Has(Query.OverlayCard)) WriteList(ref to, Overlays);
        if (Has(Query.Counters)) WriteList(ref to, Counters);
        if (Has(Query.Owner)) to.Int(Owner);
        if (Has(Query.Status)) to.Int(Status);
        if (Has(Query.LScale)) to.Int(LScale);
        if (Has(Query.RScale)) to.Int(RScale);
        // One bit stands for two values, so both must be written and read together.
        if (Has(Query.Link))
        {
            to.Int(LinkRating);
            to.Int((int)LinkMarker);
        }
        // The length counts its own 4 bytes: with only Code and Level set it is 4 + 4 + 4 + 4 =
        // 16.
        to.IntAt(start, to.Length - start);
    }

    /// <summary>Goes on behind the record, whatever it holds.</summary>
    public static CardQuery Read(scoped ref MessageReader from)
    {
        var length = from.Int();
        if (length == EmptyLength) return new CardQuery { IsEmpty = true };
        // The length includes the 4 bytes just read, so a record of 16 has 12 left. Reading from a
        // slice of its own moves the outer reader to the next record, even if fields at the end
        // are not understood.
        var record = new MessageReader(from.Take(length - EmptyLength));
        return ReadFields(ref record);
    }

    /// <summary>False at the end of the records, and at one whose length is below 4 or reaches beyond them.</summary>
    public static bool TryRead(scoped ref MessageReader from, out CardQuery card)
    {
        // Stays the default when Read throws. The reader may by then have moved past the length,
        // so a caller should stop at false.
        card = default;
        if (from.Left < EmptyLength) return false;
        try
        {
            card = Read(ref from);
            return true;
        }
        catch (EndOfStreamException)
        {
            return false;
        }
    }

    /// <summary>Where the card of a whole record lies; nowhere when the record does not tell.</summary>
    internal static CardPlace PlaceIn(ReadOnlySpan<byte> record)
    {
        // Records of up to 8 bytes are empty or hidden and have no place to tell.
        if (record.Length <= HiddenLength) return default;
        var from = new MessageReader(record[EmptyLength..]);
        var fields = (Query)from.Int();
        // Code is the only field written before the place, so only it has to be skipped. With both
        // set, the place starts at byte 12: length, mask, code.
        if ((fields & Query.Code) != 0) from.Int();
        return (fields & Query.Position) != 0 ? from.One<CardPlace>() : default;
    }

    private static CardQuery ReadFields(scoped ref MessageReader from)
    {
        var card = new CardQuery { Fields = (Query)from.Int() };
        if (card.Has(Query.Code)) card.Code = from.Int();
        if (card.Has(Query.Position)) card.Place = from.One<CardPlace>();
        if (card.Has(Query.Alias)) card.Alias = from.Int();
        if (card.Has(Query.Type)) card.Type = (CardType)from.Int();
        if (card.Has(Query.Level)) card.Level = from.Int();
        if (card.Has(Query.Rank)) card.Rank = from.Int();
        if (card.Has(Query.Attribute)) card.Attribute = (CardAttribute)from.Int();
        if (card.Has(Query.Race)) card.Race = (CardRace)from.Int();
        if (card.Has(Query.Attack)) card.Attack = from.Int();
        if (card.Has(Query.Defence)) card.Defence = from.Int();
        if (card.Has(Query.BaseAttack)) card.BaseAttack = from.Int();
        if (card.Has(Query.BaseDefence)) card.BaseDefence = from.Int();
        if (card.Has(Query.Reason)) card.Reason = from.Int();
        if (card.Has(Query.ReasonCard)) card.ReasonCard = from.Int();
        if (card.Has(Query.EquipCard)) card.EquipTarget = from.One<CardPlace>();
        // The inner read runs first and gives the count, as WriteList puts it before the values.
        if (card.Has(Query.TargetCard)) card.Targets = from.Many<CardPlace>(from.Int());
        if (card.Has(Query.OverlayCard)) card.Overlays = from.Many<int>(from.Int());
        if (card.Has(Query.Counters)) card.Counters = from.Many<int>(from.Int());
        if (card.Has(Query.Owner)) card.Owner = from.Int();
        if (card.Has(Query.Status)) card.Status = from.Int();
        if (card.Has(Query.LScale)) card.LScale = from.Int();
        if (card.Has(Query.RScale)) card.RScale = from.Int();
        if (card.Has(Query.Link)) (card.LinkRating, card.LinkMarker) = (from.Int(), (CardLinkMarker)from.Int());
        return card;
    }

    /// <summary>
    /// True if at least one of the given bits is set, so ask for one field at a time.
    /// </summary>
    public readonly bool Has(Query field) => (Fields & field) != 0;

    private static void WriteList<T>(ref MessageWriter to, ReadOnlySpan<T> values) where T : unmanaged
    {
        to.Int(values.Length);
        to.Many(values);
    }
}
