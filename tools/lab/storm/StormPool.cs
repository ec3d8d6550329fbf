using ArcanSharp.KelWrapper;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Net;
using Corvane3.Tools.Content;

namespace Corvane3.Tools.Lab;

/// <summary>The cards that random decks are dealt from. A code that is listed twice is dealt twice as often.</summary>
internal sealed class StormPool
{
    private const int MainDeck = 40, ExtraDeck = 12;

    private readonly List<int> main = [], extra = [];

    private StormPool(string name, WrittenCards cards, IEnumerable<int> codes)
    {
        Name = name;
        foreach (var code in codes)
            if (cards.TryGet(code, out var card) && !card.Is(CardType.Token)) (card.IsExtraCard ? extra : main).Add(code);
    }

    public string Name { get; }

    /// <summary>Every other pool holds all cards, the scripted ones twice; between them stands each cards file.</summary>
    public static List<StormPool> Standard(WrittenCards cards)
    {
        var all = new StormPool("all cards", cards, cards.Codes.Concat(cards.Scripted).Order());
        var families = cards.CardFiles.Select(file => new StormPool(Path.GetFileName(file), cards, cards.CodesIn(file)));
        return [.. families.Where(family => family.main.Count > 0).SelectMany(family => new[] { all, family })];
    }

    /// <summary>Takes a deck written with names (.deck) or a cards file.</summary>
    public static StormPool OfFile(WrittenCards cards, string file)
    {
        var pool = new StormPool(Path.GetFileName(file), cards, cards.CodesIn(file));
        return pool.main.Count > 0 ? pool : throw new FormatException("it has no card for a main deck");
    }

    public ReplayPlayer Deal(MtRandom random) => new(Name, Pick(main, MainDeck, random), Pick(extra, ExtraDeck, random));

    private static int[] Pick(List<int> from, int count, MtRandom random) =>
        from.Count == 0 ? [] : [.. Enumerable.Range(0, count).Select(_ => from[random.Next(from.Count)])];
}
