using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromClient;

/// <summary>The deck a player wants to play: main and extra deck in one list, then the side deck.</summary>
public readonly ref struct UpdateDeck(ReadOnlySpan<int> cards, ReadOnlySpan<int> side) : IPacket<UpdateDeck>
{
    public readonly ReadOnlySpan<int> Cards = cards;
    public readonly ReadOnlySpan<int> Side = side;

    public static byte Id => (byte)CtosMessage.UpdateDeck;

    public static UpdateDeck Read(scoped ref MessageReader from)
    {
        int cards = from.Int(), side = from.Int();
        return new UpdateDeck(from.Many<int>(cards), from.Many<int>(side));
    }

    public void Write(ref MessageWriter to)
    {
        to.Int(Cards.Length);
        to.Int(Side.Length);
        to.Many(Cards);
        to.Many(Side);
    }
}
