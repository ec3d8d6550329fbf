using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>What scripts of strangers can do wrong, and what that costs.</summary>
public sealed class SandboxTests : IDisposable
{
    private static readonly int Plain = CardPool.Monster(4, 1000);
    private readonly Scene scene = new();

    public void Dispose() => scene.Dispose();

    [Theory]
    [InlineData("while true do end", "runs too long")]
    [InlineData("local function f() pcall(f) pcall(f) end f()", "global 'pcall'")]
    [InlineData("while true do table.unpack(_G, 1, 4000) end", "runs too long")]
    [InlineData("table.unpack({}, 1, 900000)", "too many values")]
    [InlineData("local t = {} for i = 40, 0, -1 do t[1 << i] = 1 end table.insert(t, 1, 0)", "runs too long|not enough memory")]
    [InlineData("local t = {} for i = 40, 0, -1 do t[1 << i] = 1 end table.remove(t, 1)", "runs too long")]
    [InlineData("local t = {} for i = 30, 0, -1 do t[1 << i] = 1 end while true do Duel.CanTakeZone(c, p, t) end", "runs too long")]
    [InlineData("local s = 'x' for _ = 1, 22 do s = s .. s end while true do local _ = s < s end", "not enough memory")]
    [InlineData("local s = 'x' for _ = 1, 13 do s = s .. s end local t = s .. 'y' while true do local _ = s < t end", "runs too long")]
    [InlineData("while true do for _ = 1, 1000000 do end Duel.Damage(p, 0) end", "too long")]
    [InlineData("for _ = 1, 400000 do c:GetCode() end", "runs too long")]
    [InlineData("local s = 'x' for _ = 1, 11 do s = s .. s end while true do Debug.ShowHint(s) end", "together run too long")]
    [InlineData("while true do Card.GetCode(1) end", "has to be a card")]
    [InlineData("while true do c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK}) end", "too many effects")]
    [InlineData("while true do Duel.CreateToken(p, id) end", "too many cards|too long")]
    [InlineData("string.format('%5p', 'x')", "differs from duel to duel")]
    [InlineData("Group.__tostring = error error(Group.Of())", "an error without words")]
    [InlineData("Group.__close = function() while true do end end local g <close> = Group.Of()", "non-closable")]
    [InlineData("Group.__index = function() while true do end end error(#{table.unpack(Group.Of(), 1, 2)} .. ' values')", "0 values")]
    [InlineData("Effect.__gc = Duel.GetTurn for _ = 1, 40000 do Effect.Continuous{} end Duel.Damage(p, 0) error('alive')", "alive")]
    [InlineData("Duel.AnnounceCard(2, true)", "no card can be declared")]
    [InlineData("Duel.AnnounceRace(p, 1 << 30)", "nothing to choose from")]
    [InlineData("Duel.SelectCounters(128, Duel.GetCards(p, 0xFF))", "")]
    [InlineData("Duel.SelectOneOrStop(p, c, c)", "nothing to choose from")]
    [InlineData("Duel.SelectSum(p, c, 129, 1, 1, 0, false, {}, 1)", "too large")]
    [InlineData("Duel.SelectSum(p, c, 1, 1, 1, 0, false, {}, 129)", "")]
    [InlineData("Duel.SelectSum(p, Duel.GetCards(p, 0xFF), 1, 2, 1, 0, true, {}, 1, 1)", "")]
    [InlineData("table.sort({1, 2, 3}, function() while true do end end)", "runs too long")]
    [InlineData("while true do Duel.ShuffleHand(p) end", "too long")] // or its time together with the rules is over first
    [InlineData("while true do Duel.Damage(p, 0) end", "too long")]
    [InlineData("local s = 'x' while true do s = s .. s end", "not enough memory|too long")]
    [InlineData("local s = 'x' for _ = 1, 13 do s = s .. s end Debug.ShowHint(s)", "too long")]
    [InlineData("local s = ('x'):rep(1 << 62)", "attempt to call a nil value")]
    [InlineData("local function f() return 1 + f() end f()", "not enough memory|too long")] // on a busy machine its time is over first
    [InlineData("local nothing = nil; nothing.x = 1", "script/c1.lua:5")]
    [InlineData("Duel.Destroy(12)", "")]
    [InlineData("Duel.SetCardTarget(1, 2)", "has to be a card")]
    [InlineData("for _ in pairs({[{}] = 1}) do end", "has no order")]
    [InlineData("Duel.RegisterEffect(Effect.Ignition{operation = aux.NULL}, p)", "registered to a card")]
    [InlineData("Duel.RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, targetRange = EQUIPPED}, p)", "registered to a card")]
    public void A_mistake_costs_one_effect_and_a_log_line(string mistake, string problem)
    {
        var spell = scene.Scripted(Spells.Normal, $"c:RegisterEffect(Effect.Activation{{operation = function(e, p)\n{mistake}\nend}})");
        scene.Hand(0, spell, Plain).Begin().Do(IdleCommand.Activate, spell);
        // A card that it makes when its time is over has a line of its own.
        if (problem.Length > 0) Assert.Matches(problem, Assert.Single(scene.Problems, said => said.StartsWith("Script of", StringComparison.Ordinal)));
        else Assert.Empty(scene.Problems); // nothing can be asked, and so nothing is
        Assert.Equal(spell, scene.Table[0].Grave.Single().Code);
        scene.Do(IdleCommand.Summon, Plain);
        Assert.Equal(Plain, scene.Table[0].Monsters[0]!.Code);
    }

