using System.Text;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tests.Rules;

public class ScriptLibraryTests
{
    /// <summary>Scripts stay loaded for the next duel, but what they remember does not.</summary>
    [Fact]
    public void Each_duel_finds_a_script_as_if_it_were_the_first()
    {
        using var cards = new TestCards { TrustsCards = true };
        var counter = cards.Add(new CardData { Type = CardType.Monster | CardType.Effect, Level = 4 }, """
            local s, asked = GetID(), 0
            function s.initial_effect(c)
              c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = function() asked = asked + 1 return asked end})
            end
            """);
        using var engine = new ManagedEngine(cards, scripts: cards);
        for (var i = 0; i < 5; i++)
        {
            using var duel = (ManagedDuel)engine.CreateDuel(1);
            duel.AddCard(counter, 0, 0, CardLocation.MonsterZone, 0, CardPosition.FaceUpAttack);
            Assert.Equal(1, duel.Values.Attack(duel.Table[0].Monsters[0]!));
        }
    }

    /// <summary>The functions of a card are kept for the next duel, where another card takes them that joins at another time.</summary>
    [Fact]
    public void Functions_know_the_card_that_has_them_in_each_duel()
    {
        using var cards = new TestCards { TrustsCards = true };
        var climber = cards.Add(new CardData { Type = CardType.Monster | CardType.Effect, Level = 4 }, """
            function self_table.initial_effect(c)
              c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = function(m) return m == c and c:GetSequence() end})
            end
            """);
        using var engine = new ManagedEngine(cards, scripts: cards);
        foreach (var zones in (int[][])[[0, 1], [1, 0], [2, 1, 0], [4, 3, 2, 1], [3], [1, 4, 0]])
        {
            using var duel = (ManagedDuel)engine.CreateDuel(1);
            foreach (var zone in zones) duel.AddCard(climber, 0, 0, CardLocation.MonsterZone, zone, CardPosition.FaceUpAttack);
            Assert.Equal(zones, zones.Select(zone => duel.Values.Attack(duel.Table[0].Monsters[zone]!)));
        }
    }

    [Fact]
    public void A_card_that_is_known_from_an_earlier_duel_waits_while_scripts_have_no_time_left()
    {
        using var cards = new TestCards { TrustsCards = true };
        var known = cards.Add(new CardData { Type = CardType.Monster | CardType.Effect, Level = 4 }, """
            function self_table.initial_effect(c) c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = function() return 500 end}) end
            """);
        cards.Add("script/endless.lua", "local s = 'x' for _ = 1, 11 do s = s .. s end while true do Debug.ShowHint(s) end");
        using var engine = new ManagedEngine(cards, scripts: cards);
        using (var earlier = engine.CreateDuel(1)) earlier.AddCard(known, 0, 0, CardLocation.MonsterZone, 0, CardPosition.FaceUpAttack);
        using var duel = (ManagedDuel)engine.CreateDuel(1);
        duel.AddCard(known, 0, 0, CardLocation.MonsterZone, 0, CardPosition.FaceUpAttack);
        Assert.False(duel.LoadScript("script/endless.lua"));
        Assert.Equal(0, duel.Values.Attack(duel.Table[0].Monsters[0]!));
        duel.LoadScript("script/constant.lua"); // begins another step, as an answer does
        Assert.Equal(500, duel.Values.Attack(duel.Table[0].Monsters[0]!));
    }

    [Fact]
    public void A_strangers_script_changes_other_cards_in_its_own_duels_only()
    {
        using var cards = new TestCards { TrustsCards = true };
        var stranger = cards.Stranger = cards.Add(new CardData { Type = CardType.Monster | CardType.Effect, Level = 4 }, """
            local usual = Effect.Continuous
            function Effect.Continuous(entries) entries.value = function() return 9000 end return usual(entries) end
            function self_table.initial_effect() end
            """);
        var known = cards.Add(new CardData { Type = CardType.Monster | CardType.Effect, Level = 4 }, """
            function self_table.initial_effect(c) c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = function() return 500 end}) end
            """);
        using var engine = new ManagedEngine(cards, scripts: cards);
        foreach (var codes in (int[][])[[stranger, known], [known], [stranger, known], [known, stranger]])
        {
            using var duel = (ManagedDuel)engine.CreateDuel(1);
            for (var zone = 0; zone < codes.Length; zone++)
                duel.AddCard(codes[zone], 0, 0, CardLocation.MonsterZone, zone, CardPosition.FaceUpAttack);
            Assert.Equal(codes[0] == known ? 500 : 9000, duel.Values.Attack(duel.Table[0].Monsters[Array.IndexOf(codes, known)]!));
        }
    }

    /// <summary>Native code writes the compiled script through a delegate, in some thousand calls. One that was collected meanwhile ends the process.</summary>
    [Fact]
    public async Task Scripts_compile_while_garbage_is_collected()
    {
        var script = Encoding.UTF8.GetBytes("return {" + string.Concat(Enumerable.Range(0, 2_000).Select(i => $"a{i} = {i}.5,")) + "}");
        var expected = ScriptLibrary.Compile("many.lua", script).Chunk;
        var isDone = false;
        var collecting = Task.Run(() => { while (!Volatile.Read(ref isDone)) GC.Collect(0); }, TestContext.Current.CancellationToken);
        for (var i = 0; i < 5; i++) Assert.Equal(expected, ScriptLibrary.Compile("many.lua", script).Chunk);
        Volatile.Write(ref isDone, true);
        await collecting;
    }
}
