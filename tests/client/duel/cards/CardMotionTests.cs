using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using static ArcanSharp.KelWrapper.Enums.CardLocation;
using Card = Corvane3.Duel.ArcanSharp.Card;

namespace Corvane3.Tests.Client;

public sealed class CardMotionTests
{
    private const CardLocation Nowhere = 0;
    private const MoveReason Material = MoveReason.Material;

    private static readonly CardPlace Zone = new(0, MonsterZone, 2);

    [Theory]
    [InlineData(Deck, Hand, MoveReason.Effect, 0.7, "SE_CARD_MOVE_0")]
    [InlineData(Hand, MonsterZone, MoveReason.Summon, 0.6, "")]
    [InlineData(Hand, SpellZone, MoveReason.Rule, 0.4, "")]
    [InlineData(Grave, MonsterZone, MoveReason.SpSummon, 1.18, "")]
    [InlineData(MonsterZone, Grave, MoveReason.Destroy, 0.9, "SE_CARDBREAK_01")]
    [InlineData(SpellZone, Removed, MoveReason.Destroy, 0.9, "SE_CARDBREAK_01")]
    [InlineData(MonsterZone, Grave, MoveReason.Release, 0.9, "SE_SUMMON_ADVANCE")]
    [InlineData(Hand, Grave, Material | MoveReason.Fusion, 0.9, "SE_SUMMON_FUS_MATERIAL")]
    [InlineData(MonsterZone, Grave, Material | MoveReason.Synchro, 0.9, "SE_SUMMON_SYNC_MATERIAL")]
    [InlineData(MonsterZone, Grave, Material | MoveReason.Link, 0.9, "SE_SUMMON_LINK_MATERIAL")]
    [InlineData(MonsterZone, Grave, Material | MoveReason.Ritual | MoveReason.Release, 0.9, "SE_SUMMON_RITUAL_MATERIAL")]
    [InlineData(MonsterZone, Extra | Overlay, Material | MoveReason.Xyz, 0.2, "SE_SUMMON_XYZ_MATERIAL")]
    [InlineData(Hand, MonsterZone | Overlay, MoveReason.Xyz, 0.4, "SE_CARD_XYZ_IN")]
    [InlineData(MonsterZone | Overlay, Grave, MoveReason.Cost, 0.9, "SE_CARD_XYZ_OUT")]
    [InlineData(MonsterZone | Overlay, Grave, MoveReason.Rule, 0, "")]
    [InlineData(Deck, Deck, MoveReason.Effect, 0, "")]
    [InlineData(MonsterZone, Nowhere, MoveReason.Destroy, 0.2, "SE_CARD_TOKEN_BREAK")]
    [InlineData(Nowhere, Hand, MoveReason.Effect, 1.65, "SE_CARDCHEAT_APPEAR")]
    public void A_move_takes_its_time_and_ends_at_rest(CardLocation from, CardLocation to, MoveReason reason, double seconds, string sound)
    {
        using var test = new TestTable();
        if (from is not (Nowhere or Deck)) test.Put(PlaceIn(from));
        var move = test.Apply(new Move(TestTable.Code, PlaceIn(from), PlaceIn(to), (int)reason)).Moves[0];
        Assert.InRange(test.Time(test.Table.MoveAsync(move)), seconds - 0.02, seconds + 0.06);
        Assert.StartsWith(sound, test.Game.Heard.Take());
        AssertAtRest(test);

        static CardPlace PlaceIn(CardLocation location) => new(0, location, 0, location.HasFlag(Overlay) ? 0 : CardPosition.FaceUpAttack);
    }

    [Fact]
    public void Cards_fly_to_one_graveyard_together_and_its_effect_plays_once()
    {
        using var test = new TestTable();
        var entries = 0;
        test.Table.PilePassed += (_, isIn) => entries += isIn ? 1 : 100;
        var all = Task.WhenAll(Enumerable.Range(0, 3).Select(i => test.Move(new(0, Deck, 0), new(0, Grave, i))).ToList());
        Assert.Equal(3, test.Session.InFlight.Count(0, Grave));
        test.Time(all);
        Assert.Equal(1, entries);
        AssertAtRest(test);
    }

