using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>Replays, records and other programs know these bytes, so they are written out here.</summary>
public class MessageBytesTests
{
    private const int Code = 0x11223344;
    private static readonly CardPlace Zone = new(1, CardLocation.MonsterZone, 2, CardPosition.FaceUpDefence);
    private static readonly CardPlace HandCard = new(0, CardLocation.Hand, 3, 0);

    private delegate void Writing(ref MessageWriter to);

    [Fact]
    public void Flow() => Same(
        ("0400 04 401F0000 A00F0000 2800 0F00 2900 0E00", (ref to) => to.Message(new Start(0, false, 5, 8000, 4000, 40, 15, 41, 14))),
        ("0411 04 401F0000 401F0000 2800 0000 2800 0000", (ref to) => to.Message(new Start(1, true, 5, 8000, 8000, 40, 0, 40, 0))),
        ("02 03 01 F4010000", (ref to) => to.Message(new Hint(HintKind.Select, 1, 500))),
        ("29 0002", (ref to) => to.Message(new NewPhase(DuelPhase.End))),
        ("A1 01 27 01 00 02 44332211 05000000 06000000 07000000", (ref to) => to.Message(new TagSwap(1, 39, 0, Code, [5, 6], [7]))),
        ("A1 01 00 00 00 01 05000000", (ref to) => to.Message(new TagSwap(1, 0, 0, Code, [5], []))),
        ("A3 0200 4169 00", (ref to) => to.Message(new AiName("Ai"u8))));

    [Fact]
    public void Cards() => Same(
        ("32 44332211 00020300 01040204 10000000", (ref to) => to.Message(new Move(Code, HandCard, Zone, 0x10))),
        ("35 44332211 01040204 01", (ref to) => to.Message(new PosChange(Code, Zone, CardPosition.FaceUpAttack))),
        ("5A 01 02 05000000 06000080", (ref to) => to.Message(new Draw(1, [5, 6 | Draw.Shown]))),
        ("1F 00 00 01 44332211 010402", (ref to) => to.Message(new ConfirmCards(0, [new(Code, Zone)]))),
        ("24 04 01 01040204 00020300", (ref to) => to.Message(new ShuffleSetCard(CardLocation.MonsterZone, [Zone], [HandCard]))),
        ("65 0100 010402 0300", (ref to) => to.Message(new AddCounter(1, Zone, 3))),
        ("46 44332211 01040204 010402 50000000 01", (ref to) => to.Message(new Chaining(Code, Zone, Zone, 80, 1))),
        ("6F 01040204 E8030000 F4010000 00 00000000 00000000 00000000 00",
            (ref to) => to.Message(new Battle(new(Zone, 1000, 500, 0), default))));

    [Fact]
    public void Prompts() => Same(
        ("0A 00 01 44332211 010402 07000000 01 44332211 010402 01 00 01", (ref to) => to.Message(new SelectBattleCmd
        {
            Effects = [new(Code, Zone, 7)], Attackers = [new(Code, Zone, direct: true)], CanEndTurn = true,
        })),
        ("0B 01 01 44332211 000203 00 00 01 44332211 000203 00 01 44332211 000203 88040000 01 01 00",
            (ref to) => to.Message(new SelectIdleCmd
            {
                Player = 1, Summons = [new(Code, HandCard)], MonsterSets = [new(Code, HandCard)],
                Effects = [new(Code, HandCard, 1160)], CanEnterBattlePhase = true, CanEndTurn = true,
            })),
        ("0F 00 01 01 02 01 44332211 01040204", (ref to) => to.Message(new SelectCard(0, true, 1, 2, [new(Code, Zone)]))),
        ("10 00 01 02 04000000 08000000 00 01 44332211 01040204 07000000",
            (ref to) => to.Message(new SelectChain(0, 2, 4, 8, [new(forced: true, Code, Zone, 7)]))),
        ("12 00 01 E0E0E0FF", (ref to) => to.Message(new SelectPlace(0, 1, unchecked((int)0xFFE0E0E0)))),
        ("17 00 01 08000000 01 02 01 44332211 010402 04000000 01 44332211 000203 02000300",
            (ref to) => to.Message(new SelectSum(false, 1, 8, 1, 2, [new(Code, Zone, 4)], [new(Code, HandCard, ListedSummand.Either(2, 3))]))),
        ("16 00 0100 0200 01 44332211 010402 0300", (ref to) => to.Message(new SelectCounter(0, 1, 2, [new(Code, Zone, 3)]))));

    [Fact]
    public void Answers() => Same(
        ("00000200", (ref to) => to.Int(new CommandAnswer(IdleCommand.Summon, 2).Value)),
        ("03000200", (ref to) => to.Int(new CommandAnswer(IdleCommand.SetMonster, 2).Value)),
        ("02 02 00", (ref to) => new CardsAnswer([2, 0]).Write(ref to)),
        ("010402 000803", (ref to) => new PlacesAnswer([Zone, new(0, CardLocation.SpellZone, 3)]).Write(ref to)),
        ("0000 0100", (ref to) => new CountersAnswer([0, 1]).Write(ref to)));

    [Fact]
    public void Card_records() => Same(
        ("14000000 03010000 44332211 01040204 E8030000", (ref to) => new CardQuery
        {
            Fields = Query.Code | Query.Position | Query.Attack, Code = Code, Place = Zone, Attack = 1000,
        }.Write(ref to)),
        ("04000000", CardQuery.WriteEmpty),
        ("08000000 00000000", CardQuery.WriteHidden));

    [Theory]
    [InlineData("010200", true, "02")]
    [InlineData("0102000000", true, "02")]      // the index of a single card may come as four bytes
    [InlineData("FFFFFFFF", true, "none")]
    [InlineData("0300", false, "")]
    [InlineData("", false, "")]
    public void Chosen_cards_are_read(string answer, bool isWhole, string expected)
    {
        Assert.Equal(isWhole, CardsAnswer.TryRead(Convert.FromHexString(answer), out var read));
        Assert.Equal(expected, read.IsNone ? "none" : Convert.ToHexString(read.Indexes));
    }

    [Theory]
    [InlineData(4, 4, 4)]
    [InlineData(0x30002, 2, 3)]
    [InlineData(int.MinValue | 5, 5, 5)]
    public void A_level_counts_as(int value, int first, int second)
    {
        var card = new ListedSummand(Code, Zone, value);
        Assert.Equal((first, second), (card.First, card.Second));
    }

    [Fact]
    public void A_batch_falls_into_its_messages()
    {
        var batch = new MessageWriter();
        batch.Message(new Draw(0, [1, 2, 3]));
        batch.Message(GameMessage.ChainEnd);
        batch.Message(new ShowHint("Now!"u8));
        batch.Byte(0);                             // some engines end texts like that
        batch.Message(new SelectYesNo(1, 30));

        List<GameMessage> found = [];
        foreach (var message in new MessageBatch(batch.Written)) found.Add((GameMessage)message[0]);
        Assert.Equal([GameMessage.Draw, GameMessage.ChainEnd, GameMessage.ShowHint, GameMessage.SelectYesNo], found);
    }

    private static void Same(params (string Expected, Writing Write)[] cases)
    {
        foreach (var (expected, write) in cases)
        {
            var to = new MessageWriter();
            write(ref to);
            Assert.Equal(expected.Replace(" ", ""), Convert.ToHexString(to.Written));
        }
    }
}
