/*
 * Plays short duels with cards whose effects are written in Lua, to pin down how chains treat
 * activation, negation, triggers, copied effects and player hints. Each test builds the cards,
 * deals them to hand, field or grave, calls Begin, and then plays moves through the scene
 * inherited from ScriptTest. The scene carries the whole duel, so moves depend on the ones before
 * them. Life points serve as the main gauge: both players start at 8000, and small, distinct
 * amounts of damage show which effects resolved. Other tests read prompts, piles or the messages
 * sent to players.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>Unusual ways to use effects.</summary>
public sealed class ChainMoveTests : ScriptTest
{
    /// <summary>
    /// Pasted into effect tables with other entries, so it has to stay a plain table entry without
    /// braces of its own. Player p's opponent loses 100, hence the 7900 expected wherever it
    /// resolves once.
    /// </summary>
    private const string Burn = "operation = function(_, p) Duel.Damage(1 - p, 100) end";

    /// <summary>
    /// A null lifeLeft means the permit must not work in the turn the trap is set. A cost belongs
    /// to the permit, not to the trap: paying 500 leaves 7500, while 9000 is more than the 8000 at
    /// hand and so the trap is not offered.
    /// </summary>
    [Theory]
    [InlineData("", 8000)]
    [InlineData("cost = aux.PayLife(500)", 7500)]
    [InlineData("cost = aux.PayLife(9000)", null)]
    [InlineData("condition = aux.Exists(nil, LOCATION_MZONE)", null)]
    public void Rule_5_15_a_trap_in_the_turn_it_was_set(string entries, int? lifeLeft)
    {
        var trap = scene.Scripted(Spells.Trap, $$"""
            c:RegisterEffect(Effect.Activation{ {{Burn}} })
            c:RegisterEffect(Effect.Continuous{code = EFFECT_USABLE_WHEN_SET, {{entries}} })
            """);
        scene.Hand(0, trap).Begin().Do(IdleCommand.SetSpell, trap);
        Assert.Equal(lifeLeft is not null, scene.Offers(IdleCommand.Activate, trap));
        // Two turn ends bring player 0's turn round again. By then the trap needs no permit, so it
        // is played without the permit's cost or condition and 8000 remain.
        if (lifeLeft is null) scene.EndTurn().EndTurn();
        Activate(trap);
        Assert.Equal((lifeLeft ?? 8000, 7900), (scene.Table[0].LifePoints, scene.Table[1].LifePoints));
    }

    /// <summary>
    /// Negating the activation sends the continuous spell to the grave, while negating just the
    /// effect leaves it on the field. The spell's own operation does nothing, so its whereabouts
    /// are what tells the two apart.
    /// </summary>
    [Theory]
    [InlineData("Duel.NegateActivation()", false)]
    [InlineData("Duel.NegateEffect()", true)]
    public void Rule_5_8_what_was_played_in_vain_does_not_stay(string negation, bool stays)
    {
        var lasting = With(Spells.Continuous, "Activation{operation = aux.NULL}");
        var veto = With(Monster, $"Watcher{{event = EVENT_CHAIN_SOLVING, any = true, operation = function() {negation} end}}");
        scene.Hand(0, lasting).Field(1, veto).Begin().Do(IdleCommand.Activate, lasting);
        Assert.Equal(stays ? [] : [lasting], Codes(0, CardLocation.Grave));
    }

    [Fact]
    public void A_permit_for_one_trap_is_used_up()
    {
        var trap = With(Spells.Trap, $"Activation{{{Burn}}}");
        // The count of 1 is what the test is about: two copies are set, the first activation uses
        // the permit up, and the copy still lying there is no longer offered. The burn of 100
        // proves that the first one did resolve.
        var permit = Spell("""
            Duel.RegisterEffect(Effect.Continuous{
              code = EFFECT_USABLE_WHEN_SET, targetRange = {LOCATION_SZONE, 0}, count = 1, reset = RESET_PHASE + PHASE_END}, p)
            """);
        scene.Hand(0, trap, trap, permit).Begin().Do(IdleCommand.SetSpell, trap).Do(IdleCommand.SetSpell, trap).Do(IdleCommand.Activate, permit);
        Assert.False(Activate(trap).Offers(IdleCommand.Activate, trap));
        Assert.Equal(7900, scene.Table[1].LifePoints);
    }

    [Fact]
    public void Rule_5_16_before_and_after_a_link()
    {
        // The first watcher has count = 1 and so negates one of the two burns, leaving player 1 at
        // 7900. The second has no count and takes 1 point from whoever played the link, negated or
        // not: two links make 8000 - 2 = 7998.
        var judge = scene.Scripted(Monster, """
            c:RegisterEffect(Effect.Watcher{event = EVENT_CHAIN_SOLVING, any = true, count = 1, operation = function() Duel.NegateEffect() end})
            c:RegisterEffect(Effect.Watcher{event = EVENT_CHAIN_SOLVED, any = true, operation = function() Duel.Damage(Duel.GetChainPlayer(), 1) end})
            """);
        var burn = With(Spells.Normal, $"Activation{{{Burn}}}");
        scene.Hand(0, burn, burn).Field(1, judge).Begin().Do(IdleCommand.Activate, burn).Do(IdleCommand.Activate, burn);
        Assert.Equal((7998, 7900), (scene.Table[0].LifePoints, scene.Table[1].LifePoints));
    }

    /// <summary>
    /// With desc = -1 a trigger gets a yes-or-no question of its own instead of joining the common
    /// choice. It stands between two usual ones on the field, yet is asked first; after the refusal
    /// those two are offered together.
    /// </summary>
    [Fact]
    public void Rule_5_17_a_trigger_that_is_always_asked_alone()
    {
        var usual = With(Monster, $"Trigger{{event = EVENT_NORMAL_SUMMONED, any = true, {Burn}}}");
        var alone = With(Monster, $"Trigger{{event = EVENT_NORMAL_SUMMONED, any = true, desc = -1, {Burn}}}");
        scene.Field(0, usual, alone, usual).Hand(0, Plain).Begin().Responds = true;
        // Kept in a local variable because Read takes its argument by ref and moves through it.
        var body = scene.Do(IdleCommand.Summon, Plain).PromptBody;
        var question = SelectEffectYn.Read(ref body);
        Assert.Equal((GameMessage.SelectEffectYn, alone, 221), (scene.Prompt, question.Code, question.Description));
        Assert.Equal([usual, usual], scene.No().OfferedCodes());
    }

    /// <summary>
    /// The trigger is mandatory, so nothing but the martyr's place can keep it from firing. Left
    /// where destruction put it, it burns for 100; moved on to the deck within the same operation,
    /// it stays silent and 8000 remain.
    /// </summary>
    [Theory]
    [InlineData("", 7900)]
    [InlineData("Duel.SendToDeck(victim)", 8000)]
    public void Rule_5_20_no_trigger_from_the_deck(string afterwards, int lifeLeft)
    {
        var martyr = With(Monster, $"Trigger{{event = EVENT_DESTROYED, must = true, {Burn}}}");
        // The extra step is appended to the same Lua chunk, which is why it can use the local
        // victim.
        var spell = Spell($"local victim = Duel.GetCards(p, LOCATION_MZONE) Duel.Destroy(victim) {afterwards}");
        scene.Field(0, martyr).Hand(0, spell).Begin().Do(IdleCommand.Activate, spell);
        Assert.Equal(lifeLeft, scene.Table[1].LifePoints);
    }

    /// <summary>Monster effects cost the guard 1 life point, spells 10.</summary>
    [Theory]
    [InlineData(CardLocation.PendulumZone, "aux.PayLife(1)", 7990)]
    [InlineData(CardLocation.PendulumZone, "aux.SendSelf", 7990)]
    [InlineData(CardLocation.MonsterZone, "aux.SendSelf", 7999)]
    public void Rule_7_14_a_scale_is_a_spell(CardLocation range, string cost, int life)
    {
        // The location goes into the script as a number, so the zone where the effect works and
        // the zone where the card is placed below come from the same argument.
        var scale = With(Monster with { Type = CardType.Monster | CardType.Effect | CardType.Pendulum },
            $"Ignition{{range = {(int)range}, cost = {cost}, operation = function(_, p) Duel.Damage(1 - p, 100) end}}");
        // The loop registers one watcher per kind, with aux[kind] as its condition. The price
        // tells which one answered: 7990 for a spell effect, 7999 for a monster effect, and a
        // wrong double match would give 7989. The negation also keeps the scale's own 100 out of
        // the sum. With aux.SendSelf the card has left its zone before the link resolves, and it
        // must still count as what it was when activated.
        var guard = scene.Scripted(Monster, """
            for kind, price in pairs {IsMonsterEffect = 1, IsSpellEffect = 10} do
              c:RegisterEffect(Effect.Watcher{event = EVENT_CHAIN_SOLVING, any = true, condition = aux[kind],
                operation = function(_, p) Duel.NegateEffect() Duel.Damage(p, price) end})
            end
            """);
        scene.Duel.AddCard(scale, 0, 0, range, 0, CardPosition.FaceUpAttack);
        scene.Field(1, guard).Begin().Do(IdleCommand.Activate, scale);
        Assert.Equal(life, scene.Table[1].LifePoints);
    }

    /// <summary>
    /// A copy takes over target and operation but not the cost: pit would cost 1000, yet player 0
    /// keeps 8000. Of the three cards in the grave pit alone is offered; idle drops out because its
    /// possible entry is false. Duel.Banish is handed to CopyTarget and moves the chosen card out
    /// of the grave.
    /// </summary>
    [Fact]
    public void Rule_5_18_the_effect_of_another_card()
    {
        var pit = With(Spells.Trap, """
            Activation{cost = aux.PayLife(1000), target = aux.Target(nil, 0, LOCATION_MZONE), operation = function(e) Duel.Destroy(e:GetTargets()) end}
            """);
        var idle = With(Spells.Trap, $"Activation{{possible = aux.FALSE, {Burn}}}");
        var copier = With(Spells.Normal, "Activation{target = aux.CopyTarget(nil, LOCATION_GRAVE, 0, nil, Duel.Banish), operation = aux.RunCopy}");
        scene.Hand(0, copier).Grave(0, pit, idle, copier).Field(1, Plain, Strong).Begin();
        Assert.Equal([pit], Activate(copier).OfferedCodes());
        scene.Choose(pit).Choose(Strong);
        Assert.Equal([Strong], Codes(1, CardLocation.Grave));
        Assert.Equal([pit], Codes(0, CardLocation.Removed));
        Assert.Equal(8000, scene.Table[0].LifePoints);
    }

    /// <summary>
    /// Counts hint messages, both those that add and those that remove. With nil the hint goes at
    /// the first turn end (2, 2), with 2 at the second (1, 2), and with 0 it outlasts both (1, 1).
    /// </summary>
    [Theory]
    [InlineData("nil", 2, 2)]
    [InlineData("2", 1, 2)]
    [InlineData("0", 1, 1)]
    public void Rule_5_19_a_hint_ends_with_the_turn(string turns, int afterOne, int afterTwo)
    {
        var spell = Spell($"Duel.AddPlayerHint(p, 77, {turns})");
        scene.Hand(0, spell).Begin().Do(IdleCommand.Activate, spell);
        // The order matters: C# evaluates the tuple from left to right, and each call ends a turn
        // before it counts.
        Assert.Equal((afterOne, afterTwo), (HintsAfterTurn(), HintsAfterTurn()));

        int HintsAfterTurn() => scene.EndTurn().Heard.Count(message => message == GameMessage.PlayerHint);
    }

    /// <summary>The hints that come and go with a player each, first in the turn and then at its end; all name the card.</summary>
    [Theory]
    [InlineData("aux.Forbid(1 - p, EFFECT_CANNOT_ACTIVATE) aux.Forbid(1 - p, EFFECT_CANNOT_BANISH)", "+1.-1")]
    [InlineData("aux.Forbid(p, EFFECT_CANNOT_ACTIVATE, nil, {RESET_PHASE + PHASE_END, 2})", "+0.")]
    [InlineData("lay(Effect.Continuous{code = EFFECT_CANNOT_ATTACK, targetRange = {0, LOCATION_MZONE}, reset = RESET_PHASE + PHASE_END})", "+1.-1")]
    [InlineData("lay(Effect.Continuous{code = EFFECT_CANNOT_ATTACK, targetRange = {4, 4}, reset = RESET_PHASE + PHASE_END})", "+0+1.-1-0")]
    [InlineData("lay(Effect.Watcher{event = EVENT_SPECIAL_SUMMONED, reset = RESET_PHASE + PHASE_END, operation = aux.NULL})", "+0.-0")]
    [InlineData("aux.Later(p, aux.NULL) aux.Change(Duel.GetCards(p, LOCATION_MZONE), EFFECT_ADD_ATTACK, 500)", ".")]
    public void Rule_5_19_players_see_what_stays_on_them(string operation, string expected)
    {
        // The lay helper keeps the data rows short by registering an effect for p. Expected
        // strings read as sign and player, with a dot before what the turn's end adds: "+0+1.-1-0"
        // means both get a hint and lose it in reverse order. Two bans on one player share one
        // hint.
        var spell = Spell($"local function lay(effect) Duel.RegisterEffect(effect, p) end {operation}");
        scene.Hand(0, spell).Field(0, Strong).Begin().Do(IdleCommand.Activate, spell);
        var inTurn = Shown();
        scene.EndTurn();
        // The scene's messages pile up, so the second reading begins with the first; cutting off
        // that length leaves what the turn's end added.
        Assert.Equal(expected, $"{inTurn}.{Shown()[inTurn.Length..]}");

        string Shown() => string.Concat(scene.Messages.Where(message => message[0] == (byte)GameMessage.PlayerHint).Select(message =>
        {
            // The first byte is the message type already tested above, so reading starts after it.
            var reader = new MessageReader(message.AsSpan(1));
            var hint = PlayerHint.Read(ref reader);
            // A description holds the card code times 16 plus a small index, and whole division
            // drops the index: for a code of 50, the values 800 to 815 all give 50.
            Assert.Equal(spell, hint.Description / 16);
            return (hint.Kind == PlayerHintType.DescAdd ? "+" : "-") + hint.Player;
        }));
    }
}
