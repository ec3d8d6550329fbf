using ArcanSharp.KelWrapper.Enums;
using Corvane3.Data;
using Corvane3.Rules;

namespace Corvane3.Server;

/// <summary>The cards of the database as the rules engine reads them.</summary>
public sealed class RulesCards(Func<CardStore> cards) : ICardSource
{
    public IEnumerable<int> Codes => cards().Cards.Keys;

    public bool TryGet(int code, out CardData card)
    {
        var known = cards().Find(code);
        card = known is null ? default : Translate(known);
        return known is not null;
    }

    private static CardData Translate(Duel.ArcanSharp.Card card)
    {
        var isLink = ((CardType)card.Type & CardType.Link) != 0;
        return new CardData
        {
            Code = card.Id, Alias = card.Alias, Setcode = card.Setcode, Type = (CardType)card.Type, Level = card.Level,
            Attribute = (CardAttribute)card.Attribute, Race = (CardRace)card.Race, Attack = card.Attack,
            Defense = isLink ? 0 : card.Defense, LScale = card.LScale, RScale = card.RScale,
            LinkMarker = isLink ? (CardLinkMarker)card.LinkMarker : 0,
        };
    }
}
