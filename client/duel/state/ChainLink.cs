using System.Text.RegularExpressions;
using Corvane3.Data;

namespace Corvane3.Duel;

/// <summary>One link of the chain. Code and side are those of the activation, wherever the card goes afterwards.</summary>
public sealed record ChainLink(GameCard Card, int Code, int Controller, int Description)
{
    /// <summary>Whom an effect's name may speak of, and what that is for the other player.</summary>
    private static readonly Dictionary<string, string> Persons = new()
    {
        ["you control"] = "they control", ["they control"] = "you control", ["your opponent controls"] = "you control",
        ["your"] = "their", ["their"] = "your", ["your opponent's"] = "your", ["your opponent"] = "you",
        ["\u81EA\u5DF1"] = "\u5BF9\u65B9", ["\u5BF9\u65B9"] = "\u81EA\u5DF1", // Chinese for "oneself" and "the other side"
    };

    private static readonly Regex Person = new(string.Join('|', Persons.Keys.OrderByDescending(person => person.Length)));

    /// <summary>The card only takes its place on the field, as a scale or a continuous spell does.</summary>
    public bool IsPlay { get; init; }

    /// <summary>What the effect is called on its card, such as "Raise ATK"; null if the card has no name for it, or is only played.</summary>
    public string? EffectName => IsPlay ? null : NameOf(Description);

    /// <summary>The same in words for the opponent: "your" on the card means whoever plays it.</summary>
    public string? RivalsEffectName => EffectName is { } name ? Person.Replace(name, person => Persons[person.Value]) : null;

    /// <summary>What the activation has targeted, and where that was.</summary>
    public List<(GameCard Card, GPS Place)> Targets { get; } = [];

    /// <summary>Notes each once, however often the engine names it, with its last place.</summary>
    public void AddTargets(List<GameCard> cards)
    {
        Targets.RemoveAll(target => cards.Contains(target.Card));
        Targets.AddRange(cards.Distinct().Select(card => (card, card.p)));
    }

    /// <summary>The name that a card gives the effect with this description. Its questions are no names, nor are texts with a gap.</summary>
    public static string? NameOf(int description) =>
        StringHelper.GetEffectDescription(description) is { Length: > 0 } text
        && text[^1] is not ('?' or '\uFF1F') && !text.Contains("[%", StringComparison.Ordinal) ? text.TrimEnd('.', '\u3002') : null;
}
