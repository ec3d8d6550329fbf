using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules.Messages;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

/// <summary>What the panel beside the table says of a card, given a duel's state and no screen.</summary>
public sealed class CardPanelTests : IClassFixture<ShippedData>, IDisposable
{
    private const int Dorrel = 200120;
    private readonly TestGame game = new();
    private readonly IDisposable visit;
    private readonly DuelState state = new(new DuelSetup());
    private readonly CardDescription panel;

    public CardPanelTests(ShippedData data)
    {
        visit = data.Enter();
        panel = game.Stage.AddView("duel/hud/CardDescription").Get<CardDescription>()!;
        panel.State = state;
        Apply(new Start(0, IsObserver: false, Generation: 5, 8000, 8000, 40, 15, 40, 15));
        Apply(new NewTurn(0));
    }

    public void Dispose()
    {
        visit.Dispose();
        game.Dispose();
    }

    [Fact]
    public void The_text_follows_the_card_that_it_shows_and_no_other()
    {
        var (first, second) = (state.Cards.FromDeckTop(0, 0)!, state.Cards.FromDeckTop(0, 1)!);
        var name = panel.Sheet.NameText;
        foreach (var card in (GameCard[])[first, second])
        {
            card.SetCode(Dorrel);
            panel.Show(card);
        }
        foreach (var (card, isHeard) in ((GameCard, bool)[])[(first, false), (second, true)])
        {
            name.Text = "";
            card.AddButton(0, "", ButtonType.Activate);
            game.Loop.Step();
            Assert.Equal(isHeard, name.Text.Length > 0);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void An_effect_is_marked_as_used_only_on_the_side_that_used_it(int user)
    {
        const int oncePerTurn = 214040;
        var place = new CardPlace(user, CardLocation.MonsterZone, 0, CardPosition.FaceUpAttack);
        Apply(new Chaining(oncePerTurn, place, place, 0, 1));
        state.Apply(new Package(GameMessage.ChainEnd));
        foreach (var side in (int[])[0, 1])
        {
            panel.Show(oncePerTurn, new GPS(side, CardLocation.MonsterZone, 0));
            Assert.Equal(side == user, panel.ActivatedMark.Active);
        }
    }

    [Fact]
    public void A_set_card_of_the_opponent_is_explained_until_it_is_turned_up()
    {
        var place = new CardPlace(1, CardLocation.MonsterZone, 0, CardPosition.FaceDownDefence);
        Apply(new Move(0, new CardPlace(1, CardLocation.Hand, 0), place, 0));
        panel.Show(state.Cards.GCS_Get(state.Setup.ToGps(place))!);
        Assert.Equal(("Face-Down Card", false), (panel.Sheet.NameText.Text, panel.MoreSign.Active));
        Apply(new PosChange(Dorrel, place, CardPosition.FaceUpDefence));
        game.Loop.Step();
        Assert.Equal((CardsManager.Get(Dorrel).Name, true), (panel.Sheet.NameText.Text, panel.MoreSign.Active));
    }

    /// <param name="effect">The number of its text on the card; -1 for a card that is laid as a scale, -2 for a trigger without a text.</param>
    /// <param name="own">What the panel says of the card that was used: "spent", the name of the effect, or nothing.</param>
    /// <param name="copy">The same, of a copy in the hand.</param>
    [Theory]
    [InlineData(82633039, CardLocation.MonsterZone, 0, "Draw 1, then discard 1", "")] // once per turn: each copy on its own
    [InlineData(26077387, CardLocation.MonsterZone, 1, "Special Summon this card", "Special Summon this card")] // each effect of the name
    [InlineData(83301414, CardLocation.Grave, 1, "spent", "spent")] // one effect of the name
    [InlineData(214040, CardLocation.MonsterZone, 0, "spent", "spent")] // its only effect
    [InlineData(29432356, CardLocation.SpellZone, -1, "", "")]
    [InlineData(53143898, CardLocation.MonsterZone, -2, "", "")] // the other effect, which has a name, is left
    [InlineData(50913601, CardLocation.SpellZone, 0, "", "spent")] // one of the name is played; what it does from then on is another matter
    public void Only_effects_that_are_spent_are_called_used(int code, CardLocation location, int effect, string own, string copy)
    {
        const int placeScale = 1160, trigger = 221;
        CardPlace[] places = [new(0, location, 0, CardPosition.FaceUpAttack), new(0, CardLocation.Hand, 0)];
        foreach (var place in places) Apply(new Move(code, new CardPlace(0, CardLocation.Deck, 0), place, 0));
        Apply(new Chaining(code, places[0], places[0], effect switch { -1 => placeScale, -2 => trigger, _ => code * 16 + effect }, 1));
        state.Apply(new Package(GameMessage.ChainEnd));
        Assert.Equal([own, copy], places.Select(WordOn));
        Apply(new NewTurn(1));
        game.Loop.Step();
        Assert.False(panel.ActivatedMark.Active); // the open panel follows
        Assert.Equal(["", ""], places.Select(WordOn));

        string WordOn(CardPlace place)
        {
            panel.Show(state.Cards.GCS_Get(state.Setup.ToGps(place))!);
            var note = Regex.Match(panel.Sheet.Description.Text, "Used this turn: ([^\\n<]*)").Groups[1].Value;
            return panel.ActivatedMark.Active ? "spent" + note : note;
        }
    }

    [Theory]
    [InlineData(83104731, "2")]
    [InlineData(6631034, "1")]
    [InlineData(37742478, "")]
    [InlineData(10000000, "")] // takes three, as its text says
    [InlineData(4779091, "")] // cannot be Normal Summoned
    [InlineData(28601770, "")] // needs none
    [InlineData(33015627, "2")] // needs none on an empty field only
    public void A_strong_monster_in_the_hand_tells_how_many_Tributes_it_takes(int code, string tributes)
    {
        var place = new CardPlace(0, CardLocation.Hand, 0);
        Apply(new Move(code, new CardPlace(0, CardLocation.Deck, 0), place, 0));
        panel.Show(state.Cards.GCS_Get(state.Setup.ToGps(place))!);
        var text = panel.Sheet.Description.Text;
        Assert.Equal(tributes, Regex.Match(text, "Tributes to Normal Summon: (.)").Groups[1].Value);

        state.Cards.GCS_Get(new GPS(0, CardLocation.Hand, 0))!.AddButton(0, "", ButtonType.Summon); // although there is nothing to Tribute
        game.Loop.Step();
        Assert.DoesNotContain("Tributes to Normal Summon: ", panel.Sheet.Description.Text);
    }

    /// <summary>Both limits stand on the card: that of the copy comes first.</summary>
    [Theory]
    [InlineData("Once per turn: draw 1 card. If this card is destroyed: draw 1 card. You can only use this effect of \"Bellows\" once per turn.")]
    [InlineData("1回合1次，自己抽1张。这张卡被破坏的场合，自己抽1张。「风箱」的这个效果1回合只能使用1次。")]
    public void Another_copy_may_do_what_each_may_do_once(string text)
    {
        const int Bellows = 7;
        var side = new SideState { Activated = { (Bellows, Bellows * 16) } };
        Assert.Empty(SpentEffects.Of(new Card { Id = Bellows, Desc = text }, card: null, side));
    }

    [Fact]
    public void Another_print_shares_the_limit_of_its_name()
    {
        const int Korvath = 68468459, OtherPrint = 68468460;
        var side = new SideState { Activated = { (Korvath, Korvath * 16) } };
        Assert.Equal([Korvath * 16], SpentEffects.Of(CardsManager.Get(OtherPrint), card: null, side));
    }

    private void Apply<T>(in T message) where T : IMessage<T>, allows ref struct => state.Apply(Package.Of(message));
}
