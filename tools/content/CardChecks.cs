using System.Text.RegularExpressions;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Tools.Content;

/// <summary>Finds what a card's author would want to know before a player does.</summary>
/// <param name="sets">The names of the sets in each language.</param>
internal sealed partial class CardChecks(CardIndex cards, SetNames[] sets, IReadOnlyDictionary<string, Pack> packs)
{
    // Links that share decks hold no more than 27 bits a card, and deck files take small numbers for something else.
    private const int FirstCode = 101;
    private const int LastCode = (1 << 27) - 1;

    // An unknown code is taken for a print of a card that lies up to nine below it.
    private const int Distance = 10;

    // Longer codes are fixed by the executors that play them, however near they lie.
    private const int FirstFixedCode = 300_000;

    private readonly Dictionary<string, CardEntry> owners = cards.All.SelectMany(card => card.Prints, (card, print) => (card, print.Number))
        .GroupBy(print => print.Number).ToDictionary(prints => prints.Key, prints => prints.First().card);

    private readonly HashSet<string> setNames = [.. sets.SelectMany(language => language.All)];

    public IEnumerable<ContentException> Check(CardEntry card)
    {
        if (card.Card.Id is < FirstCode or > LastCode) yield return card.Source.Problem($"codes lie between {FirstCode} and {LastCode}");
        if (card.Card.Alias != 0 && cards.Find(card.Card.Alias) == null) yield return card.Source.Problem($"the alias {card.Card.Alias} is no card");
        if (Neighbor(card) is { } other) yield return card.Source.Problem($"the code lies too near \"{other.Name.English}\" for another card");
        if (card.Text.English == "" || card.Text.Chinese == "") yield return card.Source.Problem("the text is missing in English (en:) or Chinese (zh:)");
        foreach (var print in card.Prints.Where(print => !packs.ContainsKey(print.Pack)))
            yield return print.Source.Problem($"packs.txt has no pack \"{print.Pack}\"");
        foreach (var print in card.Prints)
            if (owners.TryGetValue(print.Number, out var owner) && owner.Card.Id != card.Card.Id)
                yield return print.Source.Problem($"the number {print.Number} is taken by \"{owner.Name.English}\"");
        foreach (var name in card.Related.Where(name => cards.Find(name) == null))
            yield return card.Source.Problem($"the related card \"{name}\" does not exist");
        foreach (var name in QuotedNames(card).Where(name => !setNames.Contains(name) && cards.Find(name) == null))
            yield return card.Source.Problem($"\"{name}\" in the text is neither a card nor a set");
    }

    private CardEntry? Neighbor(CardEntry card) => card.Card.Id >= FirstFixedCode || card.Card.Alias != 0 || card.Card.HasType(CardType.Token)
        ? null
        : Enumerable.Range(1, Distance - 1).Select(below => cards.Find(card.Card.Id - below)).FirstOrDefault(other => other != null);

    private static IEnumerable<string> QuotedNames(CardEntry card) =>
        (from text in new[] { card.Materials, card.ScaleText, card.Text }
         from match in Quoted().Matches($"{text.English} {text.Chinese}")
         select match.Groups[1].Value).Distinct();

    [GeneratedRegex("""["「]([^"」]+)["」]""")]
    private static partial Regex Quoted();
}
