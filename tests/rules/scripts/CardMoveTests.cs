using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>Unusual things that effects do to cards and zones.</summary>
public sealed class CardMoveTests : ScriptTest
{
    private const string Own = "Duel.GetCards(p, LOCATION_MZONE)";

    [Fact]
    public void Rule_6_6_a_change_with_a_condition()
    {
        var card = With(Monster, "Continuous{code = EFFECT_ADD_ATTACK, value = 700, condition = function(e, p) "
            + "return Duel.Has(Card.IsAttackAbove, p, LOCATION_MZONE, 0, 1, nil, 2000) end}");
        scene.Field(0, card).Hand(0, Strong).Begin();
        Assert.Equal(1500, scene.Duel.Values.Attack(scene.Table[0].Monsters[0]!));
        scene.Do(IdleCommand.Summon, Strong);
        Assert.Equal(2200, scene.Duel.Values.Attack(scene.Table[0].Monsters[0]!));
    }

    /// <summary>Each of these would wait for its own answer, if it did not see the duel without itself.</summary>
    [Theory]
    [InlineData("ADD_ATTACK, value = 700, filter = function(m) return m:IsAttackBelow(1500) end", 2200, false)]
    [InlineData("ADD_ATTACK, value = function(m) return m:GetAttack() end", 3000, false)]
    [InlineData("NEGATED, filter = function(m) return m:IsCode(77) end", 1500, true)]
    [InlineData("NEGATED, filter = function(m) return m:IsAttribute(ATTRIBUTE_DARK) end", 1500, true)]
    public void Rule_6_6_a_change_that_depends_on_what_it_changes(string change, int attack, bool isNegated)
    {
        var card = scene.Scripted(Monster, """
            c:RegisterEffect(Effect.Continuous{code = EFFECT_SET_CODE, value = 77})
            c:RegisterEffect(Effect.Continuous{code = EFFECT_SET_ATTRIBUTE, targetRange = LOCATION_MZONE, value = ATTRIBUTE_DARK})
            """);
        var changer = With(Spells.Continuous, $"Continuous{{targetRange = {{0, LOCATION_MZONE}}, code = EFFECT_{change}}}");
        scene.Field(1, card).Backrow(0, changer, changer).Begin();
        scene.Duel.Do.Turn(scene.Table[0].Spells[0]!, CardPosition.FaceUpAttack);
        for (var changers = 1; changers <= 2; changers++)
        {
            var monster = scene.Table[1].Monsters[0]!;
            Assert.Equal((isNegated, isNegated ? 0 : 77), (scene.Duel.Values.IsNegated(monster), scene.Duel.Values.Alias(monster)));
            if (changers == 1) Assert.Equal(attack, scene.Duel.Values.Attack(monster));
            scene.Duel.Do.Turn(scene.Table[0].Spells[1]!, CardPosition.FaceUpAttack);
        }
    }

    [Fact]
    public void Rule_6_7_a_spell_is_laid_face_up()
    {
        var banner = With(Spells.Continuous, "Continuous{code = EFFECT_ADD_ATTACK, targetRange = LOCATION_MZONE, value = 1}");
        var spell = Spell("Duel.PlaceSpell(Duel.Find(Card.IsSpell, p, LOCATION_DECK):First())");
        scene.Deck(0, banner).Hand(0, spell).Field(0, Plain).Begin().Do(IdleCommand.Activate, spell);
        Assert.Equal([banner], Codes(0, CardLocation.SpellZone));
        Assert.Equal(1001, scene.Duel.Values.Attack(scene.Table[0].Monsters[0]!));
    }

    /// <summary>What can be used is listed while the token is asked about, which has not joined the duel yet.</summary>
    [Fact]
    public void A_token_has_an_effect_of_its_own()
    {
        var token = With(new CardData { Type = CardType.Monster | CardType.Token, Level = 1 }, "Ignition({}, aux.Draws(1))");
        var maker = With(Monster, $"Ignition({{count = 1}}, aux.MakesToken({token}))");
        var lockdown = With(Monster, "Continuous{code = EFFECT_CANNOT_SPECIAL_SUMMON, targetRange = {1, 0}, filter = Card.IsTuner}");
        scene.Field(0, lockdown, maker).Begin().Do(IdleCommand.Activate, maker).AnswerAtRandom(1);
        Assert.True(scene.Offers(IdleCommand.Activate, token));
    }

