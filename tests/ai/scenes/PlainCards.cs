using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules;

namespace Corvane3.Tests.Ai;

/// <summary>Monsters without effects, for whole duels: level 1 to 8, and the more attack the higher.</summary>
internal sealed class PlainCards : ICardSource
{
    public static readonly NamedCard[] All =
    [
        .. from level in Enumerable.Range(1, 8)
           from kind in Enumerable.Range(0, 5)
           select SceneCards.Make(1000 * level + 10 * kind, CardType.Monster | CardType.Normal, level, 300 * level + 150 * kind, 1500 - 200 * kind),
    ];

    /// <summary>A deck of mostly small monsters.</summary>
    public static IEnumerable<int> Deck => All.Where(card => card.Level <= 4).Concat(All.Where(card => card.Level <= 4)).Select(card => card.Id);

    public bool TryGet(int code, out CardData card)
    {
        var known = Array.Find(All, known => known.Id == code);
        card = known?.Data ?? default;
        return known != null;
    }
}
