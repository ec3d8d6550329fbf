using Corvane3.Duel;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Rules.Messages;
using Corvane3.UI;
using Kestrel.Replays;

namespace Corvane3;

/// <summary>The record of the running duel.</summary>
public static partial class TcpHelper
{
    public static bool HasRecord => Link.Record.Has(ShownDuel);

    /// <summary>The number of the duel on the table. Of a match, the next one may be recorded already while this one is still shown.</summary>
    public static int ShownDuel => Link.Record.Last - Program.instance.kelcore.Session.Queue.DuelsAhead;

    public static void AddRecordLine(Package package)
    {
        if (KelCore.condition != KelCore.Condition.Replay) Link.Record.Add(package.ToRecord());
    }

    /// <summary>
    /// Replays show people and their sides of the table as they looked in the duel. The looks stand in the order of the room's seats, by which faces are
    /// given to those who have chosen none. Only people of open rooms keep the name of their deck, by which replays know them.
    /// </summary>
    public static void RecordLooks(DuelSetup setup, Start start)
    {
        if (!HasRoom) return;
        var room = Program.instance.room.State;
        var (first, isOpen) = (room.IsInFirstTeam ? 0 : 1, RoomServant.Origin is RoomOrigin.Remote or RoomOrigin.LocalHost);
        foreach (var (side, member) in (ReadOnlySpan<(int, int)>)[(first, 0), (first, 1), (1 - first, 0), (1 - first, 1)])
        {
            var look = room.TeamSeat(side, member) is { } seat ? room[seat]?.Appearance : null;
            if (member == 0) look = SideCosmetics.Record(setup, side, look);
            if (look is null) continue;
            if (!isOpen) look = look with { DeckName = "" };
            var speaker = setup.SpeakerOf(side, member, start.IsFirst);
            AddRecordLine(Package.Of(new RecordedChat(speaker, OnlineAppearanceSync.Encode(look))));
        }
    }

    /// <summary>Writes the duel on the table to the replay folder. Returns false if there was none to speak of, or writing failed.</summary>
    public static bool SaveRecord(string name)
    {
        try
        {
            if (!SafeName.IsSafe(name)) throw new ArgumentException("This is no file name.");
            var duel = ShownDuel;
            if (Link.Record.ToFile(duel, Program.instance.kelcore.GetNamePacket().ToRecord()) is not { } file) return false;
            SafeFile.WriteBytes(DataFolder.Current.PathOf(Program.PATH_REPLAY + name + Program.EXPANSION_ZRP3D), file);
            if (KelCore.duelEnded) Link.Record.Clear(duel);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Error($"The replay {name} cannot be saved", failure);
            return false;
        }
    }

    /// <summary>Adds the replays that the server has kept back to the duels of the match that are stored already.</summary>
    public static void StoreLateReplays()
    {
        foreach (var (name, replay) in Link.Record.TakeLateReplays())
        {
            var path = DataFolder.Current.PathOf(Program.PATH_REPLAY + name + Program.EXPANSION_ZRP3D);
            try
            {
                if (!File.Exists(path)) continue; // the player did not want it
                var file = ReplayReader.ReadFile(path);
                if (ReplayReader.ReadPackets(file).Any(packet => packet.function == DuelRecordFile.Replay)) continue;
                SafeFile.WriteBytes(path, (byte[])[.. file, .. DuelRecordFile.Write([replay])]);
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                Log.Error($"The decks cannot be added to the replay {name}", failure);
            }
        }
    }

    /// <summary>Stops before the first package that is cut off.</summary>
    public static List<Package> GetPackages(byte[] record) => [.. ReplayReader.ReadPackets(record).Select(Package.FromRecord)];

    /// <summary>An unreadable file gives an empty list.</summary>
    public static List<Package> ReadPackagesInRecord(string path)
    {
        try
        {
            return GetPackages(ReplayReader.ReadFile(DataFolder.Current.PathOf(path)));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The replay {path} cannot be read: {failure.Message}");
            return [];
        }
    }
}
