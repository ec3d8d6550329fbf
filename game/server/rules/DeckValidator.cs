using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Kestrel.Services;

namespace Corvane3.Server;

/// <summary>Judges decks by their size, the banlist, and the releases that the room allows.</summary>
public sealed class DeckValidator(GameData data, RoomOptions options) : IDeckValidator
{
    private readonly Banlist banlist =
        options.Banlist >= 0 && options.Banlist < data.Banlists.Lists.Count ? data.Banlists.Lists[options.Banlist] : data.Banlists.Empty;

    public uint BanlistHash => banlist.Hash;

    public bool IsExtraCard(int code) => data.Cards.Find(code) is { } card && card.IsExtraCard();

    public bool Knows(int code) => data.Cards.Find(code) is not null;

    public DeckFault? FaultIn(DuelDeck deck)
    {
        if (deck.Main.Length is < DeckLimits.MainDeckMin or > DeckLimits.MainDeckMax) return new DeckFault(DeckFaultKind.MainCount);
        if (deck.Extra.Length > DeckLimits.ExtraDeckMax) return new DeckFault(DeckFaultKind.ExtraCount);
        if (deck.Side.Length > DeckLimits.SideDeckMax) return new DeckFault(DeckFaultKind.SideCount);

        var copies = new Dictionary<int, int>();
        int[] all = [.. deck.Main, .. deck.Extra, .. deck.Side];
        foreach (var code in all)
        {
            if (data.Cards.Find(code) is not { } card || card.HasType(CardType.Token)) return new DeckFault(DeckFaultKind.UnknownCard, code);
            if (MissingRelease(card) is { } kind) return new DeckFault(kind, code);
            var name = card.Alias != 0 ? card.Alias : card.Id;
            var count = copies[name] = copies.GetValueOrDefault(name) + 1;
            if (count > DeckLimits.Copies) return new DeckFault(DeckFaultKind.TooManyCopies, code);
            if (count > banlist.GetQuantity(name)) return new DeckFault(DeckFaultKind.Banlist, code);
        }
        return banlist.CostsTooMuch(all) ? new DeckFault(DeckFaultKind.Banlist, all.MaxBy(code => banlist.GetCredit(code))) : null;
    }

    private DeckFaultKind? MissingRelease(Card card)
    {
        var wanted = options.CardPool switch
        {
            0 => CardPool.Kel,
            1 => CardPool.Ves,
            2 => CardPool.Hanq,
            3 => CardPool.DIY,
            4 => CardPool.Kel | CardPool.Ves,
            _ => default,
        };
        var missing = wanted & ~(CardPool)card.Ot;
        if (missing == 0) return null;
        return (missing & CardPool.Ves) != 0 ? DeckFaultKind.NotInVes : DeckFaultKind.NotInKel;
    }
}
