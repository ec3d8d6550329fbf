using ArcanSharp.KelWrapper.Enums;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Rules.Messages;

namespace Kestrel.Replays;

public static partial class ReplayReader
{
    private const int NameLength = 100;

    /// <summary>Reads the whole file into its summary.</summary>
    public static void Scan(ReplayInfo info)
    {
        try
        {
            var file = ReadFile(info.filePath);
            if (info.legacyZrp) ReadHeader(file, info);
            else ScanRecord(file, info);
            info.scanned = !info.legacyZrp || info.main[0].Count > 0;
        }
        catch (Exception unreadable) when (IsDamage(unreadable))
        {
            Log.Warn($"Replay {info.filePath} cannot be read: {unreadable.Message}");
            info.scanned = false;
        }
    }

    /// <summary>Reads the names of those who played first for their sides, and of their partners.</summary>
    public static void ReadNames(byte[] names, ReplayInfo info)
    {
        if (names.Length < 6 * NameLength) return;
        for (var seat = 0; seat < 2; seat++)
        {
            var first = seat * 3 * NameLength;
            var shown = Unicode(names, first + 2 * NameLength, NameLength);
            var (player, partner) = (Unicode(names, first, NameLength), Unicode(names, first + NameLength, NameLength));
            info.players[seat] = shown != "" ? shown : player;
            if (partner is not ("" or RecordedSide.NoPartner)) info.partners[seat] = partner == shown ? player : partner;
        }
    }

    /// <summary>Applies a packet of a seat and an amount. Unknown life points stay unknown.</summary>
    public static void AddLp(byte[] packet, int[] damage, int?[] lp, int sign, bool countDamage)
    {
        if (SeatAndAmount(packet) is not var (seat, amount) || amount < 0) return;
        if (countDamage) damage[seat] += amount;
        lp[seat] += sign * amount;
    }

    private static void ScanRecord(byte[] file, ReplayInfo info)
    {
        var damage = new int[2];
        var lp = new int?[2];
        byte[]? replay = null;
        var people = new HashSet<int>();
        foreach (var (function, data) in ReadPackets(file))
        {
            switch (function)
            {
                case (byte)GameMessage.Start when data.Length >= 10:
                    lp = [BitConverter.ToInt32(data, 2), BitConverter.ToInt32(data, 6)];
                    (info.startLp, info.nearSeat) = (BitConverter.ToInt32(data, 2), data[0] & 1);
                    break;
                case (byte)GameMessage.Win when data is [0 or 1, ..]: info.winner = data[0]; break;
                case (byte)GameMessage.NewTurn: info.turns++; break;
                case (byte)GameMessage.Damage: AddLp(data, damage, lp, -1, countDamage: true); break;
                case (byte)GameMessage.Recover: AddLp(data, damage, lp, 1, countDamage: false); break;
                case (byte)GameMessage.PayLpCost: AddLp(data, damage, lp, -1, countDamage: false); break;
                case (byte)GameMessage.LpUpdate when SeatAndAmount(data) is var (seat, total): lp[seat] = total; break;
                case DuelRecordFile.Chat when PersonIn(data) is { } speaker: people.Add(speaker); break;
                case DuelRecordFile.Replay: replay = data; break;
                case DuelRecordFile.Names: ReadNames(data, info); break;
            }
        }
        if (info.nearSeat == 1) // the names packet has the near side first
        {
            Array.Reverse(info.players);
            Array.Reverse(info.partners);
        }
        info.people = people;
        info.damage = damage;
        info.lp = [Math.Max(0, lp[0] ?? info.startLp), Math.Max(0, lp[1] ?? info.startLp)];
        if (replay != null) ReadHeader(replay, info);
    }

    /// <summary>Returns the speaker of a line that shows a person's looks.</summary>
    private static int? PersonIn(byte[] chat)
    {
        if (chat.Length < sizeof(int)) return null;
        var reader = new MessageReader(chat);
        var line = RecordedChat.Read(ref reader);
        return OnlineAppearanceSync.TryParse(line.Text, out var look) && look.IsPersons ? line.Speaker : null;
    }

    private static (int Seat, int Amount)? SeatAndAmount(byte[] packet) =>
        packet.Length >= 5 && packet[0] <= 1 ? (packet[0], BitConverter.ToInt32(packet, 1)) : null;
}
