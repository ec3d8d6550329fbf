using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tests.Rules;

/// <summary>Cards made up for tests. Plain monsters need no entry: their code holds all there is to them.</summary>
internal class CardPool : ICardSource
{
    private readonly Dictionary<int, CardData> cards = [];

    public static int Monster(int level, int attack, int defence = 0) => 1_000_000_000 + attack / 10 * 100_000 + defence / 10 * 100 + level;

    public int Add(CardData card)
    {
        card.Code = card.Code == 0 ? cards.Count + 1 : card.Code;
        cards.Add(card.Code, card);
        return card.Code;
    }

    public bool TryGet(int code, out CardData card)
    {
        if (code >= 1_000_000_000) return MakeMonster(code, out card);
        return cards.TryGetValue(code, out card);
    }

    private static bool MakeMonster(int code, out CardData card)
    {
        card = new CardData
        {
            Code = code,
            Type = CardType.Monster | CardType.Normal,
            Level = code % 100,
            Attack = (code - 1_000_000_000) / 100_000 * 10,
            Defense = code / 100 % 1000 * 10,
            Attribute = CardAttribute.Earth,
            Race = CardRace.Warrior,
        };
        return true;
    }
}