    [Fact]
    public void However_many_cards_are_drawn_their_sounds_do_not_wait_for_long()
    {
        using var test = new TestTable();
        for (var i = 0; i < 200; i++)
        {
            test.Move(new(0, Deck, 0), new(0, Hand, 0));
            test.Apply(new Move(TestTable.Code, new(0, Hand, 0), new(0, Deck, 0), 0));
        }
        test.Game.Wait(1.5);
        Assert.InRange(test.Game.Heard.Take().Split(' ').Length, 20, 30);
        test.Game.Wait(1);
        test.Game.Heard.Take();
        test.Game.Wait(5);
        Assert.Equal("", test.Game.Heard.Take());
    }

    [Fact]
    public void A_later_move_cuts_a_flight_short_and_settling_leaves_it_alone()
    {
        using var test = new TestTable();
        var view = test.Put(Zone);
        var first = test.Move(Zone, new(0, Grave, 0), MoveReason.Destroy);
        test.Game.Wait(0.2);
        test.Session.Settle();
        Assert.True(view.inAnimation);
        var second = test.Move(new(0, Grave, 0), new(1, MonsterZone, 0, CardPosition.FaceDownDefence));
        test.Time(Task.WhenAll(first, second));
        AssertAtRest(test);
    }

    [Fact]
    public void Moves_that_were_never_shown_are_caught_up_by_settling()
    {
        using var test = new TestTable();
        var view = test.Put(Zone);
        view.AddChain(1);
        test.Apply(new Move(0, Zone, new(0, Grave, 0), 0));
        test.Apply(new Move(0, new(1, Deck, 0), new(1, Hand, 0), 0));
        test.Game.Wait();
        Assert.NotNull(view.Label); // the picture has not been told yet
        test.Session.Settle();
        AssertAtRest(test);
        Assert.DoesNotContain(test.Table.Node.Children, node => node.Get<DuelChainSpot>() is not null);
    }

    [Fact]
    public void Chain_numbers_of_one_pile_stand_side_by_side()
    {
        using var test = new TestTable();
        CardView[] fallen = [test.Put(new(0, Grave, 0)), test.Put(new(0, Grave, 1))];
        for (var i = 0; i < fallen.Length; i++) fallen[i].AddChain(i + 1);
        var places = test.Table.Node.Children.Select(node => node.Get<DuelChainSpot>()).OfType<DuelChainSpot>()
            .Select(marker => marker.GetElement("Number")!.Transform.WorldPosition).ToList();
        Assert.True(places[0].X - places[1].X > 2, string.Join(' ', places));
    }

    [Theory]
    [InlineData(MonsterZone, true)]
    [InlineData(Hand, true)]
    [InlineData(Grave, true)]
    [InlineData(Deck, true)]
    [InlineData(Nowhere, true)]
    [InlineData(MonsterZone, false)]
    public void Animations_in_place_keep_their_pace_and_give_the_overlay_camera_back(CardLocation location, bool hasTemplates)
    {
        if (!hasTemplates) LoggedErrors.Expect("is not cached");
        using var test = new TestTable(hasTemplates);
        var view = location == Nowhere ? test.Table.ViewOf(new GameCard(default)) : test.Put(new(1, location, 0));
        Assert.InRange(test.Time(view.AnimationActivate()), 1.08, 1.16);
        Assert.InRange(test.Time(view.AnimationNegate()), 0.98, 1.06);
        Assert.InRange(test.Time(view.AnimationConfirm(1)), 1.98, 2.06);
        view.AnimationTarget();
        view.AnimationPosition();
        view.AnimationShuffle(0.15f);
        view.AnimationLandShake(test.Put(Zone).Card, 2);
        view.AddChain(1);
        view.ResolveChain(1);
        view.RemoveChain(1);
        test.Game.Wait(1.5);
        Assert.Equal(0, CameraManager.DuelOverlay3DCount);
        AssertAtRest(test);
        Assert.All(test.Table.Node.Children, child => Assert.Equal("DuelCardModel", child.Name));
    }

