using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;

namespace Corvane3.Tests.Game;

public class CardUpdateSenderTests
{
    private static readonly CardPlace LeftScale = new(0, CardLocation.SpellZone, 0);
    private static readonly CardPlace RightScale = new(0, CardLocation.SpellZone, 4);

    private readonly Field field = new();
    private readonly CardUpdateSender news;

    public CardUpdateSenderTests()
    {
        news = new CardUpdateSender(field, field);
        Note(new NewTurn(0));
        Assert.Equal("MonsterZone SpellZone Hand Grave Removed Extra MonsterZone SpellZone Hand Grave Removed Extra", Told());
    }

    [Fact]
    public void Only_what_has_changed_is_told()
    {
        Note(new NewTurn(1));
        Assert.Equal("", Told());
        field.Attack = 2000;
        Assert.Equal("", Told());          // nothing has happened
        Note(new Move(1, new CardPlace(0, CardLocation.Hand, 0), new CardPlace(0, CardLocation.Grave, 0), 0));
        Assert.Equal("MonsterZone SpellZone Hand Grave MonsterZone SpellZone", Told()); // and nothing of the other player's hand
    }

    /// <summary>Viewers know nothing of the copy yet.</summary>
    [Fact]
    public void A_copy_in_the_place_of_a_card_is_told()
    {
        Note(new Move(1, new CardPlace(0, CardLocation.MonsterZone, 0), new CardPlace(0, CardLocation.Grave, 0), 0));
        Told();
        Note(new Move(1, new CardPlace(0, CardLocation.Extra, 0), new CardPlace(0, CardLocation.MonsterZone, 0), 0));
        Assert.Equal("MonsterZone", Told());
    }

    [Fact]
    public void A_shuffled_hand_is_told_even_if_it_is_as_before()
    {
        Note(new ShuffleHand(1, [1]));
        Assert.Equal("Hand", Told());
    }

    /// <summary>The partner brings cards of their own, also when they look like those before.</summary>
    [Fact]
    public void After_a_change_of_partners_hand_and_extra_deck_are_told()
    {
        Note(new TagSwap(1, 30, 0, 0, [], []));
        Assert.Equal("Hand Extra", Told());
    }

    [Fact]
    public void Monsters_are_sent_again_after_a_battle()
    {
        Note(new Battle(default, default));
        Assert.Equal("MonsterZone MonsterZone", Told());
    }

    [Fact]
    public void Nothing_is_told_during_a_pendulum_summon()
    {
        Note(new BecomeTarget([LeftScale, RightScale]));
        field.Attack = 2000;
        Assert.Equal("", Told());
        Note(GameMessage.SpSummoned);
        Assert.NotEqual("", Told());
    }

    [Theory]
    [InlineData(GameMessage.SelectPlace, false)] // another monster follows
    [InlineData(GameMessage.SelectChain, true)]
    [InlineData(GameMessage.SelectIdleCmd, true)]
    public void Who_may_answer_a_pendulum_summon_sees_its_monsters(GameMessage prompt, bool isTold)
    {
        Note(new BecomeTarget([LeftScale, RightScale]));
        (field.Attack, _) = (2000, Told());
        news.SendBefore(prompt);
        Assert.Equal(isTold, field.Told.Count > 0);
    }

    [Fact]
    public void Scales_that_are_targets_of_an_effect_hold_nothing_up()
    {
        Note(new Chaining(1, LeftScale, LeftScale, 0, 1));
        Note(new BecomeTarget([LeftScale, RightScale]));
        field.Attack = 2000;
        Assert.NotEqual("", Told());
    }

    private void Note<T>(in T message) where T : IMessage<T>, allows ref struct
    {
        var written = new MessageWriter();
        written.Message(message);
        news.Note(written.Written);
    }

    private void Note(GameMessage message) => news.Note([(byte)message]);

    private string Told()
    {
        field.Told.Clear();
        news.Send();
        return string.Join(' ', field.Told);
    }

    /// <summary>A field with one card in every place, and the player who looks at it.</summary>
    private sealed class Field : IRulesDuel, IDuelAudience
    {
        private MessageWriter records;

        public int Attack { get; set; } = 1000;

        public List<CardLocation> Told { get; } = [];

        public DuelStatus Status => DuelStatus.Asking;

        public Action<string>? Problem { get; set; }

        public ReadOnlySpan<byte> QueryCards(int player, CardLocation location, Query fields)
        {
            records.Clear();
            new CardQuery { Fields = Query.Position | Query.Attack, Place = new CardPlace(player, location, 0), Attack = Attack }.Write(ref records);
            return records.Written;
        }

        public bool Has(int viewer) => viewer == 0;

        public void Send(int viewer, ReadOnlySpan<byte> packet) => Told.Add((CardLocation)packet[3]);

        public void BeforeAsking(int player) { }

        public void SetPlayer(int player, int lifePoints, int startHand, int drawCount) { }

        public void AddCard(int code, int owner, int player, CardLocation location, int sequence, CardPosition position) { }

        public void AddTagCard(int code, int owner, CardLocation location) { }

        public bool LoadScript(string name) => false;

        public void Start(uint options) { }

        public DuelStatus Process() => Status;

        public ReadOnlySpan<byte> TakeMessages() => default;

        public void Answer(int value) { }

        public void Answer(ReadOnlySpan<byte> answer) { }

        public ReadOnlySpan<byte> QueryCard(int player, CardLocation location, int sequence, Query fields) => default;

        public int CountCards(int player, CardLocation location) => 1;

        public ReadOnlySpan<byte> QueryField() => default;

        public void Dispose() { }
    }
}
