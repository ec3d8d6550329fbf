using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Net;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

/// <summary>What whole duels seldom or never bring. The local player goes second, so the engine's player 0 is the far side.</summary>
public sealed class DuelStateTests : IDisposable
{
    private readonly TestFolder folder = new();
    private readonly DuelState state = new(new DuelSetup { condition = KelCore.Condition.Duel });

    public DuelStateTests()
    {
        Config.Initialize();
        Apply(new Start(1, false, 5, 8000, 4000, 10, 2, 1, 0));
    }

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Start_maps_life_and_decks_to_sides() => Assert.Equal(
        (4000, 8000, 1, 10, 8000),
        (state.life0, state.life1, Count(CardLocation.Deck, 0), Count(CardLocation.Deck, 1), state.Setup.lpLimit));

    [Fact]
    public void Turn_player_is_the_one_named_and_survives_a_reload()
    {
        Apply(new NewTurn(1));
        Apply(new NewTurn(1));
        var far = new FieldSide(100, 3, 0, 0, 0, Extra: 5, ExtraFaceUp: 2);
        far.Monsters[2] = (CardPosition.FaceUpAttack, 2);
        Apply(new ReloadField(4, far, new FieldSide(200, 0, 1, 0, 0, 0, 0)));
        Assert.Equal((2, true, 200, 100), (state.turns, state.myTurn, state.life0, state.life1));
        Assert.Equal([false, false, false, true, true], state.Cards.GCS_GetLocationCards(1, CardLocation.Extra).Select(card => card.p.IsFaceUp));
        Assert.Equal(2, state.Cards.GCS_Get(new GPS(1, CardLocation.MonsterZone, 2))!.overlays.Count);
    }

    [Theory]
    [InlineData(1, 1, false, KelCore.DuelResult.Win)]
    [InlineData(0, 1, false, KelCore.DuelResult.Lose)]
    [InlineData(0, 4, false, KelCore.DuelResult.Win)]
    [InlineData(0, 4, true, KelCore.DuelResult.Lose)] // the partner's connection
    [InlineData(1, 4, true, KelCore.DuelResult.Win)]
    [InlineData(2, 4, false, KelCore.DuelResult.Draw)]
    [InlineData(0, 4, false, KelCore.DuelResult.Lose, true)]
    public void Result_outlasts_the_servers_goodbye(int winner, int reason, bool isTag, KelCore.DuelResult expected, bool isWatched = false)
    {
        if (isWatched) state.Setup.condition = KelCore.Condition.Watch;
        state.Setup.isTag = isTag;
        Apply(new Win(winner, reason));
        state.Apply(new Package(GameMessage.augur_quit));
        Assert.Equal(expected, state.duelResult);
    }

    [Fact]
    public void Draw_from_too_small_a_deck_makes_the_cards()
    {
        Apply(new Draw(1, [11, 12 | Draw.Shown, 13]));
        Assert.Equal([11, 12, 13], state.Cards.GCS_GetLocationCards(0, CardLocation.Hand).Select(card => card.data.Id));
        Assert.Equal(0, Count(CardLocation.Deck, 0));
    }

    [Fact]
    public void A_shuffled_hand_keeps_its_order_on_the_table_as_long_as_it_is_known()
    {
        Apply(new Draw(1, [11, 12, 11, 13]));
        Assert.Empty(Apply(new ShuffleHand(1, [13, 11, 12, 11])).Cards);
        Apply(new Move(12, new CardPlace(1, CardLocation.Hand, 2), new CardPlace(1, CardLocation.SpellZone, 0, CardPosition.FaceDownAttack), 0));
        Apply(new Draw(1, [14]));
        var hand = state.Cards.GCS_GetLocationCards(0, CardLocation.Hand);
        Assert.Equal([13, 11, 11, 14], hand.Select(card => card.data.Id));
        Assert.Equal([11, 11, 13, 14], hand.OrderBy(card => state.Cards.SlotInHand(card.p)).Select(card => card.data.Id));

        Apply(new Draw(0, [0, 0]));
        Assert.Equal(2, Apply(new ShuffleHand(0, [0, 0])).Cards.Count);
    }

    [Fact]
    public void Set_cards_are_paired_by_index_when_one_is_missing()
    {
        var card = Apply(new Move(5, default, Zone(1), 0)).Moves[0].Card;
        var change = Apply(new ShuffleSetCard(CardLocation.MonsterZone, [Zone(0), Zone(1)], [Zone(3), Zone(4)]));
        Assert.Equal((4, 0), (card.p.sequence, card.data.Id));
        Assert.Single(change.Problems);
    }

