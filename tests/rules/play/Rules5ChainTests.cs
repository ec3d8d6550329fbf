/*
 * Plays short duels through a Scene and checks how chains are built, who may respond and in which
 * order effects resolve. Cards are created first, because their codes are needed to place them;
 * Begin then starts the duel, and commands and answers drive it. Note and Watcher build effects
 * that write to the list done when they resolve, so its order is the order of resolution. With
 * Responds on, a test answers offers itself through Chain or Pass; otherwise the scene moves on
 * without stopping.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>Section 5 of the rules of play.</summary>
public class Rules5ChainTests
{
    private static readonly int Plain = CardPool.Monster(4, 1000);
    private readonly List<string> done = [];

    [Fact]
    public void Rule_5_1_the_last_link_resolves_first()
    {
        using var scene = new Scene();
        int spell = scene.Card(Spells.Normal, _ => Note("spell")), trap = scene.Card(Spells.Trap, _ => Note("trap", speed: 2));
        scene.Hand(0, spell).Backrow(1, trap).Begin();
        scene.Responds = true;
        // Forget drops the messages of the setup, so Heard begins with this activation. The spell
        // is link 1 and the trap link 2.
        scene.Forget().Do(IdleCommand.Activate, spell).Chain(trap);
        Assert.Equal(["trap", "spell"], done);
        // Both cards leave by Move after ChainEnd, not as soon as their own link has resolved.
        Assert.Equal(
            [
                GameMessage.Hint, GameMessage.SelectPlace, GameMessage.Move, GameMessage.Chaining, GameMessage.Chained, GameMessage.SelectChain,
                GameMessage.PosChange, GameMessage.Chaining, GameMessage.Chained, GameMessage.ChainSolving, GameMessage.ChainSolved,
                GameMessage.ChainSolving, GameMessage.ChainSolved, GameMessage.ChainEnd, GameMessage.Move, GameMessage.Move, GameMessage.SelectIdleCmd,
            ],
            scene.Heard);
    }

    [Fact]
    public void Rule_5_2_speeds()
    {
        using var scene = new Scene();
        var slow = scene.Card(Spells.Normal, _ => Note("slow"));
        var fast = scene.Card(Spells.QuickPlay, _ => Note("fast", speed: 2));
        var trap = scene.Card(Spells.Trap, _ => Note("trap", speed: 2));
        var counter = scene.Card(Spells.CounterTrap, _ => Note("counter", speed: 3, DuelEvent.Chaining));
        scene.Hand(0, slow, slow, fast).Backrow(0, trap).Backrow(1, counter, trap).Begin();
        scene.Responds = true;
        scene.Do(IdleCommand.Activate, slow);
        // Player 1 is asked first about player 0's activation. Order sorts by code, so the
        // expected lists rely on later cards having higher codes.
        Assert.Equal([trap, counter], scene.OfferedCodes().Order());
        scene.Chain(trap);
        // The last link now has speed 2, so the second copy of slow, with speed 1, is missing from
        // player 0's offer.
        Assert.Equal([fast, trap], scene.OfferedCodes().Order());
        // After player 0's pass, player 1 may build on its own link.
        scene.Pass().Chain(counter);
        Assert.Equal(["counter", "trap", "slow"], done);
    }

    [Fact]
    public void Rule_5_3_who_is_asked_first()
    {
        using var scene = new Scene();
        int own = scene.Card(Spells.Trap, _ => Note("own", speed: 2)), other = scene.Card(Spells.Trap, _ => Note("other", speed: 2));
        scene.Hand(0, Plain).Backrow(0, own, own).Backrow(1, other, other).Begin();
        scene.Responds = true;
        scene.Do(IdleCommand.Summon, Plain);
        Assert.Equal([own, own], scene.OfferedCodes());
        scene.Pass();
        Assert.Equal([other, other], scene.OfferedCodes());
        scene.Chain(other);
        // A new link starts the questions again with the other side, so player 0 is asked although
        // it passed before.
        Assert.Equal([own, own], scene.OfferedCodes());
        scene.Pass();
        Assert.Equal([other], scene.OfferedCodes());
    }

    [Fact]
    public void Rule_5_4_the_order_of_triggers()
    {
        using var scene = new Scene();
        int must = Watcher(scene, "must", isMandatory: true), also = Watcher(scene, "also", isMandatory: true), too = Watcher(scene, "too", isMandatory: true);
        var may = Watcher(scene, "may", isMandatory: false);
        scene.Hand(0, Plain).Field(0, must, also, too, may).Field(1, may, must).Begin();
        scene.Do(IdleCommand.Summon, Plain);
        Assert.Equal(GameMessage.SortChain, scene.Prompt);
        Assert.Equal([must, also, too], scene.OfferedCodes());
        // Ranks 1, 2, 0 for must, also, too make too link 1, must link 2 and also link 3.
        scene.Answer(1, 2, 0); // the rank of each
        Assert.Equal(GameMessage.SelectEffectYn, scene.Prompt);
        scene.Yes().Yes();
        // Links are added in four groups: mandatory of the turn player, mandatory of the opponent,
        // then the optional ones in the same order. Links 1 to 6 are too 0, must 0, also 0, must
        // 1, may 0, may 1, and the list reads them backwards.
        Assert.Equal(["may 1", "may 0", "must 1", "also 0", "must 0", "too 0"], done);
    }

    [Fact]
    public void Rule_5_4_nobody_orders_copies_of_which_only_one_can_be_used()
    {
        using var scene = new Scene();
        // Both copies draw on one use a turn under key 7, so using the first rules out the second.
        // With one usable effect there is nothing to sort, and no SortChain appears.
        var once = Watcher(scene, "once", isMandatory: true, sharedUse: 7);
        scene.Hand(0, Plain).Field(0, once, once).Begin();
        scene.Do(IdleCommand.Summon, Plain);
        Assert.Equal(GameMessage.SelectIdleCmd, scene.Prompt);
        Assert.Equal(["once 0"], done);
    }

    [Fact]
    public void Rule_5_4_what_was_passed_on_cannot_be_answered_later()
    {
        using var scene = new Scene();
        var spell = scene.Card(Spells.Normal, _ => Note("spell"));
        var trap = scene.Card(Spells.Trap, _ => Note("trap", speed: 2, DuelEvent.NormalSummoned));
        scene.Hand(0, Plain, spell).Backrow(1, trap).Begin();
        scene.Responds = true;
        scene.Do(IdleCommand.Summon, Plain);
        Assert.Equal([trap], scene.OfferedCodes());
        // Responds is still on, so if the trap were offered during the spell's chain, the scene
        // would stop there and done would stay empty.
        scene.Pass().Do(IdleCommand.Activate, spell);
        Assert.Equal(["spell"], done);
    }

    [Fact]
    public void Rule_5_4_an_effect_is_offered_once_for_all_that_happened()
    {
        using var scene = new Scene();
        var mover = scene.Scripted(new CardData { Type = CardType.Monster | CardType.Effect, Level = 4 }, """
            c:RegisterEffect(Effect.Trigger{event = {EVENT_SENT_TO_GRAVE, EVENT_BANISHED}, operation = function(_, p) Duel.Recover(p, 100) end})
            """);
        var counter = scene.Scripted(Spells.Continuous, """
            c:RegisterEffect(Effect.Activation{})
            c:RegisterEffect(Effect.Trigger{
              event = {EVENT_SENT_TO_GRAVE, EVENT_BANISHED}, any = true, must = true, range = LOCATION_SZONE,
              operation = function(e, p) Duel.Recover(1 - p, #e:GetEventCards()) end,
            })
            """);
        var spell = scene.Scripted(Spells.Normal, """
            c:RegisterEffect(Effect.Activation{operation = function(_, p)
              local first, second = table.unpack(Duel.GetCards(p, LOCATION_MZONE))
              Duel.SendToGrave(first)
              Duel.Banish(first)
              Duel.Banish(second)
            end})
            """);
        scene.Hand(0, spell, counter).Field(0, mover, Plain).Begin().Do(IdleCommand.Activate, counter).Do(IdleCommand.Activate, spell).Yes();
        Assert.Equal(GameMessage.SelectIdleCmd, scene.Prompt);
        // From 8000 points, the 100 stand for one use of mover, accepted by the one Yes, though it
        // was sent to the grave and then banished. The 3 come from counter, which gives the
        // opponent a point per event card.
        Assert.Equal((8100, 8003), (scene.Table[0].LifePoints, scene.Table[1].LifePoints));
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void Rule_5_5_missed_timing(bool canMiss, int used)
    {
        using var scene = new Scene();
        var fallen = scene.Card(new CardData { Type = CardType.Monster | CardType.Effect, Level = 1 }, _ => new Effect
        {
            Kind = EffectKind.Trigger,
            Event = DuelEvent.SentToGrave,
            Range = CardLocation.Grave,
            OnlyOwnCard = true,
            CanMissItsTiming = canMiss,
            Operation = use => Spells.Run(_ => done.Add("fallen"), use),
        });
        var storm = scene.Card(Spells.Normal, _ => Spells.Activate(use =>
        {
            use.Duel.Do.SendToGrave(use.Duel.Table[0].Monsters[0]!, use.Cause);
            // Because of this draw the sending is no longer the last thing that happened when the
            // spell has resolved. An effect that can miss its timing is then not offered; the
            // other kind still is.
            use.Duel.Do.Draw(0, 1, use.Cause);
        }));
        scene.Hand(0, storm).Field(0, fallen).Begin().Do(IdleCommand.Activate, storm);
        if (!canMiss) scene.Yes();
        Assert.Equal(used, done.Count);
        Assert.Equal(GameMessage.SelectIdleCmd, scene.Prompt);
    }

    [Fact]
    public void Rule_5_6_costs_stay_paid()
    {
        using var scene = new Scene();
        var dear = scene.Card(Spells.Normal, _ => new Effect
        {
            Kind = EffectKind.Activation,
            Possible = use => use.Duel.Table[0].LifePoints > 1000,
            Cost = use => Spells.Run(_ => use.Duel.Do.PayLife(0, 1000, use.CostCause), use),
            Operation = use => Spells.Run(_ => done.Add("dear"), use),
        });
        // While denial resolves, its own link is still the last in the list, so Links[^2] is the
        // link of dear.
        var denial = scene.Card(Spells.CounterTrap, _ => Spells.Activate(use => use.Duel.Chain.Links[^2].IsNegated = true, speed: 3, DuelEvent.Chaining));
        // 1500 passes the check for more than 1000, and the cost leaves 500. Negation gives
        // nothing back, so the second copy of dear then fails the same check.
        scene.Life(0, 1500).Hand(0, dear, dear).Backrow(1, denial).Begin();
        scene.Responds = true;
        scene.Do(IdleCommand.Activate, dear).Chain(denial);
        Assert.Contains(GameMessage.ChainNegated, scene.Heard);
        Assert.Empty(done);
        Assert.Equal(500, scene.Table[0].LifePoints);
        Assert.False(scene.Offers(IdleCommand.Activate, dear));
    }

    [Fact]
    public void Rule_5_7_when_spells_and_traps_can_be_played()
    {
        using var scene = new Scene();
        int quick = scene.Card(Spells.QuickPlay, _ => Note("quick", speed: 2)), trap = scene.Card(Spells.Trap, _ => Note("trap", speed: 2));
        scene.Hand(0, quick, quick, trap).Hand(1, quick).Begin();
        // One quick is set and the other played from the hand. What remains was set this turn and
        // may not be activated yet.
        scene.Do(IdleCommand.SetSpell, trap).Do(IdleCommand.SetSpell, quick).Do(IdleCommand.Activate, quick);
        Assert.False(scene.Offers(IdleCommand.Activate, trap) || scene.Offers(IdleCommand.Activate, quick));
        scene.Responds = true;
        scene.EndTurn();
        Assert.Equal((1, DuelPhase.Draw), (scene.Duel.TurnPlayer, scene.Duel.Phase));
        // The new turn player is asked first and may use quick from the hand; player 0's set cards
        // are usable from this turn on.
        Assert.Equal([quick], scene.OfferedCodes());
        scene.Pass();
        Assert.Equal([quick, trap], scene.OfferedCodes().Order());
    }

    [Fact]
    public void Rule_5_8_what_stays()
    {
        using var scene = new Scene();
        int normal = scene.Card(Spells.Normal, _ => Note("")), lasting = scene.Card(Spells.Continuous, _ => Spells.Activate(_ => { }, stays: true));
        scene.Hand(0, normal, lasting).Begin().Do(IdleCommand.Activate, normal).Do(IdleCommand.Activate, lasting);
        Assert.Equal((normal, lasting), (scene.Table[0].Grave.Single().Code, scene.Table[0].Spells[0]!.Code));
        Assert.Equal(MoveReason.Rule, scene.Table[0].Grave[0].Reason);
    }

    /// <summary>
    /// With key 0 the copies are counted apart, so two workers give two uses. Key 77 pools them,
    /// and the first use also blocks the other copy.
    /// </summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(77, 1)]
    public void Rule_5_9_uses_a_turn(int sharedKey, int uses)
    {
        using var scene = new Scene();
        var worker = scene.Card(new CardData { Type = CardType.Monster | CardType.Effect, Level = 1 }, _ => new Effect
        {
            Kind = EffectKind.Ignition,
            UsesPerTurn = 1,
            SharedUseKey = sharedKey,
            Operation = use => Spells.Run(_ => done.Add("work"), use),
        });
        // The loop below ends because a used effect drops out of the offers.
        scene.Field(0, worker, worker).Begin();
        while (scene.Offers(IdleCommand.Activate, worker)) scene.Do(IdleCommand.Activate, worker);
        Assert.Equal(uses, done.Count);
        scene.EndTurn().EndTurn();
        Assert.True(scene.Offers(IdleCommand.Activate, worker));
    }

    [Fact]
    public void Rule_5_10_effects_without_a_chain()
    {
        using var scene = new Scene();
        var library = scene.Card(Spells.Continuous, _ => new Effect
        {
            Kind = EffectKind.Watcher,
            Event = DuelEvent.Drawn,
            Range = CardLocation.SpellZone,
            Operation = use => Spells.Run(_ => use.Duel.Do.AddCounters(use.Card, 1, use.Event!.Value, use.Cause), use),
        });
        var gift = scene.Card(Spells.Normal, _ => Spells.Activate(use =>
        {
            use.Duel.Do.Draw(0, 2, use.Cause);
            // This reads the counters before the watcher has run for the draw just made: 0 in the
            // first gift, 2 in the second, and 4 once both are over.
            done.Add($"{use.Duel.Table[0].Spells[0]!.CountersOf(1)}");
        }));
        scene.Hand(0, gift, gift).Backrow(0, library).Begin();
        scene.Duel.Do.Turn(scene.Table[0].Spells[0]!, CardPosition.FaceUpAttack);
        scene.Do(IdleCommand.Activate, gift).Do(IdleCommand.Activate, gift);
        Assert.Equal(["0", "2"], done);
        Assert.Equal(4, scene.Table[0].Spells[0]!.CountersOf(1));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Rule_5_11_lost_targets(bool escapes)
    {
        using var scene = new Scene();
        var blast = scene.Card(Spells.Normal, _ => new Effect
        {
            Kind = EffectKind.Activation,
            Target = use => Spells.Run(_ => use.Targets.Add(use.Duel.Table[1].Monsters[0]!), use),
            Operation = use => Spells.Run(_ => done.Add($"{use.Reaches(use.Targets[0])}"), use),
        });
        var blink = scene.Card(Spells.Trap, _ => new Effect
        {
            Kind = EffectKind.Activation,
            Speed = 2,
            Operation = async use =>
            {
                // The same card object is back on the same side afterwards, yet the target is
                // lost: leaving the field breaks the tie even if the card returns.
                var card = use.Duel.Table[1].Monsters[0]!;
                use.Duel.Do.Banish(use.Duel.Groups.Rent(card), use.Cause);
                await use.Duel.Summons.Special(card, 1, CardPosition.FaceUpAttack, use.Cause);
            },
        });
        scene.Hand(0, blast).Field(1, Plain).Backrow(1, blink).Begin();
        scene.Responds = escapes;
        scene.Do(IdleCommand.Activate, blast);
        if (escapes) scene.Chain(blink);
        Assert.Equal([$"{!escapes}"], done);
    }

    [Fact]
    public void An_effect_that_fails_costs_no_more_than_itself()
    {
        using var scene = new Scene();
        var broken = scene.Card(Spells.Normal, _ => Spells.Activate(_ => throw new InvalidOperationException("out of order")));
        scene.Hand(0, broken).Begin().Do(IdleCommand.Activate, broken);
        Assert.Equal(GameMessage.SelectIdleCmd, scene.Prompt);
        // The exception ends up as a single reported problem, and play goes on.
        Assert.Contains("out of order", Assert.Single(scene.Problems));
    }

    [Theory]
    [InlineData("Trigger")]
    [InlineData("Watcher")]
    public void Rule_5_12_effects_that_never_end(string kind)
    {
        using var scene = new Scene();
        var plain = CardPool.Monster(4, 1000);
        // A gain of life sets off echo, which gains life again, so neither kind would stop by
        // itself. With two dollar signs, single braces belong to Lua and doubled ones take the
        // kind.
        var echo = scene.Scripted(new CardData { Type = CardType.Monster | CardType.Effect, Level = 4 }, $$"""
            c:RegisterEffect(Effect.{{kind}}{event = EVENT_RECOVERED, any = true, must = true, range = LOCATION_MZONE,
                operation = function(_, p) Duel.Recover(p, 1) end})
            """);
        var spell = scene.Scripted(Spells.Normal, "c:RegisterEffect(Effect.Activation{operation = function(_, p) Duel.Recover(p, 1) end})");
        scene.Hand(0, spell, plain).Field(0, echo).Begin().Do(IdleCommand.Activate, spell);
        Assert.Contains("for ever", scene.Problems[0]);
        scene.Do(IdleCommand.Summon, plain);
        Assert.Equal(plain, scene.Table[0].Monsters[1]!.Code);
    }

    /// <summary>
    /// Leaves its text in done only on resolving, so a negated or unused card leaves no trace.
    /// </summary>
    private Effect Note(string text, int speed = 1, DuelEvent inAnswerTo = DuelEvent.None) => Spells.Activate(_ => done.Add(text), speed, inAnswerTo);

    /// <summary>
    /// Builds an effect of kind Trigger, not of kind Watcher. With sharedUse 0 there is no limit on
    /// uses; another value allows one use a turn, pooled between copies. The player number in the
    /// text tells the two sides apart.
    /// </summary>
    private int Watcher(Scene scene, string name, bool isMandatory, int sharedUse = 0) =>
        scene.Card(new CardData { Type = CardType.Monster | CardType.Effect, Level = 1 }, _ => new Effect
        {
            Kind = EffectKind.Trigger,
            Event = DuelEvent.NormalSummoned,
            IsMandatory = isMandatory,
            SharedUseKey = sharedUse,
            UsesPerTurn = sharedUse == 0 ? 0 : 1,
            Operation = use => Spells.Run(_ => done.Add($"{name} {use.Player}"), use),
        });
}