    /// <summary>People find no such card, and whoever cannot answer loses by time.</summary>
    [Fact]
    public void Nobody_has_to_declare_a_card_that_counts_as_another()
    {
        var twin = scene.Scripted(new CardData { Code = 500, Alias = 100, Type = CardType.Monster, Level = 4 }, "");
        var spell = scene.Scripted(Spells.Normal, $$"""
            c:RegisterEffect(Effect.Activation{operation = function(_, p) Duel.AnnounceCard(1 - p, {{twin}}, OPCODE_ISCODE) end})
            """);
        scene.Hand(0, spell).Begin().Do(IdleCommand.Activate, spell);
        Assert.Contains("no card can be declared", Assert.Single(scene.Problems), StringComparison.Ordinal);
    }

    /// <summary>Their window would wait for more cards than it lets them choose.</summary>
    [Fact]
    public void Nobody_has_to_choose_more_cards_than_they_may()
    {
        var spell = scene.Scripted(Spells.Normal, """
            c:RegisterEffect(Effect.Activation{operation = function(_, p) Duel.SelectOneOrStop(p, Duel.GetCards(p, LOCATION_DECK), {}, false, false, 5, 3) end})
            """);
        scene.Hand(0, spell).Begin().Do(IdleCommand.Activate, spell);
        var body = scene.PromptBody;
        var prompt = SelectUnselect.Read(ref body);
        Assert.Equal((3, 3), (prompt.Min, prompt.Max));
    }

    [Theory]
    [InlineData("while true do end")]
    [InlineData("while true do Card.GetCode(c) end")]
    [InlineData("while true do Duel.Damage(p, 0) end")]
    public void Even_a_trusted_script_may_not_run_for_ever(string mistake)
    {
        scene.TrustsCards = true;
        var spell = scene.Scripted(Spells.Normal, $"c:RegisterEffect(Effect.Activation{{operation = function(e, p) {mistake} end}})");
        scene.Hand(0, spell, Plain).Begin().Do(IdleCommand.Activate, spell);
        Assert.Contains("runs too long", Assert.Single(scene.Problems));
        scene.Do(IdleCommand.Summon, Plain);
    }

    /// <summary>It takes the square of the condition's length to compile one, and a deck can have a hundred such cards.</summary>
    [Fact]
    public void Scripts_that_take_long_to_compile_hold_no_duel()
    {
        var condition = string.Concat(Enumerable.Repeat("c or ", 13_000));
        scene.Deck(0, [.. Enumerable.Range(0, 40).Select(_ => scene.Scripted(Spells.Normal, $"if {condition} c then end"))]);
        Assert.Contains("together run too long", scene.Problems[^1]);
        scene.Hand(0, Plain).Begin().Do(IdleCommand.Summon, Plain);
    }

