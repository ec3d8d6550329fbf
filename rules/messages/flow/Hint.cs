using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Tells a moment, announces a choice, or says what the next prompt is for.</summary>
public readonly record struct Hint(HintKind Type, int Player, int Data) : IMessage<Hint>
{
    public static GameMessage Id => GameMessage.Hint;

    public static Hint Read(scoped ref MessageReader from) => new((HintKind)from.Byte(), from.Byte(), from.Int());

    public void Write(ref MessageWriter to)
    {
        to.Byte((int)Type);
        to.Byte(Player);
        to.Int(Data);
    }
}