    [Fact]
    public void Each_time_means_any_card_when_no_filter_is_given()
    {
        var tally = scene.Scripted(Monster, "c:RegisterEffect(aux.EachTime(EVENT_NORMAL_SUMMONED, nil, function(count, _, p) Duel.Damage(1 - p, count) end))");
        scene.Field(0, tally).Hand(0, Plain).Begin().Do(IdleCommand.Summon, Plain);
        Assert.Equal(7999, scene.Table[1].LifePoints);
    }

    [Fact]
    public void Decks_are_turned_over_on_both_sides()
    {
        var spell = Spell("aux.Forbid(p, EFFECT_REVERSES_DECKS)");
        scene.Deck(0, Plain).Deck(1, Strong).Hand(0, spell).Begin();
        Activate(spell);
        Assert.Equal((Plain, Strong), (scene.Table[0].Deck[^1].Code, scene.Table[1].Deck[^1].Code));
    }

    [Theory]
    [InlineData("", CardLocation.MonsterZone)]
    [InlineData("Duel.SendToGrave(g) Duel.Banish(g)", CardLocation.Removed)]
    [InlineData("Duel.CloseZones(p, ZONES_MONSTER)", CardLocation.Grave)]
    public void Rule_6_8_banished_until_later(string meanwhile, CardLocation place)
    {
        var spell = Spell($"local g = aux.BanishUntil(p, {Own}, aux.OwnPhase(PHASE_STANDBY)) {meanwhile}");
        var card = scene.Defending(0, Plain).Hand(0, spell).Begin().Table[0].Monsters[0]!;
        Activate(spell).EndTurn();
        Assert.Equal(CardLocation.Removed, card.Location);
        scene.EndTurn();
        Assert.Equal((place, place == CardLocation.MonsterZone), (card.Location, card.IsInDefencePosition));
        Assert.DoesNotContain(GameMessage.SpSummoning, scene.Heard);
    }

    [Theory]
    [InlineData("aux.BanishUntil(p, c, aux.FALSE) Duel.ReturnToField(c)", 7700, true)]
    [InlineData("Duel.MoveMonster(c)", 7900, false)]
    public void Rule_6_2_a_card_that_comes_back_is_a_new_one(string move, int lifeLeft, bool isNew)
    {
        var card = scene.Scripted(Monster, $$"""
            local function burn(e, p) Duel.Damage(1 - p, 100) end
            c:RegisterEffect(Effect.Ignition{count = 1, operation = burn})
            c:RegisterEffect(Effect.Ignition{operation = function(e, p)
              if c:HasFlagEffect(1) then return end
              c:RegisterFlagEffect(1, RESET_PHASE + PHASE_END)
              aux.Change(c, EFFECT_CANNOT_ATTACK)
              {{move}}
              if not c:HasFlagEffect(1) then burn(e, p) end
            end})
            """);
        scene.Field(0, card).Begin().Do(IdleCommand.Activate, card).Do(IdleCommand.Activate, card);
        Assert.Equal(isNew ? 7800 : 7900, scene.Table[1].LifePoints);
        if (isNew) Activate(card);
        Assert.Equal(lifeLeft, scene.Table[1].LifePoints);
        Assert.Equal(!isNew, scene.Duel.Values.Is(Change.CannotAttack, scene.Table[0].Monsters.First(monster => monster is not null)!));
    }

    [Theory]
    [InlineData("Duel.Banish(m) Duel.ReturnToField(m)")]
    [InlineData("Duel.TakeControl(m, p)")]
    public void Rule_4_2_an_attack_ends_with_the_attacker(string escape)
    {
        var trap = With(Spells.Trap, $"Activation{{event = EVENT_ATTACK_DECLARED, operation = function(_, p) local m = Duel.GetAttacker() {escape} end}}");
        scene.Field(0, Strong).Field(1, Plain).Backrow(1, trap).Begin().Responds = true;
        scene.Attack(Strong, Plain).Chain(trap);
        Assert.Equal((8000, GameMessage.SelectBattleCmd), (scene.Table[1].LifePoints, scene.Prompt));
    }

