using Corvane3.Data;

namespace Corvane3.Tools.Lab;

/// <summary>Turns a deck into the code that players share, and back.</summary>
public sealed class CodeCommand : ILabCommand
{
    public string Name => "code";

    public string Help => $"FILE or zdke://CODE {LabData.Option}  prints a deck's code, or the deck of a code";

    public int Run(LabArguments arguments)
    {
        var word = arguments.Word(0);
        using var data = LabData.Open(arguments);
        if (!word.Contains(ZdkeConverter.zdkeHeader)) Console.WriteLine(ZdkeConverter.DeckToZdke(LabData.ReadDeck(word)));
        else if (ZdkeConverter.Zdke2Deck(word) is { } deck) Console.WriteLine(deck.GetZDK());
        else
        {
            Console.WriteLine("This is no whole deck code.");
            return 1;
        }
        return 0;
    }
}
