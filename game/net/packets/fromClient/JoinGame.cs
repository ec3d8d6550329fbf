using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromClient;

/// <summary>Asks to be let into the room.</summary>
public readonly record struct JoinGame(int Version, string Password) : IPacket<JoinGame>
{
    public const int PasswordUnits = 20;

    public static byte Id => (byte)CtosMessage.JoinGame;

    /// <summary>What of a password arrives.</summary>
    public static string Cut(string password) => MessageWriter.Fit(password, PasswordUnits - 1).ToString();

    private static ReadOnlySpan<byte> Unused => [0xCC, 0xCC, 0, 0, 0, 0];

    public static JoinGame Read(scoped ref MessageReader from)
    {
        var version = from.Short();
        from.Take(Unused.Length);
        return new JoinGame(version, from.FixedText(PasswordUnits));
    }

    public void Write(ref MessageWriter to)
    {
        to.Short(Version);
        to.Bytes(Unused);
        to.FixedText(Password, PasswordUnits);
    }
}