    [Fact]
    public void A_deck_whose_scripts_use_up_their_time_keeps_no_card_of_the_other_player_from_working()
    {
        var slow = scene.Scripted(new CardData { Type = CardType.Monster, Level = 1 }, """
            c:RegisterEffect(Effect.Quick{range = LOCATION_GRAVE, condition = function() for _ = 1, 400000 do end return false end, operation = function() end})
            """);
        var spell = scene.Scripted(Spells.Normal, "c:RegisterEffect(Effect.Activation{condition = function() return true end, operation = function() end})");
        scene.Hand(0, Plain, spell).Grave(1, [.. Enumerable.Repeat(slow, 60)]).Begin().Do(IdleCommand.Summon, Plain);
        Assert.Contains("together run too long", scene.Problems[0]);
        Assert.True(scene.Offers(IdleCommand.Activate, spell));
    }

    [Fact]
    public void A_deck_whose_scripts_say_too_much_keeps_no_card_of_the_other_player_from_working()
    {
        var loud = scene.Scripted(new CardData { Type = CardType.Monster, Level = 1 }, """
            c:RegisterEffect(Effect.Watcher{event = EVENT_NORMAL_SUMMONED, any = true, range = LOCATION_GRAVE, operation = function()
              local text = 'x'
              for _ = 1, 11 do text = text .. text end
              while true do Debug.ShowHint(text) end
            end})
            """);
        const string Script = """
            c:RegisterEffect(Effect.Activation{condition = function() for _ = 1, 300000 do end return true end, operation = function() end})
            """;
        var (spell, last) = (scene.Scripted(Spells.Normal, Script), scene.Scripted(Spells.Normal, Script));
        scene.Hand(0, Plain, spell, last).Grave(1, loud).Begin().Do(IdleCommand.Summon, Plain);
        Assert.Contains("together run too long", scene.Problems[0]);
        Assert.True(scene.Offers(IdleCommand.Activate, last));
    }

    [Fact]
    public void What_a_slow_script_lays_on_the_other_player_runs_in_the_time_of_its_own_deck()
    {
        var slow = scene.Scripted(Spells.Normal, """
            c:RegisterEffect(Effect.Activation{operation = function(e, p)
              local filter = function() for _ = 1, 5000000 do end return false end
              Duel.RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ACTIVATE, targetRange = {0, 1}, filter = filter}, p)
            end})
            """);
        const string script = "c:RegisterEffect(Effect.Activation{condition = function() return true end, operation = function() end})";
        var (spell, last) = (scene.Scripted(Spells.Normal, script), scene.Scripted(Spells.Normal, script));
        scene.Hand(0, [.. Enumerable.Repeat(spell, 4), last]).Hand(1, slow).Begin().EndTurn().Do(IdleCommand.Activate, slow).EndTurn();
        Assert.Contains("together run too long", scene.Problems[0]);
        Assert.True(scene.Offers(IdleCommand.Activate, last));
    }

    [Theory]
    [InlineData("Duel.SelectYesNo(p, 1)", "can only be used while an effect is carried out")]
    [InlineData("Duel.Damage(p, 100)", "can only be used while an effect is carried out")]
    [InlineData("while true do end", "runs too long")]
    [InlineData("error('no')", "no")]
    [InlineData("c:RegisterEffect(Effect.Continuous{})", "cannot add effects")]
    public void A_condition_that_fails_does_not_hold(string condition, string problem)
    {
        var spell = scene.Scripted(Spells.Normal, $"c:RegisterEffect(Effect.Activation{{condition = function(e, p) {condition} return true end}})");
        scene.Hand(0, spell).Begin();
        Assert.False(scene.Offers(IdleCommand.Activate, spell));
        Assert.Contains(problem, scene.Problems[0]);
    }

    [Fact]
    public void A_misspelled_name_is_reported_once_for_each_line()
    {
        var monster = scene.Scripted(new CardData { Type = CardType.Monster, Level = 1 }, """
            c:RegisterEffect(Effect.Ignition{event = EVENT_TYPO, cost = aux.TributSelf, operation = c.typo, condition = function()
              return nothing ~= PLACE_TYPO
            end})
            """);
        scene.Hand(0, monster, monster).Begin().Do(IdleCommand.Summon, monster);
        Assert.Equal(
            [
                "there is no constant EVENT_TYPO", "there is no aux.TributSelf", "there is no Card.typo", "an effect has no operation, and does nothing",
                "there is no constant PLACE_TYPO",
            ],
            scene.Problems.Select(problem => problem.Split(": ")[^1]));
        Assert.All(scene.Problems, problem => Assert.Matches(@"^script/c\d+\.lua:\d+: ", problem));
    }

