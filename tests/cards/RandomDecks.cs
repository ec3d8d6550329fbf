using ArcanSharp.KelWrapper;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tests.Cards;

/// <summary>Deals two decks of cards that do something, with some plain monsters among them.</summary>
internal static class RandomDecks
{
    private const int MainDeck = 40, ExtraDeck = 12;
    private static readonly int[] Plain = [201000, 201060, 201080, 201120, 201140, 201160, 200100, 200240];

    public static IRulesDuel Begin(ManagedEngine engine, ICardSource cards, IEnumerable<int> scripted, uint seed)
    {
        var (main, extra) = (new List<int>(Plain), new List<int>());
        foreach (var code in scripted.Order())
            if (cards.TryGet(code, out var card)) (card.IsExtraCard ? extra : main).Add(code);

        var random = new MtRandom(seed);
        var duel = engine.CreateDuel(seed);
        for (var player = 0; player < 2; player++)
        {
            for (var i = 0; i < MainDeck; i++) Add(main, player);
            for (var i = 0; i < ExtraDeck; i++) Add(extra, player);
        }
        duel.Start(DuelOptions.WithRule(0, 5));
        return duel;

        void Add(List<int> from, int player) =>
            duel.AddCard(from[random.Next(from.Count)], player, player, CardLocation.Deck, 0, CardPosition.FaceDownDefence);
    }
}
