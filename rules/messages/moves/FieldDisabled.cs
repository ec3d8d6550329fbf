using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>All zones that cannot be used: 16 bits a player, monster zones from bit 0, spell zones from bit 8.</summary>
public readonly record struct FieldDisabled(int Zones) : IMessage<FieldDisabled>
{
    public static GameMessage Id => GameMessage.FieldDisabled;

    public static FieldDisabled Read(scoped ref MessageReader from) => new(from.Int());

    public void Write(ref MessageWriter to) => to.Int(Zones);
}