    [Fact]
    public void Swapped_monsters_take_their_material_along()
    {
        var host = Apply(new Move(5, default, Zone(1), 0)).Moves[0].Card;
        Apply(new Move(6, default, CardPlace.Overlay(0, CardLocation.MonsterZone, 1, 0), 0));
        var near = new CardPlace(1, CardLocation.MonsterZone, 3, CardPosition.FaceUpAttack);
        Apply(new Move(7, default, near, 0));
        Apply(new Swap(5, Zone(1), 7, near));
        Assert.Equal(new GPS(0, CardLocation.MonsterZone, 3, CardPosition.FaceDownDefence), host.p);
        Assert.Equal(6, Assert.Single(host.overlays).data.Id);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-8)]
    [InlineData(3)]
    [InlineData(9999)]
    public void Bad_record_length_ends_the_update_and_keeps_what_came_before(int length)
    {
        var card = Apply(new Move(5, default, Zone(1), 0)).Moves[0].Card;
        var records = new MessageWriter();
        new CardQuery { Fields = Query.Position | Query.Attack, Place = Zone(1), Attack = 1234 }.Write(ref records);
        records.Int(length);
        records.Int(0);
        Apply(new UpdateData(0, CardLocation.MonsterZone, records.Written));
        Assert.Equal(1234, card.data.Attack);
    }

    [Fact]
    public void Temporary_cards_count_for_no_pile_and_stay_only_while_chained()
    {
        var offered = state.Cards.GetOrStandIn(new GPS(1, CardLocation.Grave, 0), 5);
        Assert.Equal(0, Count(CardLocation.Grave, 1));
        state.ClosePrompt();
        Assert.True(offered.IsDisposed);

        var chained = Apply(new Chaining(5, new CardPlace(0, CardLocation.Grave, 0), default, 0, 1)).Card!;
        state.ClosePrompt();
        Assert.False(chained.IsDisposed);
        state.Apply(new Package(GameMessage.ChainEnd));
        Assert.True(chained.IsDisposed);
    }

    [Fact]
    public void What_either_player_has_activated_is_forgotten_with_the_turn()
    {
        foreach (var player in (int[])[0, 1]) Apply(new Chaining(5, new CardPlace(player, CardLocation.Grave, 0), default, 0, 1));
        Assert.All(state.Sides, side => Assert.Equal([(5, 0)], side.Activated));
        Apply(new NewTurn(1));
        Assert.All(state.Sides, side => Assert.Empty(side.Activated));
    }

    [Fact]
    public void Life_points_are_set_for_one_player()
    {
        Apply(new LpUpdate(0, 5000));
        Assert.Equal((4000, 5000), (state.life0, state.life1));
    }

    [Fact]
    public void A_link_is_negated_only_until_its_chain_ends()
    {
        Apply(new Move(5, default, Zone(1), 0));
        var card = Apply(new Chaining(5, Zone(1), default, 0, 1)).Card!;
        Apply(new ChainNegated(1));
        Assert.True(card.negated);
        state.Apply(new Package(GameMessage.ChainEnd));
        Assert.False(card.negated);
    }

    [Fact]
    public void Tag_swap_replaces_hand_and_decks()
    {
        Apply(new TagSwap(0, deck: 4, extraFaceUp: 1, topCard: 0, hand: [0, 0, 0], extra: [0, 0, 9 | Draw.Shown]));
        Assert.Equal((4, 3), (Count(CardLocation.Deck, 1), Count(CardLocation.Hand, 1)));
        Assert.Equal([(0, false), (0, false), (9, true)],
            state.Cards.GCS_GetLocationCards(1, CardLocation.Extra).Select(card => (card.data.Id, card.p.IsFaceUp)));
    }

    [Fact]
    public void Recorded_names_come_back_as_they_were_written()
    {
        var names = new RecordedNames(new RecordedSide("Ann", "Bo", "Bo"), new RecordedSide("Cy", "Di", "Cy"), 4);
        Apply(names);
        Assert.True(state.Setup.isTag);
        Assert.Equal(names, state.Setup.Names);
    }

    [Theory]
    [InlineData(true, false, true)]
    [InlineData(false, false, false)] // such as a protected monster
    [InlineData(true, true, false)]
    public void A_link_without_its_target_has_nothing_to_do_unless_it_does_more(bool hasLeft, bool dealsDamage, bool expected)
    {
        Apply(new Move(5, default, Zone(1), 0));
        Apply(new Chaining(6, new CardPlace(1, CardLocation.SpellZone, 0), default, 0, 1));
        Apply(new BecomeTarget([Zone(1)]));
        if (hasLeft) Apply(new Move(5, Zone(1), new CardPlace(0, CardLocation.Grave, 0), 0));
        Apply(new ChainSolving(1));
        if (dealsDamage) Apply(new Damage(0, 100));
        Apply(new ChainSolved(1));
        Assert.Equal(expected, state.HasLostTargets(1));
    }

    [Fact]
    public void A_target_that_is_named_again_and_again_counts_once()
    {
        Apply(new Move(5, default, Zone(1), 0));
        Apply(new Chaining(6, new CardPlace(1, CardLocation.SpellZone, 0), default, 0, 1));
        for (var zone = 1; zone < 4; zone++)
        {
            for (var time = 0; time < 2; time++) Apply(new BecomeTarget([Zone(zone)]));
            Apply(new Move(5, Zone(zone), Zone(zone + 1), 0)); // it may have gone elsewhere meanwhile
        }
        Assert.Equal((1, 1), (state.cardsBeTarget.Count, state.Chain[0].Targets.Count));
    }

    [Fact]
    public void Nobody_targets_a_card_that_has_left_the_duel()
    {
        Apply(new Move(5, default, Zone(1), 0));
        Apply(new Chaining(6, Zone(2), default, 0, 1)); // nothing lies there, so that a card stands in until the chain ends
        Apply(new CardTarget(Zone(1), Zone(2)));
        var targets = state.lastMoveCard!.targets;
        Assert.Single(targets);
        state.Apply(new Package(GameMessage.ChainEnd));
        Assert.Empty(targets);
    }

    [Fact]
    public void A_target_that_is_gone_makes_room_for_others()
    {
        Apply(new Chaining(6, new CardPlace(1, CardLocation.SpellZone, 0), default, 0, 1));
        for (var time = 0; time < 3; time++)
        {
            foreach (int[] hand in (int[][])[[], [5]]) Apply(new TagSwap(0, 0, 0, 0, hand, []));
            Apply(new BecomeTarget([new CardPlace(0, CardLocation.Hand, 0)]));
        }
        Assert.Equal((1, 1), (state.cardsBeTarget.Count, state.Chain[0].Targets.Count));
    }

    [Fact]
    public void A_card_that_has_left_the_duel_lets_go_of_all_others()
    {
        var (one, other) = (new CardPlace(0, CardLocation.Hand, 0), new CardPlace(0, CardLocation.Hand, 1));
        Apply(new TagSwap(0, 0, 0, 0, [5, 6], []));
        Apply(new CardTarget(one, other));
        Apply(new Equip(one, other));
        Apply(new Chaining(5, one, default, 0, 1));
        Apply(new BecomeTarget([other]));
        var card = state.Chain[0].Card;
        Assert.Equal((card.targets[0], card.equipedCard), (card.effectTarget, card.effectTarget));
        Apply(new TagSwap(0, 0, 0, 0, [], []));
        Assert.Equal((0, null, null), (card.targets.Count, card.equipedCard, card.effectTarget));
    }

    [Fact]
    public void A_chain_ends_where_its_links_cannot_be_numbered()
    {
        var link = new Chaining(5, new CardPlace(0, CardLocation.Grave, 0), default, 0, 1);
        for (var i = 0; i < 255; i++) Apply(link);
        Assert.Throws<InvalidDataException>(() => Apply(link));
        Assert.Equal(255, state.Chain.Count);
    }

    [Fact]
    public void After_a_battle_the_player_is_told_who_fell()
    {
        Apply(new Move(5, default, Zone(1), 0));
        Apply(new Attack(Zone(1), default));
        Apply(new Hint(HintKind.Moment, 0, 40));
        Assert.DoesNotContain("destroyed", state.ES_hint);
        Apply(new Move(5, Zone(1), new CardPlace(0, CardLocation.Grave, 0), (int)MoveReason.Destroy));
        Apply(new Hint(HintKind.Moment, 0, 40));
        Assert.StartsWith("Your opponent's", state.ES_hint);
    }

    [Fact]
    public void Monsters_that_have_left_the_duel_are_not_named_with_others()
    {
        var (hand, zone) = (new CardPlace(0, CardLocation.Hand, 0), new CardPlace(0, CardLocation.MonsterZone, 0));
        for (var time = 0; time < 3; time++)
        {
            foreach (int[] cards in (int[][])[[], [5]]) Apply(new TagSwap(0, 0, 0, 0, cards, []));
            Apply(new Move(5, hand, zone, 0));
            Apply(new Move(5, zone, hand, (int)MoveReason.Destroy));
            Apply(new SpSummoning(5, hand));
        }
        Assert.EndsWith("” is Special Summoned", state.ES_hint);
        Apply(new Hint(HintKind.Moment, 0, 40));
        Assert.EndsWith("” was destroyed", state.ES_hint);
    }

    [Fact]
    public void Cards_of_one_name_that_come_together_are_counted()
    {
        DeclareSpecial(0);
        DeclareSpecial(1);
        Apply(new SpSummoning(5, Zone(1))); // the same one again
        state.Apply(new Package(GameMessage.SpSummoned));
        Assert.Equal($"“{state.Cards.GCS_Get(new GPS(1, CardLocation.MonsterZone, 0))!.data.Name}” ×2 have been Special Summoned", state.ES_hint);
    }

    [Fact]
    public void Negated_monsters_are_not_named_with_the_next_one()
    {
        DeclareSpecial(0);
        DeclareSpecial(1);
        Assert.EndsWith("” ×2 are Special Summoned", state.ES_hint);
        foreach (var zone in new[] { 0, 1 }) Apply(new Move(5, Zone(zone), new CardPlace(0, CardLocation.Grave, zone), 0));
        DeclareSpecial(2);
        Assert.EndsWith("” is Special Summoned", state.ES_hint);
        Apply(new Start(0, false, 5, 8000, 8000, 10, 0, 10, 0)); // somebody has surrendered meanwhile
        DeclareSpecial(2);
        Assert.EndsWith("” is Special Summoned", state.ES_hint);
    }

    [Fact]
    public void A_note_goes_alone_though_another_one_contains_it()
    {
        var notes = new MultiStringMaster();
        notes.Add("Star Counter");
        notes.Add("Fallen Star Counter", 2);
        notes.Remove("Star Counter");
        Assert.Equal("Fallen Star Counter*2\n", notes.managedString);
    }

    [Fact]
    public void A_fallen_monsters_record_tells_whether_it_can_be_revived()
    {
        TestCards.Load(folder, new Card { Id = 5, Name = "Chimera", Desc = "", Type = (int)(CardType.Monster | CardType.Fusion) });
        var grave = new CardPlace(0, CardLocation.Grave, 0);
        var card = Apply(new Move(5, default, grave, 0)).Moves[0].Card;
        Assert.NotEqual("", card.tails.managedString);
        foreach (var (status, isNoted) in ((int, bool)[])[(8, false), (0, true)])
        {
            var record = new MessageWriter();
            new CardQuery { Fields = Query.Status, Status = status }.Write(ref record);
            Apply(new UpdateCard(grave, record.Written));
            Assert.Equal(isNoted, card.tails.managedString.Length > 0);
        }
    }

    /// <summary>All of them are searched with every message about the card, and a server can send thousands.</summary>
    [Fact]
    public void A_card_has_only_so_many_notes_and_targets()
    {
        var card = new GameCard(default(GPS));
        for (var i = 0; i < 1000; i++)
        {
            card.tails.Add($"{i}");
            card.AddTarget(new GameCard(default(GPS)));
        }
        Assert.Equal((256, 256), (card.targets.Count, card.tails.managedString.Split('\n').Length - 1));
    }

    [Fact]
    public void Only_so_many_cards_are_remembered_for_the_side_deck()
    {
        for (var code = 1; code <= 1000; code++) Apply(new Move(code, Zone(1), Zone(1), 0));
        Assert.Equal(Enumerable.Range(1, 512), state.Setup.sideReference.Main);
    }

    [Fact]
    public void Failing_view_does_not_keep_a_message_from_the_state()
    {
        LoggedErrors.Expect("A listener");
        foreach (var card in state.Cards) card.Changed += _ => throw new InvalidOperationException();
        Apply(new Draw(0, [1, 2]));
        Assert.Equal(2, Count(CardLocation.Hand, 1));
    }

    private void DeclareSpecial(int zone)
    {
        Apply(new Move(5, default, Zone(zone), 0));
        Apply(new SpSummoning(5, Zone(zone)));
    }

    private static CardPlace Zone(int zone) => new(0, CardLocation.MonsterZone, zone, CardPosition.FaceDownDefence);

    private int Count(CardLocation location, int side) => state.Cards.GetLocationCardCount(location, side);

    private StateChange Apply<T>(in T message) where T : IMessage<T>, allows ref struct => state.Apply(Package.Of(message));
}