    /// <summary>Each monster tells its player's opponent: 1 for a victory, 10 for a defeat.</summary>
    [Theory]
    [InlineData("", 7990, 7999)]
    [InlineData("c:RegisterEffect(Effect.Continuous{code = EFFECT_REPLACES_DESTRUCTION, must = true, operation = aux.NULL})", 8000, 8000)]
    public void Rule_4_5_who_destroyed_and_who_fell(string rescue, int lifeOfVictor, int lifeOfLoser)
    {
        const string tell = """
            c:RegisterEffect(Effect.Trigger{event = EVENT_DESTROYED_IN_BATTLE, must = true, operation = function(_, p) Duel.Damage(1 - p, 1) end})
            c:RegisterEffect(Effect.Trigger{event = EVENT_DESTROYED_BY_BATTLE, must = true, operation = function(_, p) Duel.Damage(1 - p, 10) end})
            """;
        int attacker = scene.Scripted(Monster, tell + "\n" + rescue), target = scene.Scripted(Monster with { Attack = 1501 }, tell);
        scene.Field(0, attacker).Field(1, target).Begin().Attack(attacker, target);
        Assert.Equal((lifeOfVictor, lifeOfLoser - 1), (scene.Table[1].LifePoints, scene.Table[0].LifePoints));
    }

    [Theory]
    [InlineData("Duel.Banish(m) Duel.ReturnToField(m)", 1500)]
    [InlineData("Duel.MoveMonster(m)", 1200)]
    public void Rule_6_2_a_lasting_target_is_lost(string move, int attack)
    {
        var snare = scene.Scripted(Spells.Continuous, """
            c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, targetRange = TARGETED, value = -300})
            c:RegisterEffect(Effect.Watcher{event = EVENT_TARGET_LEFT, operation = function(_, p) Duel.Damage(p, 1) end})
            """);
        var monster = scene.Card(Monster);
        var spell = Spell($"local m = {Own}[1] Duel.SetCardTarget(Duel.GetCards(p, LOCATION_SZONE)[1], m) {move}");
        scene.Field(0, monster).Backrow(0, snare).Hand(0, spell).Begin();
        scene.Duel.Do.Turn(scene.Table[0].Spells[0]!, CardPosition.FaceUpAttack);
        Activate(spell);
        Assert.Equal(attack, scene.Duel.Values.Attack(scene.Table[0].Monsters.First(card => card is not null)!));
        Assert.Equal(attack == 1500 ? 7999 : 8000, scene.Table[0].LifePoints);
    }

    [Theory]
    [InlineData("Duel.TakeControl(m, p)", true)]
    [InlineData("Duel.SwapControl(m, Duel.GetCards(p, LOCATION_MZONE)[1])", true)]
    [InlineData("Duel.Banish(m) Duel.ReturnToField(m)", false)]
    public void Rule_6_9_a_target_that_changes_sides(string escape, bool isHit)
    {
        var blast = With(Spells.Normal, "Activation{target = aux.Target(nil, 0, LOCATION_MZONE), operation = function(e) Duel.Destroy(e:GetTargets()) end}");
        var trap = With(Spells.Trap, $"Activation{{event = EVENT_CHAINING, operation = function(_, p) local m = Duel.GetChainTargets()[1] {escape} end}}");
        scene.Field(0, Plain).Field(1, Strong).Hand(0, blast).Backrow(0, trap).Begin().Responds = true;
        Activate(blast).Choose(Strong).Chain(trap);
        Assert.Equal(isHit ? [Strong] : [], Codes(1, CardLocation.Grave));
    }

    [Theory]
    [InlineData("", 1)]
    [InlineData("Duel.SendToHand(m)", 1)]
    [InlineData("Duel.SendToGrave(m)", 0)]
    [InlineData("Duel.Banish(m)", 0)]
    public void Rule_6_18_what_can_be_destroyed(string before, int destroyed)
    {
        var spell = Spell($"local m = {Own}:First() {before} Duel.Damage(1 - p, Duel.Destroy(m))");
        scene.Field(0, Plain).Hand(0, spell).Begin();
        Activate(spell);
        Assert.Equal(8000 - destroyed, scene.Table[1].LifePoints);
    }

