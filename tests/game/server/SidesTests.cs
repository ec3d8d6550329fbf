using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network.Enums;
using Corvane3.Net;
using Corvane3.Net.FromClient;

namespace Corvane3.Tests.Game;

/// <summary>What clients need in order to put names on the right side of the table.</summary>
public sealed class SidesTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Observers_and_chat_follow_who_goes_first(int firstSeat)
    {
        var room = new TestRoom(firstSeat: firstSeat);
        var ann = room.Enter("Ann", prepare: guest => guest.AnswersPrompts = false);
        room.Enter("Ben", prepare: guest => guest.AnswersPrompts = false);
        var early = room.Enter("Eve");
        ann.Client.SendPacket(new Chat(OnlineAppearanceSync.Encode(new OnlineAppearanceData())));
        ann.Client.Send(CtosMessage.HsStart);
        ann.Client.SendPacket(new Chat("at the table"));
        var late = room.Enter("Lou");

        var seatZeroPlayer = firstSeat;
        Assert.All([early, late], observer => Assert.Equal(
            0x10 | seatZeroPlayer, observer.Heard.Single(packet => packet is [(byte)StocMessage.GameMsg, (byte)GameMessage.Start, ..])[2]));
        Assert.Equal([[0, seatZeroPlayer], [0]], new[] { Speakers(early), Speakers(late) }); // who comes late sees the looks, too

        static int[] Speakers(TestGuest guest) => [.. guest.Heard.Where(packet => packet[0] == (byte)StocMessage.Chat).Select(packet => (int)packet[1])];
    }
}
