/*
 * Plays the summons that use up other cards or bring several monsters at once: fusion, ritual,
 * synchro, xyz, link and pendulum. Apart from pendulum, the procedures come from Lua helpers in
 * aux, attached by a short script. A test starts one with a command, picks cards with Choose and
 * leaves the questions still open to AnswerAtRandom; Field and Grave then show player 0's side as
 * card codes. xUnit creates the class anew for each test, so a Scene is not shared between tests,
 * and Dispose ends it.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>Section 7 of the rules of play.</summary>
public sealed class Rules7MaterialTests : IDisposable
{
    private static readonly int One = CardPool.Monster(1, 500), Three = CardPool.Monster(3, 1000), Four = CardPool.Monster(4,
        1500), Six = CardPool.Monster(6, 2000);

    private readonly Scene scene = new();

    public void Dispose() => scene.Dispose();

    /// <summary>
    /// Level doubles as the rank of an xyz monster and the link number of a link monster.
    /// </summary>
    private static CardData Of(CardType kind, int level, CardLinkMarker arrows = 0) =>
        new() { Type = CardType.Monster | CardType.Effect | kind, Level = level, Attack = 2000, LinkMarker = arrows };

    private static CardData Scale(int scale) => Of(CardType.Pendulum, 4) with { LScale = scale, RScale = scale };

    /// <summary>
    /// Empty zones are null and OfType drops them, so the order of the monsters shows but not their
    /// zone numbers.
    /// </summary>
    private int[] Field => [.. scene.Table[0].Monsters.OfType<Card>().Select(card => card.Code)];

    private int[] Grave => [.. scene.Table[0].Grave.Select(card => card.Code)];

    [Fact]
    public void Rule_7_1_fusion()
    {
        var fusion = scene.Scripted(Of(CardType.Fusion, 6), $"aux.AddFusionProcCodeFun(c, {Four}, function(m) return m:IsLevel(3) end, 1)");
        var spell = scene.Scripted(Spells.Normal, "aux.AddFusionEffectProc(c)");
        scene.Hand(0, spell, Three, One).Field(0, Four, Three).Extra(0, fusion).Begin().Do(IdleCommand.Activate, spell).Choose(fusion);
        // Hand and field both supply material, hence two copies of Three; One fits neither part of
        // the recipe.
        Assert.Equal([Four, Three, Three], scene.OfferedCodes());
        scene.Choose(Four).Choose(Three).AnswerAtRandom(1);
        // Choose goes by code, so it stays open which Three was used. If it was the one in the
        // hand, the other still stands on the field and has to be ignored.
        Assert.Equal([fusion], Field.Except([Three]));
        Assert.Equal([Four, Three, spell], Grave);
    }

    [Theory]
    [InlineData("Greater", false)]
    [InlineData("Equal", true)]
    public void Rule_7_2_ritual(string kind, bool isExact)
    {
        var ritual = scene.Scripted(Of(CardType.Ritual, 5), "");
        var spell = scene.Scripted(Spells.Normal, $"aux.AddRitualProc{kind}Code(c, {ritual})");
        scene.Hand(0, spell, ritual, One).Field(0, Four, Six).Begin();
        Assert.False(scene.Offers(IdleCommand.Summon, ritual));
        // Against level 5, Six is enough for Greater but refused by Equal, which then gets 4 + 1
        // from field and hand.
        scene.Do(IdleCommand.Activate, spell).Choose(ritual).Choose(Six);
        Assert.Equal(isExact, scene.IsRefused);
        if (isExact) scene.Choose(Four, One);
        scene.AnswerAtRandom(1);
        Assert.Contains(ritual, Field);
        Assert.Equal(isExact ? [Four, One, spell] : [Six, spell], Grave);
    }

    [Fact]
    public void Rule_7_2_a_full_field_needs_a_tribute_from_it()
    {
        var ritual = scene.Scripted(Of(CardType.Ritual, 5), "");
        var spell = scene.Scripted(Spells.Normal, $"aux.AddRitualProcGreaterCode(c, {ritual})");
        scene.Hand(0, spell, ritual, Six).Field(0, One, One, One, One, Three).Begin().Do(IdleCommand.Activate, spell).Choose(ritual);
        // Six alone would cover level 5, but it lies in the hand and frees no zone. The first
        // question therefore lists just the five monsters on the full field, and the ritual
        // monster takes the place of Three.
        Assert.Equal([One, One, One, One, Three], scene.OfferedCodes());
        scene.Choose(Three).Choose(Six).AnswerAtRandom(1);
        Assert.Equal([One, One, One, One, ritual], Field);
    }

    [Fact]
    public void Rule_7_3_synchro()
    {
        var synchro = scene.Scripted(Of(CardType.Synchro, 8), "aux.AddSynchroProcedure(c, nil, nil, 1)");
        var tuner = scene.Card(Of(CardType.Tuner, 1));
        scene.Field(0, tuner, Four, Three, Three).FaceDown(0, Four).Extra(0, synchro).Begin().Do(IdleCommand.SpecialSummon, synchro).Choose(tuner);
        Assert.Equal(GameMessage.SelectSum, scene.Prompt);
        // After the tuner of level 1 the rest must add up to 7: Four alone falls short, Four and
        // Three fit.
        Assert.True(scene.Choose(Four).IsRefused);
        scene.Choose(Four, Three).AnswerAtRandom(1);
        Assert.Equal(GameMessage.SelectIdleCmd, scene.Prompt);
        Assert.Equal([tuner, Four, Three], Grave);
    }

    [Fact]
    public void Rule_7_4_xyz()
    {
        var xyz = scene.Scripted(Of(CardType.Xyz, 4),
            "aux.AddXyzProcedure(c, nil, 4, 2)\nc:RegisterEffect(Effect.Ignition{cost = aux.DetachCost(1), operation = function(_, p) Duel.Draw(p, 1) end})");
        var token = scene.Card(Of(CardType.Token, 4));
        scene.Field(0, Four, Four, token).Extra(0, xyz).Begin().Do(IdleCommand.SpecialSummon, xyz);
        // The token has level 4 as well but cannot serve as xyz material.
        Assert.Equal([Four, Four], scene.OfferedCodes());
        scene.Choose(Four, Four).AnswerAtRandom(1);
        var summoned = scene.Table[0].Monsters.First(card => card?.Code == xyz)!;
        // Xyz material goes under the new monster, so the grave stays empty until the cost of the
        // effect detaches a card.
        Assert.Equal((2, 0), (summoned.Materials.Count, Grave.Length));
        scene.Do(IdleCommand.Activate, xyz).Choose(Four);
        Assert.Equal((1, 1), (summoned.Materials.Count, Grave.Length));
    }

    /// <summary>Older rules leave the new monster only the extra zone, and one of the materials stands there.</summary>
    [Theory]
    [InlineData(CardType.Xyz, "aux.AddXyzProcedure(c, nil, 3, 2)")]
    [InlineData(CardType.Synchro, "aux.AddSynchroProcedure(c, nil, nil, 1)")]
    public void Rule_3_7_material_has_to_leave_a_zone(CardType kind, string procedure)
    {
        // An attack of 1100 gives inTheWay a code different from Three, which has the same level.
        int tuner = scene.Card(Of(CardType.Tuner, 3)), inTheWay = CardPool.Monster(3, 1100), monster = scene.Scripted(Of(kind, 6), procedure);
        (scene.Duel.IsLaidOut, scene.Duel.Generation) = (true, 4);
        scene.Duel.AddCard(inTheWay, 0, 0, CardLocation.MonsterZone, 5, CardPosition.FaceUpAttack);
        scene.Field(0, tuner, Three).Extra(0, monster).Begin().Do(IdleCommand.SpecialSummon, monster).Choose(tuner);
        // Three has the right level too, but using it would leave zone 5, the extra zone, blocked.
        // The chosen tuner may still be listed, so it is taken out before comparing.
        Assert.Equal([inTheWay], scene.OfferedCodes().Except([tuner]));
        scene.Choose(inTheWay).AnswerAtRandom(1);
        Assert.Equal([Three, monster], Field);
    }

    [Fact]
    public void Rule_7_5_link()
    {
        var small = scene.Card(Of(CardType.Link, 2, CardLinkMarker.Bottom | CardLinkMarker.Top));
        var big = scene.Scripted(Of(CardType.Link, 3, CardLinkMarker.Bottom | CardLinkMarker.Left | CardLinkMarker.Right), "aux.AddLinkProcedure(c, nil, 2)");
        // With link 2, small counts as two materials, and One brings the sum to the 3 that big
        // needs.
        scene.Field(0, small, One).Extra(0, big).Begin().Do(IdleCommand.SpecialSummon, big).Choose(small).Choose(One);
        Assert.Equal([big], Field);
    }

    [Fact]
    public void Rule_7_6_pendulum()
    {
        int low = scene.Card(Scale(1)), high = scene.Card(Scale(5)), caller = scene.Card(Scale(3));
        scene.Hand(0, low, high, One, Four, Three, Six).Begin();
        scene.Duel.AddCard(caller, 0, 0, CardLocation.Extra, 0, CardPosition.FaceUpAttack);
        scene.Do(IdleCommand.Activate, low);
        // One scale is not enough; the command appears on low once both are in place.
        Assert.False(scene.Offers(IdleCommand.SpecialSummon, low));
        scene.Do(IdleCommand.Activate, high).Do(IdleCommand.SpecialSummon, low);
        // Scales 1 and 5 admit the levels strictly between them, 2 to 4, so One and Six are out.
        // The caller has level 4 and joins from the extra deck.
        Assert.Equal([Four, Three, caller], scene.OfferedCodes());
        scene.Forget().Choose(Four, Three, caller).AnswerAtRandom(1);
        Assert.Equal(new[] { Four, Three, caller }.Order(), Field.Order());
        // Forget cleared the log, so this shows that the chosen monsters are announced before the
        // first of them moves.
        Assert.Equal(GameMessage.BecomeTarget, scene.Heard.First(message => message is GameMessage.BecomeTarget or GameMessage.Move));
        Assert.False(scene.Offers(IdleCommand.SpecialSummon, low));
    }

    [Fact]
    public void Rule_3_8_a_pendulum_summon_is_negated_as_a_whole()
    {
        int low = scene.Card(Scale(1)), high = scene.Card(Scale(5));
        var veto = scene.Scripted(Spells.CounterTrap, """
            c:RegisterEffect(Effect.Activation{event = EVENT_SUMMONING, operation = function() Duel.NegateSummon() end})
            """);
        // Leaves player 1 something to play after veto, so a further offer can follow the chain.
        var later = scene.Scripted(Spells.Trap, "c:RegisterEffect(Effect.Activation{})");
        scene.Hand(0, low, high, Four, Three).Backrow(1, veto, later).Begin().Do(IdleCommand.Activate, low).Do(IdleCommand.Activate, high).Responds = true;
        scene.Forget().Do(IdleCommand.SpecialSummon, low).Choose(Four, Three);
        while (scene.Prompt == GameMessage.SelectPosition) scene.Answer((int)CardPosition.FaceUpAttack);
        // One use stops the whole summon: both monsters go to the grave, and no SpSummoned is
        // sent.
        scene.Chain(veto);
        Assert.Equal([Four, Three], Grave);
        Assert.DoesNotContain(GameMessage.SpSummoned, scene.Heard);
        // The offer afterwards is for the end of the chain, not for a successful summon.
        Assert.Equal([(int)Moment.ChainEnded], scene.Hints(HintKind.Moment));
    }

    [Fact]
    public void Rule_7_6_only_one_monster_comes_to_an_extra_zone()
    {
        int low = scene.Card(Scale(1)), high = scene.Card(Scale(5)), caller = scene.Card(Scale(3));
        scene.Hand(0, low, high).Begin();
        for (var i = 0; i < 2; i++) scene.Duel.AddCard(caller, 0, 0, CardLocation.Extra, 0, CardPosition.FaceUpAttack);
        scene.Do(IdleCommand.Activate, low).Do(IdleCommand.Activate, high).Do(IdleCommand.SpecialSummon, low).Choose(caller, caller);
        Assert.True(scene.IsRefused);
        scene.Choose(caller).AnswerAtRandom(1);
        Assert.Equal([caller], Field);
    }

    [Fact]
    public void Rule_7_6_whom_no_zone_is_left_for_stays()
    {
        int low = scene.Card(Scale(1)), high = scene.Card(Scale(5)), caller = scene.Card(Scale(3));
        scene.Hand(0, low, high, Four, Three).Field(0, One, One, One, One).Begin();
        scene.Duel.AddCard(caller, 0, 0, CardLocation.Extra, 0, CardPosition.FaceUpAttack);
        // One zone is free for two monsters from the hand. Choosing both is accepted, and a
        // further question settles which of them gets it.
        scene.Do(IdleCommand.Activate, low).Do(IdleCommand.Activate, high).Do(IdleCommand.SpecialSummon, low).Choose(Four, Three);
        scene.Choose(Three).Choose().AnswerAtRandom(1); // nobody from the extra deck in place of the other
        Assert.Equal([One, One, One, One, Three], Field);
    }

    [Fact]
    public void Rule_7_6_a_monster_from_the_hand_leaves_the_only_zone_to_one_from_the_extra_deck()
    {
        int low = scene.Card(Scale(1)), high = scene.Card(Scale(5)), caller = scene.Card(Scale(3));
        var arrow = scene.Card(Of(CardType.Link, 1, CardLinkMarker.BottomLeft));
        scene.Duel.IsLaidOut = true;
        // From zone 5 the BottomLeft arrow reaches zone 0, which opens that zone to a monster from
        // the extra deck.
        scene.Duel.AddCard(arrow, 0, 0, CardLocation.MonsterZone, 5, CardPosition.FaceUpAttack);
        scene.Hand(0, low, high, Four).Begin();
        scene.Duel.AddCard(caller, 0, 0, CardLocation.Extra, 0, CardPosition.FaceUpAttack);
        scene.Do(IdleCommand.Activate, low).Do(IdleCommand.Activate, high).Do(IdleCommand.SpecialSummon, low).Choose(Four, caller).AnswerAtRandom(1);
        // Four can stand elsewhere but caller cannot, so zone 0 has to be kept for caller. The
        // three on the field are arrow, Four and caller.
        Assert.Equal(caller, scene.Table[0].Monsters[0]?.Code);
        Assert.Equal(3, Field.Count());
    }

    [Fact]
    public void Rule_7_7_what_can_be_revived()
    {
        var synchro = scene.Scripted(Of(CardType.Synchro, 5), "aux.AddSynchroProcedure(c, nil, nil, 1)");
        var tuner = scene.Card(Of(CardType.Tuner, 1));
        // The last argument defines s.able at script level; it must exist when the effect is
        // registered, because its value is read then.
        var revival =
            scene.Scripted(Spells.Normal,
                "c:RegisterEffect(Effect.Activation{possible = aux.Exists(s.able, LOCATION_GRAVE), operation = function(_, p) aux.SummonFrom(p, "
                + "s.able, LOCATION_GRAVE) end})",
            "function s.able(m) return m:IsType(TYPE_SYNCHRO) and m:IsCanBeSpecialSummoned() end");
        scene.Field(0, tuner, Four).Extra(0, synchro).Hand(0, revival).Begin();
        // This copy reaches the grave without a proper summon, so it cannot be revived. The other
        // copy is summoned the regular way below, 1 + 4 = 5.
        scene.Duel.AddCard(synchro, 0, 0, CardLocation.Grave, 0, CardPosition.FaceUpAttack);
        scene.Do(IdleCommand.SpecialSummon, synchro).Choose(tuner).Choose(Four).AnswerAtRandom(1);
        Assert.False(scene.Offers(IdleCommand.Activate, revival));
        // Puts the properly summoned copy into the grave. This bypasses the open prompt, so
        // commands follow to bring up a new one before the offers are read.
        scene.Duel.Do.SendToGrave(scene.Table[0].Monsters.First(card => card?.Code == synchro)!, Cause.Rule(0));
        scene.Do(IdleCommand.ShuffleHand);
        scene.Do(IdleCommand.SetSpell, revival);
        Assert.True(scene.Offers(IdleCommand.Activate, revival));
    }

    [Fact]
    public void Rule_7_8_taken_back()
    {
        var xyz = scene.Scripted(Of(CardType.Xyz, 4), "aux.AddXyzProcedure(c, nil, 4, 2)");
        // An empty choice calls the summon off, and no material is spent.
        scene.Field(0, Four, Four).Extra(0, xyz).Begin().Do(IdleCommand.SpecialSummon, xyz).Choose();
        Assert.Equal(GameMessage.SelectIdleCmd, scene.Prompt);
        Assert.Equal([Four, Four], Field);
        // On the second attempt the empty choice is refused, so a summon cannot be called off
        // again and again.
        Assert.True(scene.Do(IdleCommand.SpecialSummon, xyz).Choose().IsRefused);
    }
}