    [Theory]
    [InlineData("this is no Lua", "syntax error")]
    [InlineData("c:RegisterEffect(Effect.Ignition{count = 1, kye = 1})", "no entry 'kye'")]
    [InlineData("c:RegisterEffect(Effect.Ignition{aux.PayLife(100)})", "no entry '1'")]
    [InlineData("c:RegisterEffect(Effect.Trigger{event = {1004, 1005, 1006, 1007, 1008}})", "at most 4 events")]
    [InlineData("c.RegisterEffect(Effect.Continuous{})", "script/c1.lua:")] // although the shared script fails
    [InlineData("Debug.AddCard(id, 0, 0, LOCATION_DECK, 0, POS_FACEDOWN)", "cannot make cards")]
    [InlineData("Duel.CreateToken(0, id)", "cannot make cards")]
    public void A_script_that_does_not_load_leaves_a_plain_card(string script, string problem)
    {
        var monster = scene.Scripted(new CardData { Type = CardType.Monster, Level = 1 }, script);
        scene.Hand(0, monster).Begin().Do(IdleCommand.Summon, monster);
        Assert.Contains(problem, scene.Problems[0]);
        Assert.Equal(monster, scene.Table[0].Monsters[0]!.Code);
    }

    [Fact]
    public void Nothing_reaches_out()
    {
        const string Forbidden =
            "io os debug package require load loadfile dofile loadstring getmetatable setmetatable rawset next coroutine collectgarbage print pcall "
            + "math.random string.find string.gsub string.rep string.dump table.move";
        var spell = scene.Scripted(Spells.Normal, $$"""
            for _, name in ipairs {{{string.Join(", ", Forbidden.Split(' ').Select(name => $"{{\"{name}\", {name}}}"))}}} do
              if name[2] ~= nil then error(name[1] .. " is there") end
            end
            """);
        scene.Hand(0, spell).Begin();
        Assert.Empty(scene.Problems);
    }

    [Fact]
    public void Values_that_depend_on_each_other_in_a_circle_come_to_an_end()
    {
        var mirror = scene.Scripted(new CardData { Type = CardType.Monster | CardType.Effect, Level = 4, Attack = 1000 }, """
            c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = function(m)
              local other = Duel.GetCards(1 - m:GetControler(), LOCATION_MZONE):First()
              return other and other:GetAttack() or 0
            end})
            """);
        scene.Field(0, mirror).Field(1, mirror).Begin();
        Assert.Equal(3000, scene.Duel.Values.Attack(scene.Table[0].Monsters[0]!)); // the other one's, which sees it without its effect
        Assert.Empty(scene.Problems);
    }

    [Fact]
    public void A_value_that_depends_on_too_many_others_is_stopped()
    {
        var link = scene.Scripted(new CardData { Type = CardType.Monster | CardType.Effect, Level = 4, Attack = 100 }, """
            c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, range = LOCATION_GRAVE, value = function(m)
              local next = Duel.GetCards(0, LOCATION_GRAVE)[m:GetSequence() + 2]
              return next and next:GetAttack() or 0
            end})
            """);
        scene.Grave(0, [.. Enumerable.Repeat(link, 30)]).Begin();
        Assert.InRange(scene.Duel.Values.Attack(scene.Table[0].Grave[0]), 100, 3000);
        Assert.Contains("too many others", scene.Problems[0]);
    }

    [Fact]
    public void A_card_keeps_a_target_once_however_often_it_is_told_to()
    {
        var monster = scene.Scripted(new CardData { Type = CardType.Monster | CardType.Effect, Level = 4 },
            "c:RegisterEffect(Effect.Ignition{operation = function() for _ = 1, 100 do c:SetCardTarget(c) end end})");
        scene.Field(0, monster).Begin().Do(IdleCommand.Activate, monster);
        Assert.Single(scene.Table[0].Monsters[0]!.LastingTargets);
    }

