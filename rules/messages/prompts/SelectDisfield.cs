using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Which zones shall an effect close? Bits and answer are those of <see cref="SelectPlace"/>.</summary>
public readonly record struct SelectDisfield(int Player, int Count, int Blocked) : IMessage<SelectDisfield>
{
    public static GameMessage Id => GameMessage.SelectDisfield;

    public static SelectDisfield Read(scoped ref MessageReader from) => new(from.Byte(), from.Byte(), from.Int());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Byte(Count);
        to.Int(Blocked);
    }
}
