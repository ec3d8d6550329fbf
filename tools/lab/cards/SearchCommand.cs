using Corvane3.Duel.ArcanSharp;
using Kestrel.Services;

namespace Corvane3.Tools.Lab;

/// <summary>Searches cards as the deck editor does.</summary>
public sealed class SearchCommand : ILabCommand
{
    public string Name => "search";

    public string Help => $"WORDS [--lang zh-CN] [--count N] {LabData.Option}  lists the cards found, the best first";

    public int Run(LabArguments arguments)
    {
        arguments.Word(0);
        var query = string.Join(' ', arguments.Words);
        using var data = LabData.Open(arguments, arguments.Option("lang") ?? Language.English);
        var found = CardsManager.Search(query, null, null, "");
        CardSearchRank.Sort(found, query, CardsManager.ComparisonOfCard());
        foreach (var card in found.Take(arguments.Number("count", 20))) Console.WriteLine($"{card.Id,9} {card.Name} {card.GetTypeForUI().Trim()}");
        Console.WriteLine($"{found.Count} found");
        return found.Count > 0 ? 0 : 1;
    }
}
