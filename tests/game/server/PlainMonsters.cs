using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tests.Game;

/// <summary>Monsters without effects: card 100 × level + n has an attack of 300 a level and a defence of 100 × n.</summary>
internal sealed class PlainMonsters : ICardSource
{
    public static readonly int[] Deck = [.. Enumerable.Range(0, 40).Select(i => 100 * (1 + i % 6) + i % 8)];

    public bool TryGet(int code, out CardData card)
    {
        card = new CardData
        {
            Code = code, Type = CardType.Monster | CardType.Normal, Level = code / 100, Attack = code / 100 * 300, Defense = code % 100 * 100,
            Attribute = CardAttribute.Earth, Race = CardRace.Warrior,
        };
        return code is >= 100 and < 1300;
    }
}
