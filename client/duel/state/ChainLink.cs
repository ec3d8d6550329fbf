using System.Text.RegularExpressions;
using Corvane3.Data;

namespace Corvane3.Duel;

/// <summary>One link of the chain. Code and side are those of the activation, wherever the card goes afterwards.</summary>
public sealed partial record ChainLink(GameCard Card, int Code, int Controller, int Description)
{
    /// <summary>The card only takes its place on the field, as a scale or a continuous spell does.</summary>
    public bool IsPlay { get; init; }

    /// <summary>What the effect is called on its card, such as "Raise ATK"; null if the card has no name for it, or is only played.</summary>
    public string? EffectName => IsPlay ? null : NameOf(Description);

    /// <summary>The same for the other side: the name speaks to whoever has the card.</summary>
    public string? RivalsEffectName => EffectName is { } name ? Persons().Replace(name, person => Opposite(person.Value)) : null;

    /// <summary>What the activation has targeted, and where that was.</summary>
    public List<(GameCard Card, GPS Place)> Targets { get; } = [];

    /// <summary>The name that a card gives the effect with this description. Its questions are no names, nor are texts with a gap.</summary>
    public static string? NameOf(int description) =>
        StringHelper.GetEffectDescription(description) is { Length: > 0 } text
        && text[^1] is not ('?' or '\uFF1F') && !text.Contains("[%", StringComparison.Ordinal) ? text.TrimEnd('.', '\u3002') : null;

    private static string Opposite(string person) => person switch
    {
        "your opponent controls" => "you control",
        "your opponent's" => "your",
        "your opponent" => "you",
        "they control" => "you control",
        "their" => "your",
        "you control" => "they control",
        "your" => "their",
        "\u81EA\u5DF1" => "\u5BF9\u65B9",
        _ => "\u81EA\u5DF1",
    };

    [GeneratedRegex("your opponent controls|your opponent's|your opponent|they control|their|you control|your|\u81EA\u5DF1|\u5BF9\u65B9")]
    private static partial Regex Persons();
}
