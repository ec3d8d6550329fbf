/*
 * Checks continuous effects written in Lua: which cards they reach, how long they last, and what
 * they prevent or replace. The tests script a card, place it in the scene, call Begin and then
 * compare computed values, piles, prompts or life points. Attack is read through Duel.Values,
 * which includes the changes in force, so a wrong range or a late reset shows up as a wrong
 * number. The last two tests load puzzle scripts, one during a duel and one before it begins.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>Continuous effects of scripts, and whom they concern.</summary>
public sealed class ChangeTests : IDisposable
{
    /// <summary>
    /// Both are level 4, and their attacks of 1000 and 2000 lie on either side of the scripted
    /// monster's 1500. The battle results below rest on these distances.
    /// </summary>
    private static readonly int Plain = CardPool.Monster(4, 1000), Strong = CardPool.Monster(4, 2000);
    private static readonly CardData Monster = new() { Type = CardType.Monster | CardType.Effect, Level = 4, Attack = 1500 };
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so duels do not share state, and
    /// Dispose ends each one.
    /// </summary>
    private readonly Scene scene = new();

    public void Dispose() => scene.Dispose();

    /// <summary>
    /// Without a targetRange the change concerns its own card; a single location means the owner's
    /// side, and a pair means own side, then opponent's. The filter row fits neither card, as both
    /// are level 4, and it asks for attack while attack is being worked out, which must not loop.
    /// The last row gives 100 * 4 + 8000 // 80 = 500, so 1500 becomes 2000.
    /// </summary>
    [Theory]
    [InlineData("value = 300", 1800, 1000)]
    [InlineData("targetRange = LOCATION_MZONE, value = 300", 1800, 1300)]
    [InlineData("targetRange = LOCATION_MZONE, value = 300, filter = function(m) return m:GetAttack() > 0 and m:IsLevelBelow(3) end", 1500, 1000)]
    [InlineData("targetRange = {0, LOCATION_MZONE}, value = 300", 1500, 1000)]
    [InlineData("value = function(m, e) return 100 * m:GetLevel() + Duel.GetLP(0) // 80 end", 2000, 1000)]
    public void Whom_a_change_concerns(string change, int own, int other)
    {
        var card = scene.Scripted(Monster, $"c:RegisterEffect(Effect.Continuous{{code = EFFECT_ADD_ATTACK, {change}}})");
        scene.Field(0, card, Plain).Begin();
        Assert.Equal((own, other), (scene.Duel.Values.Attack(scene.Table[0].Monsters[0]!), scene.Duel.Values.Attack(scene.Table[0].Monsters[1]!)));
    }

    /// <summary>
    /// The effect lies with player 1 and reaches player 0's monsters above 1500, so Plain with 1000
    /// stays free and Strong with 2000 is held.
    /// </summary>
    [Fact]
    public void Players_are_told_which_monsters_an_effect_keeps_from_attacking()
    {
        var card = scene.Scripted(Monster, """
            c:RegisterEffect(Effect.Continuous{
              code = EFFECT_CANNOT_ATTACK, targetRange = {0, LOCATION_MZONE}, filter = function(m) return m:GetAttack() > 1500 end,
            })
            """);
        scene.Field(0, Plain, Strong).Field(1, card).Begin();
        Assert.Equal((false, true), (IsHeld(0), IsHeld(1)));

        // The status is the last four bytes of the answer. Its highest bit marks a held monster,
        // and read as a signed number that bit makes the value negative.
        bool IsHeld(int zone) => BitConverter.ToInt32(scene.Duel.QueryCard(0, CardLocation.MonsterZone, zone, Query.Status)[^4..]) < 0;
    }

    /// <summary>The other player's spell destroys every monster it reaches.</summary>
    [Theory]
    [InlineData("code = EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT", false)]
    [InlineData("code = EFFECT_UNAFFECTED, from = aux.FromOpponent", false)]
    [InlineData("code = EFFECT_UNAFFECTED, from = function(source) return source:IsTrap() end", true)]
    [InlineData("code = EFFECT_CANNOT_BE_DESTROYED_BY_BATTLE", true)]
    public void Rule_6_5_what_protects_from_an_effect(string protection, bool isDestroyed)
    {
        // Protection must match the source and the manner: storm is a spell, so being unaffected
        // by traps does not help, nor does safety from battle.
        var card = scene.Scripted(Monster, $"c:RegisterEffect(Effect.Continuous{{{protection}}})");
        var storm = scene.Scripted(Spells.Normal, """
            c:RegisterEffect(Effect.Activation{operation = function(_, p) Duel.Destroy(Duel.GetCards(p, 0, LOCATION_MZONE)) end})
            """);
        scene.Hand(0, storm).Field(1, card, Plain).Begin().Do(IdleCommand.Activate, storm);
        Assert.Equal(isDestroyed, scene.Table[1].Monsters[0] is null);
        // The unprotected neighbour is the control: it falls in each case, which shows that storm
        // resolved and that the first monster survived through its own effect.
        Assert.Null(scene.Table[1].Monsters[1]);
    }

    /// <summary>Each negates all monsters but itself.</summary>
    [Fact]
    public void Rule_6_6_of_two_that_negate_each_other_the_first_counts()
    {
        // Here c is the card whose script is running, so each copy spares itself and reaches the
        // rest on both sides.
        const string hush = """
            c:RegisterEffect(Effect.Continuous{
              code = EFFECT_NEGATED, targetRange = {LOCATION_MZONE, LOCATION_MZONE}, filter = function(m) return m ~= c end,
            })
            """;
        var (first, second) = (scene.Scripted(Monster, hush), scene.Scripted(Monster, hush));
        scene.Field(1, first).Field(0, second, Plain).Begin();
        Assert.False(scene.Duel.Values.IsNegated(scene.Table[1].Monsters[0]!));
        // The first on the field keeps its effect and silences the second, so Plain is negated by
        // the first alone.
        Assert.Equal([true, true], scene.Table[0].Monsters.Take(2).Select(card => scene.Duel.Values.IsNegated(card!)));
        scene.Duel.Do.SendToGrave(scene.Table[1].Monsters[0]!, Cause.Rule(1));
        // Once the first has gone, the second must come back to life. Plain therefore stays
        // negated, now by the second; a result kept from before the move would show up in the
        // second's own value.
        Assert.Equal([false, true], scene.Table[0].Monsters.Take(2).Select(card => scene.Duel.Values.IsNegated(card!)));
    }

    /// <summary>
    /// The trigger lifts 1500 to 2500 against Strong's 2000, which costs player 1 500 points.
    /// RESET_BATTLE then takes the 1000 away again, so the attack read afterwards is 1500.
    /// </summary>
    [Fact]
    public void A_change_for_one_battle_ends_with_it()
    {
        var card = scene.Scripted(Monster, """
            c:RegisterEffect(Effect.Trigger{event = EVENT_ATTACK_DECLARED, must = true,
                operation = function(e) aux.Change(e:GetHandler(), EFFECT_ADD_ATTACK, 1000, RESET_BATTLE) end})
            """);
        scene.Field(0, card).Field(1, Strong).Begin().Attack(card, Strong);
        Assert.Equal((7500, 1500), (scene.Table[1].LifePoints, scene.Duel.Values.Attack(scene.Table[0].Monsters[0]!)));
    }

    [Fact]
    public void Equipment_lasts_as_long_as_its_bearer()
    {
        // The script gets its equip activation from aux.AddEquip, and the range EQUIPPED ties the
        // 700 to the bearer. Of two identical monsters the first is chosen, and the second must
        // stay at 1000.
        var blade = scene.Scripted(new CardData { Type = CardType.Spell | CardType.Equip }, """
            aux.AddEquip(c)
            c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, targetRange = EQUIPPED, value = 700})
            """);
        scene.Hand(0, blade).Field(0, Plain, Plain).Field(1, Strong).Begin().Do(IdleCommand.Activate, blade).Choose(Plain);
        var bearer = scene.Table[0].Monsters[0]!;
        Assert.Equal((1700, 1000), (scene.Duel.Values.Attack(bearer), scene.Duel.Values.Attack(scene.Table[0].Monsters[1]!)));
        // The bearer has to lose for the test to work: 1700 is still below 2000. The grave then
        // shows the order, monster first and its equipment after it.
        scene.Attack(Plain, Strong);
        Assert.Equal([Plain, blade], scene.Table[0].Grave.Select(card => card.Code));
    }

    /// <summary>
    /// The blade has to notice its own destruction although its bearer falls in the same battle.
    /// Plain loses the fight, so player 1 takes no battle damage and the single missing point can
    /// come from the watcher alone.
    /// </summary>
    [Fact]
    public void Rule_5_10_equipment_that_falls_with_its_bearer_in_battle()
    {
        var blade = scene.Scripted(new CardData { Type = CardType.Spell | CardType.Equip }, """
            aux.AddEquip(c)
            c:RegisterEffect(Effect.Watcher{event = EVENT_DESTROYED, operation = function(_, p) Duel.Damage(1 - p, 1) end})
            """);
        scene.Hand(0, blade).Field(0, Plain).Field(1, Strong).Begin().Do(IdleCommand.Activate, blade).Choose(Plain).Attack(Plain, Strong);
        Assert.Equal(7999, scene.Table[1].LifePoints);
    }

    /// <summary>
    /// The bearer stays on the field and is merely turned over, so the blade goes to the grave
    /// because of the position and not because its bearer left.
    /// </summary>
    [Fact]
    public void Rule_6_2_equipment_falls_off_a_card_that_is_turned_face_down()
    {
        var blade = scene.Scripted(new CardData { Type = CardType.Spell | CardType.Equip }, "aux.AddEquip(c)");
        var hush = scene.Scripted(Spells.Normal, """
            c:RegisterEffect(Effect.Activation{operation = function(_, p) Duel.ChangePosition(Duel.GetCards(p, LOCATION_MZONE), POS_FACEDOWN_DEFENSE) end})
            """);
        scene.Hand(0, blade, hush).Field(0, Plain).Begin().Do(IdleCommand.Activate, blade).Choose(Plain).Do(IdleCommand.Activate, hush);
        Assert.Contains(blade, scene.Table[0].Grave.Select(card => card.Code));
    }

    [Fact]
    public void Something_else_in_place_of_a_destruction()
    {
        // The filter leaves out the guard itself, and possible demands more than 500 points so
        // that the payment in operation can be met. Within operation, e:GetTargets() holds the
        // monster that was about to be destroyed.
        var guard = scene.Scripted(Monster, """
            c:RegisterEffect(Effect.Continuous{
              code = EFFECT_REPLACES_DESTRUCTION, targetRange = LOCATION_MZONE, filter = function(m, e) return m ~= e:GetHandler() end,
              possible = function(_, p) return Duel.GetLP(p) > 500 end,
              operation = function(e, p)
                Duel.PayLife(p, 500)
                aux.Change(e:GetTargets():First(), EFFECT_ADD_ATTACK, 100)
              end,
            })
            """);
        scene.Field(0, Plain, guard).Field(1, Strong).Begin().Attack(Plain, Strong);
        Assert.Equal(GameMessage.SelectEffectYn, scene.Prompt);
        scene.Yes();
        // Replacing the destruction does not undo the battle damage: 8000 - 1000 from the fight -
        // 500 paid gives 6500. The rescued monster keeps its place and goes from 1000 to 1100.
        Assert.Equal((6500, 1100), (scene.Table[0].LifePoints, scene.Duel.Values.Attack(scene.Table[0].Monsters[0]!)));
    }

    [Fact]
    public void A_trap_from_the_hand()
    {
        // The permit works from the hand, and its filter names the cards it allows: those with the
        // script's own code, as long as their controller has nothing on the field.
        var trap = scene.Scripted(Spells.Trap, """
            c:RegisterEffect(Effect.Activation{operation = function(_, p) Duel.Damage(1 - p, 500) end})
            c:RegisterEffect(Effect.Continuous{
              code = EFFECT_PLAYED_FROM_HAND, range = LOCATION_HAND,
              filter = function(self) return self:IsCode(id) and Duel.CountCards(self:GetControler(), LOCATION_ONFIELD) == 0 end,
            })
            """);
        scene.Hand(0, Plain, Plain).Hand(1, trap, trap).Begin();
        scene.Responds = true;
        scene.Do(IdleCommand.Summon, Plain).Chain(trap);
        Assert.Equal(7500, scene.Table[0].LifePoints);
        // The 7500 shows that the first trap has resolved, yet a chain question is open again:
        // with the field empty once more, the second copy in hand meets the condition too.
        Assert.Equal(GameMessage.SelectChain, scene.Prompt);
    }

    [Fact]
    public void A_line_can_be_run_while_the_duel_waits()
    {
        scene.Script("Puzzle/Sandbox/_lp.lua", "Duel.SetLP(1,4000)\n");
        scene.Script("Puzzle/Sandbox/_card.lua", $"Debug.AddCard({Plain},0,0,LOCATION_MZONE,3,POS_FACEUP_ATTACK)\n");
        scene.Begin();
        // The life script has to run first, since the check on the first message below expects its
        // update at the front. An unknown path yields false instead of an exception.
        Assert.True(scene.Duel.LoadScript("Puzzle/Sandbox/_lp.lua") && scene.Duel.LoadScript("Puzzle/Sandbox/_card.lua"));
        Assert.False(scene.Duel.LoadScript("Puzzle/none.lua"));
        Assert.Equal((4000, Plain), (scene.Table[1].LifePoints, scene.Table[0].Monsters[3]!.Code));
        Assert.Equal(GameMessage.LpUpdate, (GameMessage)scene.Duel.TakeMessages()[0]);
    }

    /// <summary>
    /// The script must be loaded before Begin, which then starts from the field it describes. It
    /// deals twenty cards to each deck itself, so no fillers are asked for. The 4 given to
    /// ReloadFieldBegin comes back as the duel's Generation.
    /// </summary>
    [Fact]
    public void A_puzzle_where_the_other_player_begins()
    {
        scene.Script("Puzzle/first.lua", $"""
            Debug.ReloadFieldBegin(2,4)
            Debug.SetPlayerInfo(0,8000,0,1)
            Debug.SetPlayerInfo(1,4000,0,1)
            for i=1,20 do Debug.AddCard({Plain},0,0,LOCATION_DECK,0,POS_FACEDOWN_DEFENSE) end
            for i=1,20 do Debug.AddCard({Plain},1,1,LOCATION_DECK,0,POS_FACEDOWN_DEFENSE) end
            Debug.ReloadFieldEnd()
            local skip=Effect.GlobalEffect()
            skip:SetType(EFFECT_TYPE_FIELD)
            skip:SetCode(188)
            skip:SetProperty(EFFECT_FLAG_PLAYER_TARGET+EFFECT_FLAG_ABSOLUTE_TARGET)
            skip:SetTargetRange(1,0)
            skip:SetReset(RESET_PHASE+PHASE_END)
            Duel.RegisterEffect(skip,0)
            Debug.ShowHint("Sandbox")
            """);
        Assert.True(scene.Duel.LoadScript("Puzzle/first.lua"));
        scene.Begin(fillers: 0);
        Assert.Equal((1, 4), (scene.Duel.TurnPlayer, scene.Duel.Generation));
        // The hint comes first although the script asks for it last. Two new turns in a row show
        // player 0's turn being passed over; the effect resets in an end phase, so player 0 gets
        // the next turn after player 1's.
        Assert.Equal([GameMessage.ShowHint, GameMessage.ReloadField, GameMessage.NewTurn, GameMessage.NewTurn], scene.Heard.Take(4));
        scene.EndTurn();
        Assert.Equal(0, scene.Duel.TurnPlayer);
    }
}
