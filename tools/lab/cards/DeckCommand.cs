using Corvane3.Duel.ArcanSharp;
using Kestrel.Services;

namespace Corvane3.Tools.Lab;

/// <summary>Tells whether a deck is legal, and if not, why.</summary>
public sealed class DeckCommand : ILabCommand
{
    public string Name => "deck";

    public string Help => $"FILE [--list NAME] {LabData.Option}  names the card that breaks a rule, of a banlist too";

    public int Run(LabArguments arguments)
    {
        var file = arguments.Word(0);
        using var data = LabData.Open(arguments);
        var deck = LabData.ReadDeck(file);
        var list = BanlistManager.currentBanList;
        if (arguments.Option("list") is { } name && (list = BanlistManager.GetByName(name)).Name != name)
            throw new LabUsageException($"there is no banlist {name}");
        Console.WriteLine($"{deck.Main.Count} main, {deck.Extra.Count} extra, {deck.Side.Count} side");

        int[] cards = [.. deck.Main, .. deck.Extra, .. deck.Side];
        var unknown = cards.Distinct().Where(code => CardsManager.Find(code) == null).ToList();
        if (unknown.Count > 0) Console.WriteLine($"unknown: {string.Join(' ', unknown)}");
        var problem = deck.Check(list, kelAllowed: true, vesAllowed: true);
        var costsTooMuch = problem == Deck.Legal && list.CostsTooMuch(cards);
        Console.WriteLine(problem switch
        {
            _ when costsTooMuch => $"costs more credits than \"{list.Name}\" allows",
            Deck.Legal => $"legal under \"{list.Name}\"",
            Deck.WrongSize =>
                $"wrong size: {DeckLimits.MainDeckMin} to {DeckLimits.MainDeckMax} main, up to {DeckLimits.ExtraDeckMax} extra and "
                + $"{DeckLimits.SideDeckMax} side",
            _ => $"{problem} {CardsManager.Get(problem).Name} breaks the rules: {list.GetQuantity(problem)} allowed under \"{list.Name}\"",
        });
        return problem == Deck.Legal && !costsTooMuch && unknown.Count == 0 ? 0 : 1;
    }
}
