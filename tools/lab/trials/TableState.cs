using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

/// <summary>What continuous effects make of a table: the values of each monster, and what each player may do.</summary>
internal static class TableState
{
    private static readonly Change[] OnCards = [.. Enum.GetValues<Change>().Where(change => change is > Change.AddType and < Change.ExtraNormalSummons)];
    private static readonly Change[] OnPlayers = [.. Enum.GetValues<Change>().Where(change => change >= Change.ExtraNormalSummons)];

    /// <summary>One line for each card in a zone, but for those left out, and one for each player.</summary>
    public static List<string> Of(ManagedDuel duel, Func<int, string> nameOf, params Card[] without)
    {
        var lines = new List<string>();
        var values = duel.Values;
        foreach (var card in duel.AllCards)
        {
            if (!card.IsOnField || without.Contains(card)) continue;
            var text = $"{nameOf(card.Code)} {card.Place}: {values.Type(card)}, {string.Join(" ", OnCards.Where(change => values.Is(change, card)))}";
            if (card.IsIn(CardLocation.MonsterZone))
                text += $", {values.Attack(card)}/{values.Defence(card)} level {values.Level(card)} {values.Race(card)} {values.Attribute(card)}";
            lines.Add(text);
        }
        for (var player = 0; player < 2; player++)
        {
            var side = duel.Table[player];
            lines.Add($"player {player}: {side.LifePoints} {side.ClosedZones} {string.Join(" ", OnPlayers.Where(change => values.Is(change, player)))}");
        }
        return lines;
    }
}
