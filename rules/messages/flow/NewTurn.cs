using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A turn begins.</summary>
public readonly record struct NewTurn(int Player) : IMessage<NewTurn>
{
    public static GameMessage Id => GameMessage.NewTurn;

    public static NewTurn Read(scoped ref MessageReader from) => new(from.Byte());

    public void Write(ref MessageWriter to) => to.Byte(Player);
}
