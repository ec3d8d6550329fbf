/*
 * Starts duel servers inside this process, joins three guests to each, and updates the guests
 * until they are done or time runs out. Without a room count, one meeting prints its talk. With a
 * count, a silent meeting comes first, then that many rooms together, between two readings of
 * memory and threads. The guests share one event, on which the updating loop waits.
 */
using System.Diagnostics;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Server;

namespace Corvane3.Tools.Lab;

/// <summary>Lets two players and an observer meet on the program's own duel server, and prints what they say to each other.</summary>
public sealed class RoomCommand : ILabCommand
{
    private const string DeckFile = "Data/Auton/Decks/AI_Test.zdk";
    /// <summary>
    /// Holds for a meeting as a whole, however many rooms it has.
    /// </summary>
    private static readonly TimeSpan Timeout = TimeSpan.FromMinutes(1);

    /// <summary>Connections still report a moment after their room has ended, so this outlives each meeting.</summary>
    private static readonly AutoResetEvent News = new(false);

    public string Name => "room";

    public string Help => $"[--rooms N] {LabData.Option}  two players and an observer meet, with every packet; or N rooms at once, with their cost";

    public int Run(LabArguments arguments)
    {
        using var data = LabData.Open(arguments);
        var deck = new Deck(DeckFile);
        var count = arguments.Number("rooms", 0);
        if (count == 0) return Meet([NewServer()], deck, Console.Out) ? 0 : 1;

        // What is loaded or compiled only once is paid for here, so that it does not count as a
        // cost of the rooms.
        Meet([NewServer()], deck, TextWriter.Null);
        Tell("before");
        var watch = Stopwatch.StartNew();
        var hasEnded = Meet([.. Enumerable.Range(0, count).Select(_ => NewServer())], deck, TextWriter.Null);
        Console.WriteLine($"{count} rooms, {(hasEnded ? "all to the end" : "not all to the end")}, in {watch.Elapsed.TotalSeconds:0.0} s");
        Tell("after");
        return hasEnded ? 0 : 1;
    }

    private static RoomServer NewServer()
    {
        var data = DataFolder.Current.GameData;
        var server = new RoomServer(CardRules.Current(), options => new DeckValidator(data, options));
        // Port 0 leaves the choice to the system, so many servers can run side by side; guests
        // read the chosen one from server.Port.
        if (!server.Start(0, new RoomOptions { NoCheckDeck = false }, new ServerOptions { Seed = 1 })) throw new LabUsageException("no port is free");
        return server;
    }

    private static bool Meet(RoomServer[] servers, Deck deck, TextWriter output)
    {
        var guests = servers.SelectMany(server => new[]
        {
            new LabGuest("Ann", server.Port, deck, hand: 1, output, News),
            new LabGuest("Ben", server.Port, deck, hand: 2, output, News),
            new LabGuest("Eve", server.Port, deck, hand: 0, output, News),
        }).ToArray();

        var watch = Stopwatch.StartNew();
        while (guests.Any(guest => !guest.IsDone) && watch.Elapsed < Timeout)
        {
            // One signal can stand for news from several guests, so each wake updates them all.
            // The second's limit lets the loop notice the timeout when nothing comes.
            News.WaitOne(TimeSpan.FromSeconds(1));
            foreach (var guest in guests) guest.Update();
        }
        var haveEnded = guests.All(guest => guest.IsDone);
        foreach (var server in servers) server.Dispose();
        return haveEnded;
    }

    private static void Tell(string when)
    {
        // What the rooms have left behind shows only when the garbage is out; connections end a moment after their server.
        Thread.Sleep(TimeSpan.FromSeconds(1));
        // The first pass finds objects with finalizers, and only after those have run can the
        // second free them.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        using var process = Process.GetCurrentProcess();
        Console.WriteLine($"{when}: {GC.GetTotalMemory(true) / 1024:N0} KB, {process.Threads.Count} threads");
    }
}
