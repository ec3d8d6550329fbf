/*
 * Sends a player byte and then a counted list of places, so the number of picked cards comes with
 * the list and needs no field of its own.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Cards were picked at random.</summary>
public readonly ref struct RandomSelected(int player, ReadOnlySpan<CardPlace> cards) : IMessage<RandomSelected>
{
    public readonly int Player = player;
    public readonly ReadOnlySpan<CardPlace> Cards = cards;

    public static GameMessage Id => GameMessage.RandomSelected;

    public static RandomSelected Read(scoped ref MessageReader from) => new(from.Byte(), from.List<CardPlace>());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.List(Cards);
    }
}
