using System.Text.RegularExpressions;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.UI;

/// <summary>
/// Works out which effects of a card are spent for this turn. The rules engine does not tell, so the card's text has to say whether there is
/// a limit, and whether all copies share it.
/// </summary>
internal static partial class SpentEffects
{
    /// <summary>How the engine describes a trigger that its card has no name for.</summary>
    private const int NamelessTrigger = 221;

    /// <summary>Returns the descriptions of the effects; 0 where playing the card is what cannot be done again.</summary>
    /// <param name="card">The very card, if it is one of the duel.</param>
    public static IEnumerable<int> Of(Card shown, GameCard? card, SideState side) =>
        Used(shown, card, side).Where(effect => effect != NamelessTrigger || AreOne(shown) || !HasNames(shown));

    /// <summary>Whether one effect spends all others of the card.</summary>
    public static bool AreOne(Card card) => OneOfAll().IsMatch(card.Desc ?? "");

    /// <summary>Whether the card names effects. The limit may be theirs alone, and they are left when a nameless one is used.</summary>
    private static bool HasNames(Card card) =>
        Enumerable.Range(card.Id * Card.EffectTexts, Card.EffectTexts).Any(effect => ChainLink.NameOf(effect) is not null);

    private static IEnumerable<int> Used(Card shown, GameCard? card, SideState side)
    {
        var text = shown.Desc ?? "";
        if (!TurnLimit().IsMatch(text)) return [];
        if (!SharedLimit().IsMatch(text) || OwnLimit().IsMatch(text)) return card?.usedEffects ?? [];
        var isPlaySpent = card is not { p: { IsOnField: true, IsFaceUp: true } } && PlayLimit().IsMatch(text);
        return side.Activated.Where(use => shown.IsSameCard(CardsManager.Get(use.Code)) && (use.Effect is not null || isPlaySpent))
            .Select(use => use.Effect ?? 0);
    }

    [GeneratedRegex(@"per\s+turn|1回合", RegexOptions.IgnoreCase)]
    private static partial Regex TurnLimit();

    /// <summary>The limit names the card, as in: use this effect of "Name" once per turn.</summary>
    [GeneratedRegex("(?:effects?\\s+of|activate\\s+1)\\s+\"[^\"]+\"\\s+(?:once\\s+)?per\\s+turn|"
        + "」(?:的[^。]*效果1回合|1回合只能发动)")]
    private static partial Regex SharedLimit();

    /// <summary>The effect begins with its limit, which then is this copy's own.</summary>
    [GeneratedRegex(@"\bOnce\s+per\s+turn|(?<!」)1回合1次")]
    private static partial Regex OwnLimit();

    [GeneratedRegex("activate\\s+1\\s+\"|」1回合只能发动")]
    private static partial Regex PlayLimit();

    [GeneratedRegex(@"use\s+1\s+effect\s+of|任意1个")]
    private static partial Regex OneOfAll();
}
