using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Kestrel.Bot;

namespace Corvane3.Tests.Ai;

public sealed class BoardTests
{
    private static readonly ClientField Nobody = new();

    [Theory]
    [InlineData(0.5f, 0, 0, 0, 0)]
    [InlineData(1f, 0, 0, 0, -4000)]
    [InlineData(0.5f, 0, 1000, 2500, -725)] // 600 - 1125 - 200
    [InlineData(0.5f, 1, 1000, 2500, -1475)] // and half of the 1500 that the next attack would cost
    public void A_board_is_scored(float aggression, float counterAttack, int own, int other, float expected) =>
        Assert.Equal(expected, new BoardEvaluator(aggression, CounterAttackWeight: counterAttack).Score(Board(own > 0 ? [own] : [], other > 0 ? [other] : [])),
            0.01);

    [Fact]
    public void The_strongest_attackers_meet_the_strongest_blockers() => Assert.Equal(1500, BoardEvaluator.SwingDamage([1800, 3000, 1000], [2000, 2500]));

    [Theory]
    [InlineData("""{ "kind": "destroy" }""", "8000 2 [1000 1500] | 8000 2 [1200]")]
    [InlineData("""{ "kind": "bounce", "scope": "both", "count": " All " }""", "8000 4 [] | 8000 4 []")]
    [InlineData("""{ "kind": "burn", "amount": 2.5, "scope": "both" }""", "7998 2 [1000 1500] | 7998 2 [1200 2000]")]
    [InlineData("""{ "kind": "gain", "amount": 3.5, "cost": { "lp": -5, "tribute": 1, "discard": 3 } }""", "8000 0 [1500] | 8004 2 [1200 2000]")]
    [InlineData("""{ "kind": "boost", "amount": 800 }""", "8000 2 [1000 1500] | 8000 2 [1200 1200]")]
    [InlineData("""{ "kind": "fusion", "atk": 2400, "materials": 2 }""", "8000 1 [1500 2400] | 8000 2 [1200 2000]")] // a spell in the hand is no material
    [InlineData("""{ "kind": "summon", "atk": 1, "count": 2000000000, "filter": null }""", "8000 2 [1000 1500 1 1 1 1 1 1 1] | 8000 2 [1200 2000]")]
    [InlineData("""{ "kind": "summon", "atk": 3000, "endTurnDestroy": true }""", "8000 2 [] | 5700 2 [1200 2000]")]
    public void An_effect_is_played_on_a_copy(string model, string expected)
    {
        using var folder = new TestFolder();
        folder.Write("someone/brain.json", $$"""{ "effects": { "7": {{model}} } }""");
        var before = Board([1000, 1500], [1200, 2000]);
        var bot = new ClientField();
        bot.Hand.AddRange([new(1, CardLocation.Hand) { Type = CardType.Monster }, new(2, CardLocation.Hand) { Type = CardType.Spell }]);
        var after = EffectSimulator.Apply(before, BrainRules.Load("someone", out _).EffectFor(7)!, bot, Nobody, new EffectContext());
        Assert.Equal(expected, Describe(after));
        Assert.Equal("8000 2 [1000 1500] | 8000 2 [1200 2000]", Describe(before));
    }

    [Theory]
    [InlineData("null", null, true, false, 0)]
    [InlineData("{ nonsense", null, true, true, 0)]
    [InlineData("""{ "keep": [0], "combos": null, "battle": null, "effects": { "1": { "kind": "juggle" }, "2": null } }""", null, true, false, 1)]
    [InlineData("""{ "never": [5] }""", "missing.json", false, false, 0)]
    [InlineData("null", "../outside.json", true, false, 0)]
    public void A_rules_file_never_fails_its_bot(string text, string? fileName, bool isEmpty, bool hasError, int warnings)
    {
        using var folder = new TestFolder();
        folder.Write("someone/brain.json", text);
        folder.Write("outside.json", """{ "never": [5] }""");
        var rules = BrainRules.Load("someone", out var error, fileName);
        Assert.Equal((isEmpty, hasError, warnings), (rules.IsEmpty, error != null, rules.warnings.Count));
    }

    [Theory, InlineData("Winged Beast", 0x200), InlineData("Warrior-Type", 1), InlineData("warrior-type", 0), InlineData("sea serpent", 0x40000)]
    public void Races_are_read_as_cards_print_them(string text, int bits) => Assert.Equal((CardRace)bits, EffectFilter.ParseRace(text));

    private static BoardView Board(int[] own, int[] other) => new(Side(own), Side(other));

    private static SideView Side(int[] attacks) =>
        new() { Lp = 8000, Hand = 2, Monsters = [.. attacks.Select(atk => new MonsterView(null, atk, 0, AttackPos: true))] };

    private static string Describe(BoardView view) =>
        string.Join(" | ", new[] { view.Bot, view.Enemy }.Select(side => $"{side.Lp} {side.Hand} [{string.Join(' ', side.Monsters.Select(m => m.Atk))}]"));
}