    [Fact]
    public void Destroying_the_table_in_mid_animation_ends_all_waits_and_releases_cameras_and_faces()
    {
        using var test = new TestTable();
        var (one, other) = (test.Put(Zone), test.Put(new(1, MonsterZone, 0)));
        WaitUntil(() => CardImageLoader.GetCardReferenceCount(TestTable.Code) == 2, () => test.Game.Loop.Step());
        var running = Task.WhenAll(one.AttackAsync(null), other.AnimationActivate());
        test.Game.Wait(0.6);
        test.Table.Node.Destroy();
        Assert.InRange(test.Time(running), 0, 0.1);
        test.Game.Wait(1);
        Assert.Equal((0, 0), (CameraManager.DuelOverlay3DCount, CardImageLoader.GetCardReferenceCount(TestTable.Code)));
        Assert.Equal(CameraManager.mainCameraDefaultPosition, test.Cameras.cameraMain.Transform.Position);
    }

    [Theory]
    [InlineData(1999, CardAttribute.Fire, 1000, 0.4, 1.0, "SE_ATTACK_A_FIRE_DEFAULT_01 SE_ATTACK_A_FIRE_DEFAULT_02")]
    [InlineData(2000, CardAttribute.Dark, 1000, 0.65, 1.25, "SE_ATTACK_A_DARK_SPECIAL_01 SE_ATTACK_A_DARK_SPECIAL_02")]
    [InlineData(1000, CardAttribute.Wind, 1000, 0.4, 1.0, "SE_ATTACK_A_WIND_DEFAULT_01 SE_ATTACK_GUARD")]
    [InlineData(1000, (CardAttribute)0, null, 0.4, 1.0, "SE_ATTACK_A_DIVINE_DEFAULT_01 SE_DIRECT_ATTACK_RIVAL")]
    public void An_attack_hits_and_returns(int attack, CardAttribute attribute, int? targetAttack, double hit, double whole, string sounds)
    {
        using var test = new TestTable();
        var (attacker, target) = (test.Put(Zone), targetAttack is null ? null : test.Put(new(1, MonsterZone, 0)).Card);
        attacker.Card.SetData(new Card { Id = TestTable.Code, Attack = attack, Attribute = (int)attribute });
        target?.SetData(new Card { Id = TestTable.Code, Attack = targetAttack!.Value });
        test.Game.Wait();
        test.Game.Heard.Take();
        var (start, hitAt) = (test.Game.Loop.Clock.Time, 0.0);
        Assert.InRange(test.Time(attacker.AttackAsync(target, () => hitAt = test.Game.Loop.Clock.Time - start)), whole - 0.02, whole + 0.06);
        Assert.InRange(hitAt, hit - 0.02, hit + 0.04);
        Assert.Equal(sounds, test.Game.Heard.Take());
        AssertAtRest(test);
    }

    private static void AssertAtRest(TestTable test)
    {
        test.Game.Wait(0.3);
        Assert.Equal((0, 0), (test.Session.InFlight.Count(0, Grave), test.Session.InFlight.Count(0, Removed)));
        foreach (var card in test.Session.Cards)
        {
            var view = test.Table.ViewOf(card);
            Assert.False(view.inAnimation);
            Assert.Equal(CardGeometry.ThisLocationShouldHaveModel(card.p), view.model is { ActiveInTree: true, Layer: 0 });
            if (view.model?.Get<CardModel>() is not { } model) continue;
            Assert.True(Vector3.Distance(test.Table.PositionOf(card.p), model.Plane.WorldPosition) < 0.01f);
            Assert.Equal(Vector3.One, model.Plane.Scale);
            var up = model.Turn.ToWorld(Vector3.UnitY) - model.Turn.WorldPosition;
            Assert.Equal(card.p.IsFaceUp, up.Y > 0);
        }
    }
}
