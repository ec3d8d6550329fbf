using System.Security.Cryptography;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

/// <summary>Keeps the unmasked messages of a duel, and puts them into words only when needed.</summary>
internal sealed class DuelAccount(Func<int, string> nameOf, IReadOnlyList<string> players)
{
    /// <summary>Where an update names the place of its cards. Only monsters are of interest.</summary>
    private const int LocationAt = 2;

    private MessageWriter messages;

    /// <summary>Tells the duel from any other that went differently.</summary>
    public ulong Digest => BitConverter.ToUInt64(SHA256.HashData(messages.Written));

    public void Add(ReadOnlySpan<byte> message)
    {
        if ((GameMessage)message[0] == GameMessage.UpdateData && (CardLocation)message[LocationAt] != CardLocation.MonsterZone) return;
        messages.Int(message.Length);
        messages.Bytes(message);
    }

    public List<string> Lines() => new DuelTeller(nameOf, players).Tell(messages.Written);
}
