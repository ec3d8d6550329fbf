using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>What player 0, player 1 and someone who watches get to see of player 1's cards.</summary>
public class MaskingTests
{
    private const int Code = 0x11223344;
    private static readonly CardPlace Deck = new(1, CardLocation.Deck, 0, CardPosition.FaceDownDefence);
    private static readonly CardPlace Hand = new(1, CardLocation.Hand, 0, CardPosition.FaceDownDefence);
    private static readonly CardPlace Open = new(1, CardLocation.MonsterZone, 0, CardPosition.FaceUpAttack);
    private static readonly CardPlace Covered = new(1, CardLocation.MonsterZone, 0, CardPosition.FaceDownDefence);
    private static readonly CardPlace Grave = new(1, CardLocation.Grave, 0);

    private delegate void Writing(ref MessageWriter to);

    private static readonly int[] Everyone = [0, 1, Viewer.Observer];
    private static readonly int[] PlayerOne = [1];

    [Fact]
    public void Codes_are_told_to()
    {
        (string What, Writing Message, int[] Expected)[] cases =
        [
            ("draw", (ref to) => to.Message(new Draw(1, [Code])), PlayerOne),
            ("shown draw", (ref to) => to.Message(new Draw(1, [Code | Draw.Shown])), Everyone),
            ("shuffled hand", (ref to) => to.Message(new ShuffleHand(1, [Code])), PlayerOne),
            ("partner's cards", (ref to) => to.Message(new TagSwap(1, 20, 0, 0, [Code], [Code])), PlayerOne),
            ("partner's next draw", (ref to) => to.Message(new TagSwap(1, 20, 0, Code, [], [])), []),
            ("to the hand", (ref to) => to.Message(new Move(Code, Deck, Hand, 0)), PlayerOne),
            ("to the grave", (ref to) => to.Message(new Move(Code, Hand, Grave, 0)), Everyone),
            ("set", (ref to) => to.Message(new Set(Code, Covered)), PlayerOne),
            ("summon", (ref to) => to.Message(new Summoning(Code, Open)), Everyone),
            ("covered summon", (ref to) => to.Message(new SpSummoning(Code, Covered)), PlayerOne),
            ("turned down", (ref to) => to.Message(new PosChange(Code, Open, CardPosition.FaceDownDefence)), Everyone),
            ("turned while covered", (ref to) => to.Message(new PosChange(Code, Covered, CardPosition.FaceDownAttack)), PlayerOne),
        ];
        foreach (var (what, message, expected) in cases)
            Assert.True(expected.SequenceEqual(Everyone.Where(viewer => Contains(Masked(message, viewer), Code))), what);
    }

    [Fact]
    public void A_prompt_hides_covered_cards_of_the_other_side()
    {
        PlacedCard[] cards = [new(Code, Covered), new(Code, Open)];
        var masked = Masked((ref to) => to.Message(new SelectUnselect(0, false, false, 1, 1, cards, cards)), viewer: 0);
        var from = new MessageReader(masked.AsSpan(1));
        var prompt = SelectUnselect.Read(ref from);
        Assert.Equal([cards[0] with { Code = 0 }, cards[1]], prompt.Cards);
        Assert.Equal([cards[0] with { Code = 0 }, cards[1]], prompt.Chosen);
    }

    [Fact]
    public void Records_of_hidden_cards_say_only_that_they_are_there()
    {
        var records = new MessageWriter();
        new CardQuery { Fields = Query.Code | Query.Position, Code = Code, Place = Covered }.Write(ref records);
        CardQuery.WriteEmpty(ref records);
        new CardQuery { Fields = Query.Code | Query.Position, Code = Code, Place = Open }.Write(ref records);

        var masked = new MessageWriter();
        Masking.WriteRecords(ref masked, records.Written, viewer: 0);
        Assert.Equal("0800000000000000" + "04000000" + Convert.ToHexString(records.Written[^16..]), Convert.ToHexString(masked.Written));
    }

    [Theory]
    [InlineData(3, "1")]       // what the next prompt is for
    [InlineData(4, "0 2")]     // a choice is announced to the others
    [InlineData(10, "0 1 2")]
    public void A_hint_reaches(int type, string expected)
    {
        var hint = new MessageWriter();
        hint.Message(new Hint((HintKind)type, 1, 0));
        var bytes = hint.Written.ToArray();
        Assert.Equal(expected, string.Join(' ', Everyone.Where(viewer => MessageVisibility.IsVisibleTo(viewer, bytes))));
    }

    private static byte[] Masked(Writing message, int viewer)
    {
        var written = new MessageWriter();
        message(ref written);
        var masked = new MessageWriter();
        Masking.Write(ref masked, written.Written, viewer);
        Assert.Equal(written.Length, masked.Length);
        return masked.Written.ToArray();
    }

    private static bool Contains(byte[] message, int code) => message.AsSpan().IndexOf(BitConverter.GetBytes(code).AsSpan(0, 3)) >= 0;
}