    [Theory]
    [InlineData("", CardLocation.MonsterZone)]
    [InlineData("Duel.ChangePosition(m, POS_FACEDOWN_DEFENSE)", CardLocation.MonsterZone)]
    [InlineData("aux.BanishUntil(p, m)", CardLocation.MonsterZone)]
    [InlineData("aux.Borrow(m, 1 - p)", CardLocation.MonsterZone)]
    [InlineData("Duel.CloseZones(1 - p, ZONES_MONSTER)", CardLocation.Grave)]
    public void Rule_6_19_a_borrowed_monster_goes_home(string meanwhile, CardLocation place)
    {
        var spell = Spell($"local m = Duel.GetCards(p, 0, LOCATION_MZONE):First() aux.Borrow(m, p) {meanwhile}");
        scene.Field(1, Plain).Hand(0, spell).Begin();
        var card = scene.Table[1].Monsters[0]!;
        Activate(spell).EndTurn();
        Assert.Equal((1, place), (card.Controller, card.Location));
    }

    [Fact]
    public void Rule_6_9_a_monster_moves()
    {
        var spell = Spell($"local m = {Own}:First() aux.Change(m, EFFECT_ADD_ATTACK, 1) Duel.MoveMonster(m, 0x11)");
        scene.Field(0, Plain).Hand(0, spell).Begin().Do(IdleCommand.Activate, spell);
        Assert.Equal(1001, scene.Duel.Values.Attack(scene.Table[0].Monsters[4]!));
        Assert.True(scene.Offers(IdleCommand.ChangePosition, Plain));
    }

    [Fact]
    public void Rule_6_10_counting_as_another_card()
    {
        var twin = With(Monster, $"Continuous{{code = EFFECT_SET_CODE, value = {Strong}, condition = aux.TRUE}}");
        var spell = Spell($"Duel.Destroy(Duel.Find(Card.IsCode, p, LOCATION_MZONE | LOCATION_HAND, 0, nil, -1, -2, -3, -4, -5, -6, {Strong}))");
        scene.Field(0, twin).Hand(0, spell, twin).Begin();
        var record = scene.Duel.QueryCard(0, CardLocation.MonsterZone, 0, Query.Alias);
        Assert.Equal(Strong, BitConverter.ToInt32(record[^4..]));
        Activate(spell);
        Assert.Empty(Codes(0, CardLocation.MonsterZone));
        Assert.Equal([twin], Codes(0, CardLocation.Hand));
    }

    [Fact]
    public void Rule_6_11_a_column_is_negated()
    {
        var trap = With(Spells.Trap, "Activation{operation = function(_, p) Duel.Damage(1 - p, 1 << Duel.CountCards(p, LOCATION_GRAVE)) end}");
        var hush = With(Spells.Trap, "Activation{operation = function(e, p) aux.NegateColumn(e:GetHandler(), p) end}");
        scene.Backrow(0, hush).Backrow(1, trap, trap, trap, trap, trap).Begin().Do(IdleCommand.Activate, hush);
        Assert.Equal([1 << 8 | 1 << 28], scene.Hints(HintKind.Zone));
        scene.Responds = true;
        scene.EndTurn().Answer(4).Pass();
        Assert.Equal(8000, scene.Table[0].LifePoints);
        scene.Answer(0).Pass();
        Assert.Equal(7998, scene.Table[0].LifePoints);
    }

    [Theory]
    [InlineData("EFFECT_CANNOT_BANISH", 2, 0)]
    [InlineData("EFFECT_CANNOT_SEARCH", 1, 1)]
    public void Rule_6_12_bans(string ban, int inHand, int banished)
    {
        var guard = With(Monster, $"Continuous{{code = {ban}, targetRange = {{0, 1}}}}");
        var costly = With(Spells.Trap, "Activation{cost = aux.BanishCost(nil, LOCATION_MZONE)}");
        var seeker = With(Spells.Trap, "Activation{possible = aux.Exists(aux.CanSearch(), LOCATION_DECK)}");
        var spell = Spell($"Duel.Banish({Own}) Duel.SendToHand(Duel.GetTopCards(p, 1)) Duel.Draw(p, 1)");
        scene.Field(1, guard).Field(0, Plain).Backrow(0, costly, seeker).Hand(0, spell).Begin();
        Assert.Equal((banished == 1, banished == 0), (scene.Offers(IdleCommand.Activate, costly), scene.Offers(IdleCommand.Activate, seeker)));
        Activate(spell);
        Assert.Equal((inHand, banished), (scene.Table[0].Hand.Count, scene.Table[0].Banished.Count));
    }

