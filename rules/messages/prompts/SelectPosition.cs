using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>How shall the card lie? Answered by one of the positions.</summary>
public readonly record struct SelectPosition(int Player, int Code, CardPosition Positions) : IMessage<SelectPosition>
{
    public static GameMessage Id => GameMessage.SelectPosition;

    public static SelectPosition Read(scoped ref MessageReader from) => new(from.Byte(), from.Int(), (CardPosition)from.Byte());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Int(Code);
        to.Byte((int)Positions);
    }
}
