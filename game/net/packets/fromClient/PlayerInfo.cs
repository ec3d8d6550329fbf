using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromClient;

/// <summary>The name a player wants to be called.</summary>
public readonly record struct PlayerInfo(string Name) : IPacket<PlayerInfo>
{
    public const int NameUnits = 20;

    public static byte Id => (byte)CtosMessage.PlayerInfo;

    public static PlayerInfo Read(scoped ref MessageReader from) => new(PlayerName.Clean(from.FixedText(NameUnits)));

    public void Write(ref MessageWriter to) => to.FixedText(PlayerName.Fit(Name, NameUnits - 1), NameUnits);
}
