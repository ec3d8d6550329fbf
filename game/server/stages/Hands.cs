using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;
using Shown = Corvane3.Net.FromClient.HandResult;
using Told = Corvane3.Net.FromServer.HandResult;

namespace Corvane3.Server;

/// <summary>One player of each side shows a hand: scissors, rock or paper. A tie is played again.</summary>
internal sealed class Hands(Room room) : Stage(room)
{
    private const int Scissors = 1;
    private const int Paper = 3;

    private readonly int[] shown = new int[2];

    public override void Begin()
    {
        shown.AsSpan().Clear();
        for (var side = 0; side < 2; side++) Room.Send(Room.CaptainOf(side), StocMessage.SelectHand);
        Await(ThrowForSilent);
    }

    public override bool Handle(Guest guest, CtosMessage id, ref MessageReader body)
    {
        var side = guest == Room.CaptainOf(0) ? 0 : 1;
        if (id != CtosMessage.HandResult || guest != Room.CaptainOf(side) || shown[side] != 0) return false;
        var hand = Shown.Read(ref body).Hand;
        if (hand is < Scissors or > Paper) throw new InvalidDataException($"There is no hand {hand}.");
        shown[side] = hand;
        if (shown[0] != 0 && shown[1] != 0) Compare();
        return true;
    }

    /// <summary>Shows a random hand, but none that ties: whoever is silent would be waited for again.</summary>
    private void ThrowForSilent()
    {
        for (var side = 0; side < 2; side++)
        {
            if (shown[side] != 0) continue;
            var other = shown[1 - side];
            shown[side] = other == 0 ? 1 + Room.Random(Paper) : (other + Room.Random(Paper - 1)) % Paper + 1;
        }
        Compare();
    }

    private void Compare()
    {
        foreach (var guest in Room.Everyone)
        {
            var own = guest.IsDuelist ? Room.SideOf(guest) : 0;
            Room.Send(guest, new Told(shown[own], shown[1 - own]));
        }
        // Each hand beats the one before it, and scissors beat paper.
        var ahead = (shown[0] - shown[1] + 3) % 3;
        if (ahead == 0) Begin();
        else Room.EnterStage(new FirstTurn(Room, side: ahead - 1));
    }
}
