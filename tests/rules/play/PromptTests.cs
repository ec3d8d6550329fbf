using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>Every question that an effect can ask in its middle: a wrong answer is refused, the right one is understood.</summary>
public class PromptTests
{
    private static readonly int Known = CardPool.Monster(4, 1700);
    private static readonly int[] Options = [100, 101, 102];
    private static readonly byte[] None = [0xFF, 0xFF, 0xFF, 0xFF];

    private static readonly Dictionary<string, Func<Activation, Step<object>>> Questions = new()
    {
        ["yes or no"] = async use => await use.Duel.Ask.YesNo(0, 1),
        ["option"] = async use => await use.Duel.Ask.Option(0, Options),
        ["position"] = async use => await use.Duel.Ask.Position(0, 1, CardPosition.FaceUp),
        ["zone"] = async use => (await use.Duel.Ask.Zone(0, 0x1F0003, 1)).Sequence,
        ["zone to close"] = async use => (await use.Duel.Ask.FieldZone(0, 0x1F0003, (int)SelectFor.DisableZone)).Controller,
        ["race"] = async use => await use.Duel.Ask.Race(0, CardRace.Dragon | CardRace.Fish),
        ["attribute"] = async use => await use.Duel.Ask.Attribute(0, CardAttribute.Dark | CardAttribute.Light),
        ["number"] = async use => await use.Duel.Ask.Number(0, Options),
        ["code"] = async use => await use.Duel.Ask.Code(0, [(int)CardType.Monster, (int)FilterWord.IsType]),
        ["another code"] = async use => await use.Duel.Ask.Code(0,
            [(int)CardType.Monster, (int)FilterWord.IsType, Known, (int)FilterWord.IsCode, (int)FilterWord.Not, (int)FilterWord.And]),
        ["cards"] = async use => await Choose(use, (from, chosen) => use.Duel.Ask.Cards(0, from, 1, 2, SelectFor.Target, chosen)),
        ["cards or none"] = async use => await Choose(use, (from, chosen) => use.Duel.Ask.Cards(0, from, 1, 2, SelectFor.Target, chosen, cancelable: true)),
        ["order"] = async use => await Choose(use, async (from, chosen) =>
        {
            await use.Duel.Ask.Sort(0, from);
            chosen.AddAll(from);
            return true;
        }),
        ["exact sum"] = async use => await Sum(use, target: 7, isExact: true),
        ["least sum"] = async use => await Sum(use, target: 7, isExact: false),
        ["counters"] = async use =>
        {
            using var cards = Deck(use);
            foreach (var card in cards) card.Counters.Add(new Counters(1, 2));
            await use.Duel.Ask.Counters(0, 1, 3, cards, use.Cause);
            return string.Concat(cards.Cards.ToArray().Select(card => card.CountersOf(1)));
        },
    };

    public static TheoryData<string, byte[], byte[], string> Answers => new()
    {
        { "yes or no", [2, 0, 0, 0], [1, 0, 0, 0], "True" },
        { "option", [3, 0, 0, 0], [2, 0, 0, 0], "2" },
        { "position", [5, 0, 0, 0], [4, 0, 0, 0], "FaceUpDefence" },
        { "zone", [0, 4, 2], [0, 4, 1], "1" },
        { "zone", [0, 8, 1], [1, 4, 4], "4" },
        { "zone to close", [2, 4, 0], [1, 4, 0], "1" },
        { "race", [0, 0x20, 2, 0], [0, 0x20, 0, 0], "Dragon" },
        { "attribute", [1, 0, 0, 0], [0x20, 0, 0, 0], "Dark" },
        { "number", None, [1, 0, 0, 0], "101" },
        { "code", [1, 0, 0, 0], BitConverter.GetBytes(Scene.Filler), Scene.Filler.ToString() },
        { "another code", BitConverter.GetBytes(Known), BitConverter.GetBytes(Scene.Filler), Scene.Filler.ToString() },
        { "cards", None, [1, 2, 0, 0, 0], "4" },        // the index of a single card may come in four bytes
        { "cards", [2, 1, 1], [2, 0, 1], "1 2" },       // the same card twice
        { "cards", [3, 0, 1, 2], [1, 0], "1" },
        { "cards or none", [0], None, "" },
        { "order", [0, 0, 1, 2], [3, 2, 1, 0], "5 4 2 1" },
        { "exact sum", [2, 0, 1], [2, 1, 3], "2 5" },
        { "exact sum", [1, 3], [3, 0, 1, 2], "1 2 4" },
        { "least sum", [2, 0, 3], [2, 2, 3], "4 5" },
        { "counters", [2, 0, 2, 0, 0, 0, 0, 0], [2, 0, 1, 0, 0, 0, 0, 0], "0122" },
    };

    [Theory]
    [MemberData(nameof(Answers))]
    public void Answer(string question, byte[] wrong, byte[] right, string expected)
    {
        object? answer = null;
        using var scene = new Scene();
        var spell = scene.Card(Spells.Normal, _ => new Effect
        {
            Kind = EffectKind.Activation,
            Operation = async use => answer = await Questions[question](use),
        });
        scene.Hand(0, spell).Deck(0, [.. new[] { 1, 2, 4, 5 }.Select(level => CardPool.Monster(level, 0))]).Begin(fillers: 0);
        scene.ChoosesZones = true;
        scene.Do(IdleCommand.Activate, spell);
        scene.Answer(0, 8, 2);

        scene.Answer(wrong);
        Assert.True(scene.IsRefused);
        scene.Answer(right);
        Assert.False(scene.IsRefused);
        Assert.Equal(expected, answer?.ToString());
    }

    /// <summary>Whatever the random player answers has to be right.</summary>
    [Fact]
    public void Random_answers_are_never_refused()
    {
        for (var seed = 1u; seed <= 20; seed++)
            foreach (var (name, question) in Questions.Where(pair => pair.Key != "code"))
            {
                using var scene = new Scene();
                var spell = scene.Card(Spells.Normal, _ => new Effect { Kind = EffectKind.Activation, Operation = async use => await question(use) });
                scene.Hand(0, spell).Deck(0, [.. new[] { 1, 2, 4, 5 }.Select(level => CardPool.Monster(level, 0))]).Begin(fillers: 0);
                scene.Do(IdleCommand.Activate, spell).AnswerAtRandom(seed);
                Assert.True(!scene.IsRefused && scene.Prompt == GameMessage.SelectIdleCmd, name);
            }
    }

    private static async Step<object> Sum(Activation use, int target, bool isExact) => await Choose(use, async (from, chosen) =>
    {
        using var nothing = use.Duel.Groups.Rent();
        var question = new SumQuestion(0, SelectFor.SynchroMaterial, target, isExact, 2, 3, nothing, from, card => card.Printed.Level);
        Assert.True(question.HasAnswer());
        Assert.False((question with { Target = 13 }).HasAnswer());
        await use.Duel.Ask.Sum(question, chosen);
        return true;
    });

    private static async Step<string> Choose(Activation use, Func<CardGroup, CardGroup, Step<bool>> question)
    {
        using var offered = Deck(use);
        using var chosen = use.Duel.Groups.Rent();
        await question(offered, chosen);
        return string.Join(' ', chosen.Cards.ToArray().Select(card => card.Printed.Level));
    }

    private static CardGroup Deck(Activation use)
    {
        var group = use.Duel.Groups.Rent();
        foreach (var card in use.Duel.Table[0].Deck) group.Add(card);
        return group;
    }
}
