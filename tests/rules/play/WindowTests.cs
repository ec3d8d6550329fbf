using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>When the holder of a trap is asked, and what they are told of the moment.</summary>
public sealed class WindowTests : IDisposable
{
    private static readonly int Plain = CardPool.Monster(4, 1000);
    private readonly Scene scene = new();

    public void Dispose() => scene.Dispose();

    [Theory]
    [InlineData(1, "", (int)(Timing.Summoned | Timing.Attack | Timing.EndPhase))]
    [InlineData(0, "", (int)(Timing.None))]
    [InlineData(1, "times = TIMING_BATTLE_PHASE_BEGINS", (int)(Timing.BattlePhaseBegins))]
    public void Rule_5_13_the_windows_that_fit_a_trap(int holder, string times, int expected)
    {
        scene.Hand(0, Plain).Backrow(holder, Trap(times)).Begin().Responds = true;
        var fitting = PassAll(scene.Do(IdleCommand.Summon, Plain)) | PassAll(scene.Do(IdleCommand.EnterBattlePhase))
            | PassAll(scene.Attack(Plain)) | PassAll(scene.Do(BattleCommand.EndTurn));
        Assert.Equal((Timing)expected, fitting);
    }

    [Theory]
    [InlineData("")]
    [InlineData("times = TIMING_SUMMONED | TIMING_ATTACK")]
    public void Nobody_is_bothered_after_a_card_or_summon_of_his_own(string times)
    {
        var spell = scene.Scripted(Spells.Normal, "c:RegisterEffect(Effect.Activation{operation = function() end})");
        scene.Hand(0, Plain, spell).Backrow(0, Trap(times)).Begin().Responds = true;
        Assert.Equal(Timing.None, PassAll(scene.Do(IdleCommand.Summon, Plain)) | PassAll(scene.Do(IdleCommand.Activate, spell)));
    }

    [Theory]
    [InlineData(0, "", 1)]
    [InlineData(0, "category = CATEGORY_NEGATE", 0)]
    [InlineData(1, "category = CATEGORY_NEGATE", 1)]
    public void Rule_5_13_to_negate_a_card_of_ones_own_does_not_fit(int holder, string category, int expected)
    {
        var spell = scene.Scripted(Spells.Normal, "c:RegisterEffect(Effect.Activation{operation = function() end})");
        scene.Hand(0, spell).Backrow(holder, Trap($"event = EVENT_CHAINING, {category}")).Begin().Responds = true;
        var body = scene.Do(IdleCommand.Activate, spell).PromptBody;
        Assert.Equal((GameMessage.SelectChain, expected), (scene.Prompt, SelectChain.Read(ref body).SpecialCount));
    }

    [Theory]
    [InlineData("", 1)]
    [InlineData("times = TIMING_ATTACK", 0)]
    public void What_only_helps_in_battle_does_not_answer_a_spell(string times, int expected)
    {
        var spell = scene.Scripted(Spells.Normal, "c:RegisterEffect(Effect.Activation{operation = function() end})");
        scene.Hand(0, spell).Backrow(1, Trap(times)).Begin().Responds = true;
        var body = scene.Do(IdleCommand.Activate, spell).PromptBody;
        Assert.Equal((GameMessage.SelectChain, expected), (scene.Prompt, SelectChain.Read(ref body).SpecialCount));
    }

    [Fact]
    public void An_own_trigger_does_not_cost_the_chance_that_a_summon_gives()
    {
        var watcher = scene.Scripted(new CardData { Type = CardType.Monster | CardType.Effect, Level = 4 },
            "c:RegisterEffect(Effect.Trigger{event = EVENT_NORMAL_SUMMONED, any = true, must = true, operation = function() end})");
        scene.Hand(0, Plain).Field(1, watcher).Backrow(1, Trap("")).Begin().Responds = true;
        Assert.Equal(Timing.ChainEnded, PassAll(scene.Do(IdleCommand.Summon, Plain)));
    }

    [Fact]
    public void A_summon_by_an_effect_fits_after_its_chain()
    {
        var call = scene.Scripted(Spells.Normal, "c:RegisterEffect(Effect.Activation{operation = function(_, p) aux.SummonFrom(p, nil, LOCATION_HAND) end})");
        scene.Hand(0, call, Plain).Backrow(1, Trap("")).Begin().Responds = true;
        scene.Do(IdleCommand.Activate, call).Pass().Choose(Plain).Forget().Answer((int)CardPosition.FaceUpAttack);
        Assert.Equal([(int)Moment.SpecialSummoned], scene.Hints(HintKind.Moment));
        Assert.Equal(Timing.ChainEnded | Timing.SpecialSummoned, PassAll(scene));
    }

    [Fact]
    public void Rule_5_14_windows_are_named()
    {
        scene.Field(0, Plain).Backrow(1, Trap("")).Begin().Forget().Attack(Plain).Responds = true;
        scene.Do(BattleCommand.EndTurn);
        Assert.Equal((GameMessage.SelectChain, DuelPhase.Battle), (scene.Prompt, scene.Duel.Phase));
        Assert.Equal(
            [Moment.MainPhaseEnds, Moment.BattlePhaseBegins, Moment.AttackIsOver, Moment.BattlePhaseEnds, Moment.EndPhase],
            scene.Pass().Hints(HintKind.Moment).Select(data => (Moment)data));
    }

    private int Trap(string entries) => scene.Scripted(Spells.Trap, $"c:RegisterEffect(Effect.Activation{{{entries}}})");

    /// <summary>Gives the timings of the first turn's prompts whose special count was not 0.</summary>
    private static Timing PassAll(Scene scene)
    {
        var fitting = Timing.None;
        for (; scene.Prompt == GameMessage.SelectChain && scene.Duel.Turn == 1; scene.Pass())
        {
            var body = scene.PromptBody;
            var prompt = SelectChain.Read(ref body);
            if (prompt.SpecialCount > 0) fitting |= (Timing)prompt.Timing;
        }
        return fitting;
    }
}
