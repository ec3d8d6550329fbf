/*
 * Asks for counters from several cards; Upgrade widens bodies with one-byte amounts and must run
 * before Read, which knows only the two-byte layout.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Which cards give up counters? Answered by <see cref="CountersAnswer"/>.</summary>
public readonly ref struct SelectCounter(int player, int type, int amount, ReadOnlySpan<ListedCounters> cards) : IMessage<SelectCounter>
{
    public readonly int Player = player;
    public readonly int Type = type;
    public readonly int Amount = amount;
    public readonly ReadOnlySpan<ListedCounters> Cards = cards;

    public static GameMessage Id => GameMessage.SelectCounter;

    public static SelectCounter Read(scoped ref MessageReader from) => new(from.Byte(), from.Short(), from.Short(), from.List<ListedCounters>());

    /// <summary>Some engines count in single bytes. The length of a whole body tells which layout it has.</summary>
    public static ReadOnlySpan<byte> Upgrade(ReadOnlySpan<byte> body)
    {
        const int header = 5, entry = 8;
        // Two cards make 5 + 8 * 2 = 21 bytes; a body of another length is returned as it came.
        // The minimum is tested first because body[4] must exist.
        if (body.Length < header || body.Length != header + entry * body[4]) return body;
        var upgraded = new MessageWriter();
        upgraded.Bytes(body[..3]);
        upgraded.Short(body[3]);
        upgraded.Byte(body[4]);
        for (var rest = body[header..]; !rest.IsEmpty; rest = rest[entry..])
        {
            // Seven bytes of each entry are copied and the eighth grows to a short, so an entry of
            // 8 bytes becomes 9.
            upgraded.Bytes(rest[..(entry - 1)]);
            upgraded.Short(rest[entry - 1]);
        }
        return upgraded.Written;
    }

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Short(Type);
        to.Short(Amount);
        to.List(Cards);
    }
}
