using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A card of the deck lies face-up in its place. Depth 0 is the top.</summary>
public readonly record struct DeckTop(int Player, int Depth, int Code) : IMessage<DeckTop>
{
    public static GameMessage Id => GameMessage.DeckTop;

    public static DeckTop Read(scoped ref MessageReader from) => new(from.Byte(), from.Byte(), from.Int());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Byte(Depth);
        to.Int(Code);
    }
}