    [Fact]
    public void Rule_6_12_nothing_is_banished_in_place_of_the_graveyard()
    {
        var wind = With(Monster, "Continuous{code = EFFECT_GOES_ELSEWHERE, value = LOCATION_REMOVED, targetRange = {LOCATION_ONFIELD, 0}}");
        var guard = With(Monster, "Continuous{code = EFFECT_CANNOT_BANISH, targetRange = {1, 1}}");
        var spell = Spell($"Duel.SendToGrave({Own})");
        scene.Field(0, wind, Plain).Field(1, guard).Hand(0, spell).Begin();
        Activate(spell);
        Assert.Equal((3, 0), (scene.Table[0].Grave.Count, scene.Table[0].Banished.Count));
    }

    [Theory]
    [InlineData("POS_FACEUP_ATTACK", 7900)]
    [InlineData("POS_FACEDOWN", 8000)]
    public void Rule_6_13_banished_face_down(string position, int life)
    {
        var card = With(Monster, "Trigger{event = EVENT_BANISHED, must = true, operation = function() Duel.Damage(1, 100) end}");
        var spell = Spell($"Duel.Banish({Own}, {position})");
        scene.Field(0, card).Hand(0, spell).Begin().Do(IdleCommand.Activate, spell);
        Assert.Equal(life, scene.Table[1].LifePoints);
    }

    [Fact]
    public void Rule_6_14_a_zone_with_hint_0()
    {
        var spell = Spell("Duel.CloseZones(1 - p, Duel.SelectZone(p, Duel.GetFreeZones(1 - p, LOCATION_MZONE) << 16, 0) >> 16)");
        scene.Field(1, Plain).Hand(0, spell).Begin().Do(IdleCommand.Activate, spell);
        Assert.Equal(0, scene.Hints(HintKind.Select)[^1]);
        Assert.True(scene.Answer(1, (byte)CardLocation.MonsterZone, 0).IsRefused);
        Assert.Equal(1 << 3, scene.Answer(1, (byte)CardLocation.MonsterZone, 3).Table[1].ClosedZones);
    }

    /// <summary>Whoever may not know where the cards went leaves counters and material where they lay.</summary>
    [Fact]
    public void Rule_6_17_marked_cards_are_not_shuffled()
    {
        var spell = Spell($"local g = {Own} g[1]:AddCounter(1, 1) Duel.Attach(g[2], Duel.GetTopCards(p, 1)) for _ = 1, 9 do Duel.ShuffleSetCards(g) end");
        scene.FaceDown(0, Plain, Plain, Plain, Plain).Hand(0, spell).Begin();
        var (before, messages) = (scene.Table[0].Monsters.ToArray(), scene.Forget());
        Activate(spell);
        Assert.Equal(before[..2], scene.Table[0].Monsters[..2]);
        Assert.Equal(9, messages.Heard.Count(message => message == GameMessage.ShuffleSetCard));
    }

    [Theory]
    [InlineData("", 0b111)]
    [InlineData("Duel.SendToGrave(g[1])", 0b110)]
    [InlineData("Duel.Attach(g[1], g[2])", 0b011)]
    [InlineData("Duel.SendToGrave(g) Duel.CloseZones(1 - p, 0x8, g[1])", 0)]
    public void Rule_6_16_zones_stay_closed_while_any_card_holds_them(string afterwards, int closed)
    {
        var spell = Spell($"local g = Duel.GetCards(p, LOCATION_MZONE, 0) Duel.CloseZones(1 - p, 0x3, g[1]) Duel.CloseZones(1 - p, 0x6, g[2]) {afterwards}");
        scene.Field(0, Plain).Field(0, Plain).Hand(0, spell).Begin().Do(IdleCommand.Activate, spell);
        Assert.Equal(closed, scene.Table[1].ClosedZones);
    }
}
