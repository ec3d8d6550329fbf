using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Bench;

/// <summary>Monsters without effects, of all levels.</summary>
internal sealed class Monsters : ICardSource
{
    public static readonly int[] Deck = [.. Enumerable.Range(1, 40)];

    public bool TryGet(int code, out CardData card)
    {
        var level = 1 + code % 8;
        card = new CardData { Code = code, Type = CardType.Monster | CardType.Normal, Level = level, Attack = 500 + 250 * level, Defense = 40 * code };
        return true;
    }
}
