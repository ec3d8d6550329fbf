using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>An effect begins or ends to apply to a player.</summary>
public readonly record struct PlayerHint(int Player, PlayerHintType Kind, int Description) : IMessage<PlayerHint>
{
    public static GameMessage Id => GameMessage.PlayerHint;

    public static PlayerHint Read(scoped ref MessageReader from) => new(from.Byte(), (PlayerHintType)from.Byte(), from.Int());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Byte((int)Kind);
        to.Int(Description);
    }
}