    [Fact]
    public void Many_runs_together_change_no_value_without_end()
    {
        var spell = scene.Scripted(Spells.Normal, """
            for _ = 1, 5 do Duel.RegisterEffect(Effect.Watcher{event = EVENT_PHASE_BEGINS, operation = function()
              for _ = 1, 450 do Duel.RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, targetRange = LOCATION_MZONE, value = 1}, 0) end
            end}, 0) end
            """);
        scene.Hand(0, spell).Field(0, Plain).Begin();
        Assert.Contains("too many effects change the same", scene.Problems[0]);
        Assert.Equal(3000, scene.Duel.Values.Attack(scene.Table[0].Monsters[0]!));
    }

    [Theory]
    [InlineData("Duel.Destroy(c)", "within each other")]
    [InlineData("for _ = 1, 9 do Duel.Destroy(c) end", "together run too long")]
    public void A_destruction_that_is_replaced_by_itself_comes_to_an_end(string instead, string problem)
    {
        var monster = scene.Scripted(new CardData { Type = CardType.Monster | CardType.Effect, Level = 4 }, $$"""
            c:RegisterEffect(Effect.Continuous{code = EFFECT_REPLACES_DESTRUCTION, must = true, operation = function() {{instead}} end})
            c:RegisterEffect(Effect.Ignition{operation = function() Duel.Destroy(c) end})
            """);
        scene.Field(0, monster).Begin().Do(IdleCommand.Activate, monster);
        Assert.Contains(scene.Problems, line => line.Contains(problem, StringComparison.Ordinal));
        Assert.Equal(GameMessage.SelectIdleCmd, scene.Prompt);
    }

    [Fact]
    public void Rule_1_5_A_duel_in_which_both_players_skip_every_turn_is_a_draw()
    {
        var spell = scene.Scripted(Spells.Normal, "Duel.RegisterEffect(Effect.Continuous{code = EFFECT_SKIP_TURN, targetRange = {1, 1}}, 0)");
        Assert.Equal(2, scene.Hand(0, spell).Begin().Winner);
    }

    [Theory]
    [InlineData("while true do end")]
    [InlineData("s.all = {} while true do s.all = {s.all} end")]
    public void A_value_that_ran_too_long_or_out_of_memory_is_not_asked_again(string mistake)
    {
        var monster = scene.Scripted(new CardData { Type = CardType.Monster | CardType.Effect, Level = 4, Attack = 1000 },
            $"c:RegisterEffect(Effect.Continuous{{code = EFFECT_ADD_ATTACK, value = function() {mistake} end}})");
        scene.Field(0, monster).Begin();
        Assert.Equal(1000, scene.Duel.Values.Attack(scene.Table[0].Monsters[0]!));
        scene.Problems.Clear();
        Assert.Equal(1000, scene.EndTurn().Duel.Values.Attack(scene.Table[0].Monsters[0]!));
        Assert.Empty(scene.Problems);
    }

    [Fact]
    public void Table_functions_work_as_in_plain_Lua()
    {
        var spell = scene.Scripted(Spells.Normal, """
            local t = {"b"}
            table.insert(t, "d") table.insert(t, 1, "a") table.insert(t, 3, "c")
            error(string.format("%s %s %s 5%%p", table.remove(t) .. table.remove(t, 1), table.concat(t, "+"), table.remove({})))
            """);
        scene.Hand(0, spell).Begin();
        Assert.Contains("da b+c nil 5%p", scene.Problems[0]);
    }

    [Fact]
    public void A_script_can_use_the_functions_of_another_card()
    {
        var other = scene.Scripted(Spells.Normal, "", "function s.amount() return 700 + id end");
        var spell =
            scene.Scripted(Spells.Normal, $"c:RegisterEffect(Effect.Activation{{operation = function(_, p) Duel.Damage(1 - p, c{other}.amount()) end}})");
        scene.Hand(0, spell).Begin().Do(IdleCommand.Activate, spell);
        Assert.Empty(scene.Problems);
        Assert.Equal(7300 - other, scene.Table[1].LifePoints);
    }

    [Fact]
    public void Tables_have_one_order()
    {
        var spell = scene.Scripted(Spells.Normal, """
            local text = ""
            for key, value in pairs({b = 1, a = 2, [3] = 3, [-1] = 4, [true] = 5}) do text = text .. tostring(key) .. value .. " " end
            error(text .. tostring({}) .. tostring(aux.TRUE))
            """);
        scene.Hand(0, spell).Begin();
        Assert.Contains("-14 33 a2 b1 true5 tablefunction", scene.Problems[0]);
    }
}
