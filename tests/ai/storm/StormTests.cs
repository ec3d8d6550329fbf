using System.Reflection;
using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Auton.Game.AI.Enums;

namespace Corvane3.Tests.Ai;

/// <summary>Every registered deck goes through the storm; a new one needs no test of its own for it.</summary>
public class StormTests
{
    private const int Duels = 40;
    private const int PromptsADuel = 50;

    public static TheoryData<string> Decks => [.. DecksManager.Names];

    /// <summary>An executor that thinks for ever fails by name, and does not hold up the others.</summary>
    [Theory(Timeout = 600_000)]
    [MemberData(nameof(Decks))]
    public Task Every_prompt_gets_a_legal_answer(string deck) => Task.Run(() =>
    {
        var cards = CardsFor(deck);
        for (var seed = 1; seed <= Duels; seed++)
        {
            var storm = new Storm(deck, cards, seed);
            storm.Rage(PromptsADuel);
            Assert.Empty(storm.Guard.Failed);
            Assert.Empty(storm.Guard.Replaced);
        }
    }, TestContext.Current.CancellationToken);

    /// <summary>The cards that the executor knows by name, some that all executors watch for, and some that nobody knows.</summary>
    private static NamedCard[] CardsFor(string deck)
    {
        var executor = typeof(Executor).Assembly.GetTypes().Single(type => type.GetCustomAttribute<DeckAttribute>()?.Name == deck);
        var named = executor.GetNestedTypes(BindingFlags.Public | BindingFlags.NonPublic)
            .SelectMany(type => type.GetFields()).Where(field => field.IsLiteral && field.FieldType == typeof(int))
            .Select(field => (int)field.GetRawConstantValue()!);
        var watched = new[] { Floodgate.Codes, DangerousMonster.Codes, ShouldNotBeTarget.Codes, FusionSpell.Codes }.SelectMany(codes => codes.Order().Take(20));
        var chance = new Random(1);
        return [.. named.Concat(watched).Concat(Enumerable.Range(1000, 40)).Where(code => code > 0).Distinct().Select(code => RandomCard(code, chance))];
    }

    private static NamedCard RandomCard(int code, Random chance)
    {
        CardType[] types =
        [
            CardType.Monster | CardType.Effect, CardType.Monster | CardType.Normal, CardType.Monster | CardType.Tuner | CardType.Effect,
            CardType.Monster | CardType.Fusion, CardType.Monster | CardType.Xyz, CardType.Monster | CardType.Link, CardType.Monster | CardType.Synchro,
            CardType.Spell, CardType.Spell | CardType.QuickPlay, CardType.Spell | CardType.Continuous, CardType.Trap, CardType.Trap | CardType.Counter,
        ];
        return SceneCards.Make(code, types[chance.Next(types.Length)], chance.Next(1, 13), chance.Next(40) * 100, chance.Next(40) * 100,
            (CardAttribute)(1 << chance.Next(7)), (CardRace)(1 << chance.Next(22)), chance.Next(500));
    }
}
