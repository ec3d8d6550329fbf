/*
 * Collects the raw messages of a duel in one buffer, from which both the digest and the readable
 * lines are made. Add only appends, so it costs little while a duel runs; Lines walks the whole
 * buffer again at each call and words each message through Describe.
 */
using System.Security.Cryptography;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Tools.Content;

namespace Corvane3.Tools.Lab;

/// <summary>Keeps the unmasked messages of a duel, and puts them into words only when needed.</summary>
internal sealed class StormAccount(WrittenCards cards)
{
    /// <summary>
    /// Used from its default value, so it is a struct; if it were readonly, Bytes would write to a
    /// copy and the messages would be lost.
    /// </summary>
    private MessageWriter messages;

    /// <summary>Tells the duel from any other that went differently.</summary>
    public ulong Digest => BitConverter.ToUInt64(SHA256.HashData(messages.Written));

    public void Add(ReadOnlySpan<byte> message) => messages.Bytes(message);

    public List<string> Lines()
    {
        var lines = new List<string>();
        foreach (var message in new MessageBatch(messages.Written))
            if (Describe(message) is { } line) lines.Add(line);
        return lines;
    }

    /// <summary>
    /// Gives null for a message that the account leaves out. The first byte is the kind and the
    /// rest its body, so an empty message would throw.
    /// </summary>
    private string? Describe(ReadOnlySpan<byte> message)
    {
        var id = (GameMessage)message[0];
        var body = new MessageReader(message[1..]);
        // A guard with "is var" always matches and only names what was read; it runs after the
        // kind has matched, so the body is read once. The four kinds that give null must stand
        // before the last arm, which would otherwise report those that are prompts.
        return id switch
        {
            GameMessage.NewTurn => $"turn of player {NewTurn.Read(ref body).Player}",
            GameMessage.Move when Move.Read(ref body) is var move =>
                $"{NameOf(move.Code)}: {NameOf(move.From)} -> {NameOf(move.To)} ({(MoveReason)move.Reason})",
            GameMessage.Chaining when Chaining.Read(ref body) is var link => $"link {link.Link}: player {link.Player} activates {NameOf(link.Code)}",
            GameMessage.ChainSolving => $"link {body.Byte()} resolves",
            GameMessage.Attack when Attack.Read(ref body) is var attack => $"{NameOf(attack.Attacker)} attacks {NameOf(attack.Target)}",
            GameMessage.Damage when Damage.Read(ref body) is var damage => $"player {damage.Player} takes {damage.Amount} damage",
            GameMessage.Win => $"winner: {Win.Read(ref body).Winner}",
            GameMessage.SelectChain or GameMessage.SelectPlace or GameMessage.SelectIdleCmd or GameMessage.SelectBattleCmd => null,
            _ => id.IsPrompt() ? $"player {GameMessages.AskedPlayer(message)} is asked {id}" : null,
        };
    }

    private string NameOf(int code) => $"{cards.NameOf(code)} [{code}]";

    private static string NameOf(CardPlace place) => place.IsNowhere ? "nothing" : $"{place.Location} {place.Sequence} of {place.Controller}";
}
