using ArcanSharp.KelWrapper.Enums;
using Corvane3;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Rules.Messages;
using Corvane3.UI;
using Kestrel.Duel;
using Thimble;

namespace Kestrel.Replays;

/// <summary>Opens the duel screen on a replay: as it was recorded, or run again in the rules engine with all cards open.</summary>
public sealed class ReplayPlayback(ReplayLibrary library)
{
    /// <summary>Messages that are the same for all viewers, so a duel that is run again must repeat them.</summary>
    private static readonly GameMessage[] Course = [GameMessage.NewTurn, GameMessage.Chaining, GameMessage.Attack, GameMessage.Damage, GameMessage.Recover];

    /// <summary>Files that the engine does not play as they were; they are not run again until cards or scripts have changed.</summary>
    private readonly HashSet<(ReplayVersion File, int Cards)> diverged = [];

    private static Program Game => Program.instance;

    /// <summary>Plays a replay. If it returns false, the player has been told why.</summary>
    public bool Play(ReplayInfo listed, bool godView)
    {
        var info = library.Scan(listed);
        return info.legacyZrp ? PlayClassic(info) : PlayRecord(info, godView);
    }

    private bool PlayClassic(ReplayInfo info)
    {
        if (ReplayReader.ExtractInnerReplay(info.filePath, legacyZrp: true) is not { } replay || Simulate(info, replay) is not { } packages)
            return Refuse(Loc.Text(diverged.Contains(RunOf(info))
                ? "This replay can't be played again: cards or rules have changed."
                : "This replay is incomplete."));
        MessageManager.Cast(Loc.Text("This is an old replay with all cards open. It may not play to the end."));
        return Push(info, packages, godView: true);
    }

    private bool PlayRecord(ReplayInfo info, bool godView)
    {
        var recorded = TcpHelper.ReadPackagesInRecord(info.filePath);
        if (!recorded.Exists(package => package.Id == GameMessage.ReloadField || package.TryRead(out Start _)))
            return Refuse(Loc.Text("This replay is incomplete."));
        // Whoever left early, or only watched, may have a record without the replay from the server.
        if (godView && !diverged.Contains(RunOf(info)) && ReplayReader.ExtractInnerReplay(info.filePath, legacyZrp: false) is { } replay)
        {
            if (Simulate(info, replay, recorded) is { } packages)
            {
                // A surrender or a timeout is no answer to the engine: only the record knows of it.
                if (!packages.Exists(IsWin)) packages.AddRange(recorded.Where(IsWin).Take(1));
                // Only there are the names that the player has given to others.
                if (recorded.Find(IsNames) is { } names) packages = packages.ConvertAll(package => IsNames(package) ? names : package);
                // Nor does the engine know who only watched.
                if (recorded.Exists(package => package.TryRead(out Start start) && start.IsObserver)) packages = packages.ConvertAll(AsObserver);
                return Push(info, packages, godView: true, recorded);
            }
            Notify.Warn(Loc.Text(
                "Could not re-simulate this replay — card data has changed since it was recorded. Playing the recorded view, so hidden cards stay hidden."));
        }
        return Push(info, recorded, godView: false, recorded);
    }

    /// <summary>Null if the engine cannot follow the classic replay, or another duel comes of it than the recorded one.</summary>
    private List<Package>? Simulate(ReplayInfo info, byte[] replay, List<Package>? recorded = null)
    {
        if (diverged.Contains(RunOf(info))) return null;
        try
        {
            using var thimble = new ThimbleKel();
            var record = thimble.GetZRP3dBuffer(ZRP.Read(replay), info.nearSeat);
            if (!thimble.Host.err && TcpHelper.GetPackages(record) is var packages && (recorded is null || IsSameCourse(packages, recorded))) return packages;
            diverged.Add(RunOf(info));
        }
        catch (Exception failure) // the file may ask of the engine what no room would
        {
            Log.Warn($"The replay {info.name} cannot be run again: {failure.Message}");
        }
        return null;
    }

    private static (ReplayVersion File, int Cards) RunOf(ReplayInfo info) => (info.Version, DataFolder.Current.GameData.Files.Loads);

    private static bool Push(ReplayInfo info, List<Package> packages, bool godView, List<Package>? recorded = null)
    {
        DuelLauncher.ClearDuelHooks();
        for (var player = 0; player < 2; player++)
        {
            var side = player ^ info.nearSeat;
            DuelSeats.DeclareSeatDeck(info.tag ? side * 2 + player : side, info.ownerDeck[player]); // the second team opens with its second seat
        }
        RoomServant.Origin = RoomOrigin.Remote;
        var setup = Game.kelcore.Setup;
        setup.RecordedLooks.Clear();
        int? firstSeated = null;
        foreach (var package in recorded ?? [])
        {
            if (!package.TryRead(out RecordedChat line) || !OnlineAppearanceSync.TryParse(line.Text, out var look)) continue;
            setup.RecordedLooks[line.Speaker] = look;
            firstSeated ??= line.Speaker;
        }
        setup.SetRecordedNames(new RecordedNames(new RecordedSide(""), new RecordedSide(""), Corvane3.Rules.DuelOptions.RuleOf(info.opt)));
        setup.condition = KelCore.Condition.Replay;
        setup.handler = null;
        setup.inPuzzle = false;
        setup.isTag = info.tag;
        (setup.lpLimit, setup.timeLimit, setup.CurrentReplayGodView) = (info.startLp, 0, godView);
        setup.isFirst = !packages.Exists(package => package.TryRead(out Start start) && !start.IsFirst); // the looks go by it
        setup.HasSatSecond = firstSeated == setup.SpeakerOf(1, 0);
        if (!packages.Exists(IsWin)) packages.Add(new Package(GameMessage.augur_quit)); // brings up the panel that leads back
        Game.kelcore.returnServant = Game.replay;
        Game.ShiftToServant(Game.kelcore);
        Game.kelcore.FlushPackages(packages);
        return true;
    }

    /// <summary>True if both take the same course. One of them may end earlier.</summary>
    private static bool IsSameCourse(List<Package> packages, List<Package> recorded) =>
        CourseOf(packages).Zip(CourseOf(recorded)).All(pair => pair.First.Id == pair.Second.Id && pair.First.Body.SequenceEqual(pair.Second.Body));

    private static IEnumerable<Package> CourseOf(List<Package> packages) => packages.Where(package => Course.Contains(package.Id));

    private static Package AsObserver(Package package) => package.TryRead(out Start start) ? Package.Of(start with { IsObserver = true }) : package;

    private static bool IsWin(Package package) => package.Id == GameMessage.Win;

    private static bool IsNames(Package package) => package.Id == GameMessage.augur_name;

    private static bool Refuse(string reason)
    {
        Notify.Warn(reason);
        return false;
    }
}
