using System.Numerics;
using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Input;
using Corvane3.Engine.Space;
using Corvane3.Rules.Messages;
using static ArcanSharp.KelWrapper.Enums.CardLocation;

namespace Corvane3.Tests.Client;

public sealed class CardLookTests : IDisposable
{
    private static readonly CardPlace Zone = new(0, MonsterZone, 2);

    private readonly TestTable test = new();

    public void Dispose() => test.Dispose();

    [Theory]
    [InlineData(CardPosition.FaceUpAttack, CardType.Effect, "<color=#00FFFF>▲2500</color>/<color=#D0625C>▼900</color>")]
    [InlineData(CardPosition.FaceUpDefence, CardType.Effect, "<color=#00B4B4>▲2500</color>/<color=#FF4A42>▼900</color>")]
    [InlineData(CardPosition.FaceUpAttack, CardType.Link, "<color=#00FFFF>▲2500</color>")]
    public void Changed_values_are_counted_to_and_marked_with_one_sound(CardPosition position, CardType type, string expected)
    {
        var view = test.Put(new(1, MonsterZone, 0, position));
        view.Card.SetData(new Card { Id = TestTable.Code, Type = (int)type, Attack = 2500, rAttack = 2000, Defense = 900, rDefense = 1000 });
        test.Game.Wait(0.2);
        var text = view.model!.Find("TextPowerPoint")!.Get<SpaceText>()!;
        Assert.DoesNotContain("2500", text.Text);
        test.Game.Wait();
        Assert.Equal((expected, "SE_BUFF_ATTACK"), (Regex.Replace(text.Text, "</?size.*?>", ""), test.Game.Heard.Take()));
    }

    [Theory]
    [InlineData(TestTable.Code, true)]
    [InlineData(0, false)]
    public void A_face_down_card_has_no_label_and_shows_through_only_if_it_is_known(int code, bool showsThrough)
    {
        var view = test.Put(Zone, code);
        Assert.NotNull(view.Label);
        test.Time(test.Table.MoveAsync(test.Apply(new PosChange(code, Zone, CardPosition.FaceDownDefence)).Moves[0]));
        Assert.Equal((null, showsThrough), (view.Label, view.model!.Find("Ghost")!.Active));
    }

    [Fact]
    public void The_label_follows_counters_and_materials()
    {
        var view = test.Put(Zone);
        view.Card.SetData(new Card { Id = TestTable.Code, Type = (int)CardType.Xyz });
        view.Card.AddCounter(9, 1);
        view.Card.AddCounter(3, 2);
        view.Card.RemoveCounter(9, 1);
        view.Card.AddCounter(7, 1);
        test.Put(CardPlace.Overlay(0, MonsterZone, 2, 0));
        Assert.Equal((1, (3, 2)), (view.Label!.Value.Materials, view.Label.Value.Counter));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Link_arrows_point_away_from_the_cards_owner(int side)
    {
        var view = test.Put(new(side, MonsterZone, 0, CardPosition.FaceUpAttack));
        view.Card.SetData(new Card { Id = TestTable.Code, Type = (int)CardType.Link, LinkMarker = (int)CardLinkMarker.Top });
        test.Game.Wait();
        var arrow = view.model!.Find("LinkMarker1")!;
        Assert.Equal((true, side == 0), (arrow.ActiveInTree, arrow.Transform.WorldPosition.Z > view.Position.Z));
    }

    [Fact]
    public void The_newest_face_wins_and_the_older_one_is_released()
    {
        var view = test.Put(Zone);
        view.Card.SetCode(4712);
        WaitUntil(() => CardImageLoader.GetCardReferenceCount(4712) == 1 && CardImageLoader.GetCardReferenceCount(TestTable.Code) == 0,
            () => test.Game.Loop.Step());
        var body = view.model!.Get<CardModel>()!.Body;
        WaitUntil(() => CardImageLoader.TryAcquireTableCard(4712, isLabeled: true) is { } face && body.Picture == face, () => test.Game.Loop.Step());
    }

    [Fact]
    public void Only_so_many_faces_are_loaded_ahead_at_a_time()
    {
        var codes = Enumerable.Range(1, 255).ToList();
        test.Session.Queue.Add(Package.Of(new ConfirmCards(0, [.. codes.Select(code => new ListedCard(code, default))])));
        test.Game.Loop.Step();
        Assert.InRange(codes.Count(code => CardImageLoader.GetCardReferenceCount(code) > 0), 1, 64);
    }

    [Fact]
    public void A_labeled_card_leaves_out_its_own_numbers()
    {
        var view = test.Put(Zone);
        var body = view.model!.Get<CardModel>()!.Body;
        WaitForFace(isLabeled: true);
        test.Time(test.Table.MoveAsync(test.Apply(new PosChange(TestTable.Code, Zone, CardPosition.FaceDownDefence)).Moves[0]));
        WaitForFace(isLabeled: false);

        void WaitForFace(bool isLabeled) => WaitUntil(
            () => CardImageLoader.TryAcquireTableCard(TestTable.Code, isLabeled) is { } face && body.Picture == face, () => test.Game.Loop.Step());
    }

    [Fact]
    public void A_card_is_blue_when_it_can_be_played_and_yellow_when_it_can_be_activated()
    {
        var view = test.Put(new(0, Hand, 0));
        view.Card.AddButton(0, "", ButtonType.Summon);
        Assert.Equal(["fxp_HL_set_001"], Highlights());
        view.Card.AddButton(1, "", ButtonType.Activate);
        Assert.Equal(["fxp_HL_SPsom_001"], Highlights());
        view.Card.ClearButtons();
        Assert.Empty(Highlights());

        List<string> Highlights()
        {
            test.Game.Wait(0.1);
            return [.. view.model!.Subtree().Select(node => node.Name).Where(name => name.StartsWith("fxp_HL", StringComparison.Ordinal))];
        }
    }

    [Fact]
    public void A_click_selects_a_card_until_the_next_click_elsewhere()
    {
        var (one, other) = (test.Put(Zone), test.Put(new(0, Hand, 0)));
        test.Game.Click(PixelOf(one));
        Assert.Same(one, test.Table.Selected);
        test.Game.Click(PixelOf(other));
        Assert.Equal((other, false), (test.Table.Selected, one.clicked));
        test.Game.Click(new Vector2(5, 500));
        Assert.Null(test.Table.Selected);
    }

    [Theory]
    [InlineData(10, false)]
    [InlineData(11, true)]
    public void Only_a_long_hand_scrolls_and_the_drag_is_no_click(int count, bool scrolls)
    {
        var hand = Enumerable.Range(0, count).Select(i => test.Put(new(0, Hand, i), 0)).ToList();
        test.Game.Wait();
        var (start, before) = (PixelOf(hand[5]) - new Vector2(20, 0), hand[0].Position.X);
        test.Game.Point(start);
        test.Game.User.SetMouse(MouseButton.Left, true);
        test.Game.Loop.Step();
        for (var step = 1; step <= 3; step++) test.Game.Point(start + new Vector2(step * 7, 0));
        test.Game.User.SetMouse(MouseButton.Left, false);
        test.Game.Wait();
        Assert.Equal((scrolls, scrolls), (hand[0].Position.X > before, test.Table.Selected is null));
        test.Time(test.Move(new(0, Hand, 0), new(0, Grave, 0)));
        Assert.Equal(0, test.Table.handOffset);
    }

    private Vector2 PixelOf(CardView view) => test.Cameras.cameraMain.ToScreen(view.Position)!.Value;
}
