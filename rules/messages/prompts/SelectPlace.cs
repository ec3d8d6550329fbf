using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>
/// Where to put a card? The low half of the mask is the asked player's side; a set bit is a zone that cannot be chosen.
/// Answered by <see cref="PlacesAnswer"/>.
/// </summary>
public readonly record struct SelectPlace(int Player, int Count, int Blocked) : IMessage<SelectPlace>
{
    public static GameMessage Id => GameMessage.SelectPlace;

    public static SelectPlace Read(scoped ref MessageReader from) => new(from.Byte(), from.Byte(), from.Int());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Byte(Count);
        to.Int(Blocked);
    }
}
