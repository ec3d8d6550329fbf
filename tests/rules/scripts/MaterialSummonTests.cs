using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>Summons with material that effects carry out, and cards with two procedures.</summary>
public sealed class MaterialSummonTests : ScriptTest
{
    private const string Theirs = "function(_, p) return Duel.GetCards(p, 0, LOCATION_MZONE):First() end";

    [Theory]
    [InlineData(CardType.Link, 2, "aux.AddLinkProcedure(c, nil, 2, 2)")]
    [InlineData(CardType.Synchro, 8, "aux.AddSynchroProcedure(c, nil, nil, 1)")]
    [InlineData(CardType.Xyz, 4, "aux.AddXyzProcedure(c, nil, 4, 2)")]
    public void Rule_7_9_a_summon_by_an_effect_with_the_opponents_monster(CardType kind, int level, string procedure)
    {
        var (boss, tuner) = (Boss(kind, level, procedure), scene.Card(Monster with { Type = Monster.Type | CardType.Tuner }));
        var spell = Summoner($"kind = REASON_{kind.ToString().ToUpperInvariant()}, with = {Theirs}");
        scene.Extra(0, boss).Hand(0, spell, spell).Field(0, tuner).Field(1, Strong, Plain).Begin();
        Activate(spell).AnswerAtRandom(1);
        Assert.Equal([boss], Codes(0, CardLocation.MonsterZone));
        Assert.Equal([Plain], Codes(1, CardLocation.MonsterZone));
        Assert.True(scene.Table[0].Monsters.OfType<Card>().Single().Has(CardStatus.ProperlySummoned));
        Assert.False(scene.Offers(IdleCommand.Activate, spell));
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void A_link_monster_takes_one_of_the_opponents(int rating, bool isOffered)
    {
        var link = Boss(CardType.Link, rating, $"aux.AddLinkProcedure(c, nil, {rating}, {rating}, nil, 1)");
        scene.Extra(0, link).Field(0, Plain).Field(1, Strong, Strong).Begin();
        Assert.Equal(isOffered, scene.Offers(IdleCommand.SpecialSummon, link));
    }

    [Fact]
    public void A_choice_of_material_tells_how_many_cards_it_takes_at_least()
    {
        var (link, small) = (Boss(CardType.Link, 3, "aux.AddLinkProcedure(c, nil, 2)"), Boss(CardType.Link, 2, ""));
        scene.Extra(0, link).Field(0, Plain, Plain, small, Strong).Begin().Do(IdleCommand.SpecialSummon, link);
        Assert.Equal((2, 3), Wanted());
        scene.Choose(Plain);
        Assert.Equal((2, 3), Wanted()); // with the link monster, which counts for two
        scene.Choose(Strong);
        Assert.Equal((3, 3), Wanted());

        (int, int) Wanted()
        {
            var body = scene.PromptBody;
            var prompt = SelectUnselect.Read(ref body);
            return (prompt.Min, prompt.Max);
        }
    }

    [Theory]
    [InlineData("own = LOCATION_DECK", 0, CardLocation.Deck, CardLocation.Grave)]
    [InlineData("own = LOCATION_GRAVE", 0, CardLocation.Grave, CardLocation.Removed)]
    [InlineData("own = LOCATION_REMOVED, to = LOCATION_DECK", 0, CardLocation.Removed, CardLocation.Deck)]
    [InlineData("other = LOCATION_MZONE", 1, CardLocation.MonsterZone, CardLocation.Grave)]
    public void Rule_7_10_fusion_by_a_monster(string plan, int owner, CardLocation from, CardLocation to)
    {
        var fusion = Boss(CardType.Fusion, 8, $"aux.AddFusionProcCodeFun(c, {Strong}, Card.IsMonster, 1)");
        var fuser = scene.Scripted(Monster, $$"""
            local fuse = aux.MaterialSummon{kind = REASON_FUSION, with = Effect.GetHandler, {{plan}} }
            c:RegisterEffect(Effect.Ignition{possible = fuse.can, operation = fuse.act})
            """);
        scene.Duel.AddCard(Strong, owner, owner, from, 0, CardPosition.FaceUpAttack);
        var material = scene.Table.At(owner, from, 0)!;
        scene.Extra(0, fusion).Field(0, fuser, Plain).Begin();
        Assert.Equal([fuser, Strong], Activate(fuser).Choose(fusion).OfferedCodes().OrderBy(code => code != fuser));
        scene.AnswerAtRandom(1);
        Assert.Contains(fusion, Codes(0, CardLocation.MonsterZone));
        Assert.Equal(to, material.Location);
    }

    [Theory]
    [InlineData("own = LOCATION_GRAVE, exact = true", GameMessage.SelectSum, CardLocation.Grave, CardLocation.Removed)]
    [InlineData("own = LOCATION_DECK, most = 1", GameMessage.SelectUnselect, CardLocation.Deck, CardLocation.Grave)]
    [InlineData("own = LOCATION_EXTRA, most = 1, exact = true", GameMessage.SelectUnselect, CardLocation.Extra, CardLocation.Grave)]
    public void Rule_7_11_ritual_material_from_elsewhere(string plan, GameMessage prompt, CardLocation from, CardLocation to)
    {
        var ritual = scene.Card(Monster with { Type = CardType.Monster | CardType.Ritual, Level = 8 });
        var spell = Summoner($"kind = REASON_RITUAL, {plan}");
        scene.Duel.AddCard(from == CardLocation.Extra ? Boss(CardType.Fusion, 8, "") : CardPool.Monster(8, 0), 0, 0, from, 0, CardPosition.FaceDownDefence);
        var material = scene.Table.At(0, from, 0)!;
        scene.Hand(0, spell, ritual).Begin();
        Assert.Equal(prompt, Activate(spell).Choose(ritual).Prompt);
        scene.AnswerAtRandom(1);
        Assert.Equal([ritual], Codes(0, CardLocation.MonsterZone));
        Assert.Equal((to, false), (material.Location, material.Reason.HasFlag(MoveReason.Release)));
    }

    /// <summary>A search through all sets of so many cards would be stopped, and reported.</summary>
    [Theory]
    [InlineData(4, false)]
    [InlineData(3, true)]
    public void A_large_deck_is_searched_for_levels_that_add_up(int lastLevel, bool isOffered)
    {
        var ritual = scene.Card(Monster with { Type = CardType.Monster | CardType.Ritual, Level = 9 });
        var spell = Summoner("kind = REASON_RITUAL, own = LOCATION_DECK, exact = true, material = function(m) return m:IsLevelAbove(2) end");
        var (low, last) = (CardPool.Monster(2, 0), CardPool.Monster(lastLevel, 0));
        foreach (var code in Enumerable.Repeat(low, 60).Append(last))
            scene.Duel.AddCard(code, 0, 0, CardLocation.Deck, 0, CardPosition.FaceDownDefence);
        scene.Hand(0, spell, ritual).Begin();
        Assert.Equal(isOffered, scene.Offers(IdleCommand.Activate, spell));
    }

    [Fact]
    public void A_fusion_from_a_large_graveyard_takes_the_one_monster_that_makes_room()
    {
        var low = CardPool.Monster(2, 0);
        var fusion = Boss(CardType.Fusion, 8, $"aux.AddFusionProcCodeFunRep(c, {Strong}, function(m) return m:IsLevel(2) end, 1, 5)");
        var spell = Summoner("kind = REASON_FUSION, own = LOCATION_GRAVE | LOCATION_MZONE");
        foreach (var code in Enumerable.Repeat(low, 55).Append(Strong))
            scene.Duel.AddCard(code, 0, 0, CardLocation.Grave, 0, CardPosition.FaceUpAttack);
        scene.Duel.AddCard(Plain, 0, 0, CardLocation.MonsterZone, 5, CardPosition.FaceUpAttack);
        scene.Extra(0, fusion).Hand(0, spell).Field(0, Plain, Plain, Plain, Plain, Strong).Begin();
        Assert.Single(Activate(spell).Choose(fusion).OfferedCodes(), Strong);
        scene.AnswerAtRandom(1);
        Assert.Contains(fusion, Codes(0, CardLocation.MonsterZone));
        Assert.Contains(Strong, Codes(0, CardLocation.Grave));
    }

    [Theory]
    [InlineData("AddFusionProcMix(c, true, true, nil, {0})")]
    [InlineData("AddFusionProcMix(c, true, true, {0}, nil)")]
    [InlineData("AddFusionProcMixRep(c, true, true, {0}, 1, 1, nil)")]
    public void A_material_without_a_filter_is_any_monster(string procedure)
    {
        var spell = Summoner("kind = REASON_FUSION");
        scene.Extra(0, Boss(CardType.Fusion, 8, "aux." + string.Format(null, procedure, Strong))).Hand(0, spell).Field(0, Strong).Begin();
        Assert.False(scene.Offers(IdleCommand.Activate, spell));
    }

    [Fact]
    public void A_fusion_of_the_opponents_monsters_may_take_their_extra_zone()
    {
        var fusion = Boss(CardType.Fusion, 8, $"aux.AddFusionProcCodeRep(c, {Strong}, 2)");
        var spell = Summoner("kind = REASON_FUSION, other = LOCATION_MZONE");
        foreach (var zone in new[] { 5, 6 }) scene.Duel.AddCard(Strong, 1, 1, CardLocation.MonsterZone, zone, CardPosition.FaceUpAttack);
        scene.Extra(0, fusion).Hand(0, spell).Field(0, Plain, Plain, Plain, Plain, Plain).Begin();
        Assert.True(scene.Offers(IdleCommand.Activate, spell));
    }

    [Theory]
    [InlineData("nil", 2, 0, 2)]
    [InlineData("ASK_YES_NO", 1, 0, 2)]
    [InlineData("ASK_YES_NO", 1, 1, 1)]
    [InlineData("ASK_OPTION", 1, 0, 2)]
    [InlineData("ASK_OPTION", 1, 1, 1)]
    public void Rule_7_12_two_procedures(string ask, int entries, int answer, int materials)
    {
        var xyz = Boss(CardType.Xyz, 4, $"aux.AddXyzProcedure(c, nil, 4, 2) aux.AddXyzOverlay(c, Card.IsMonster, {{ask = {ask}}})");
        var body = scene.Extra(0, xyz).Field(0, Plain, Strong).Begin().PromptBody;
        Assert.Equal(entries, SelectIdleCmd.Read(ref body).SpecialSummons.Length);
        scene.Do(IdleCommand.SpecialSummon, xyz);
        if (entries == 1) scene.Answer(answer);
        scene.Choose(new[] { Plain, Strong }[..materials]).AnswerAtRandom(1);
        Assert.Equal(materials, scene.Table[0].Monsters.Single(card => card?.Code == xyz)!.Materials.Count);
    }

    [Fact]
    public void Rule_7_13_an_xyz_monster_takes_over_the_material()
    {
        var first = Boss(CardType.Xyz, 4, "aux.AddXyzProcedure(c, nil, 4, 2)");
        var second = Boss(CardType.Xyz, 5, "aux.AddXyzOverlay(c, function(m) return m:IsRank(4) end)");
        scene.Extra(0, first, second).Field(0, Plain, Strong).Begin().Do(IdleCommand.SpecialSummon, first).Choose(Plain, Strong).AnswerAtRandom(1);
        scene.Do(IdleCommand.SpecialSummon, second).Choose(first).AnswerAtRandom(1);
        Assert.Equal([Plain, Strong, first], scene.Table[0].Monsters.OfType<Card>().Single().Materials.Select(card => card.Code));
    }

    private int Boss(CardType kind, int level, string procedure) => scene.Scripted(Monster with { Type = Monster.Type | kind, Level = level }, procedure);

    private int Summoner(string plan) => scene.Scripted(Spells.Normal, $"aux.AddSummonSpell(c, {{{plan}}})");
}
