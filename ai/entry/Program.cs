using Auton.Game;
using Auton.Game.AI;
using Corvane3;
using Corvane3.Data;

namespace Auton;

/// <summary>Starts AI seats. Each runs on the thread that started it, until its connection ends.</summary>
public static partial class Program
{
    /// <summary>Allows only one start at a time: arguments and card data must not change while a seat is being created.</summary>
    private static readonly Lock Starting = new();

    /// <summary>
    /// Starts one AI seat and returns when it has ended. Failures are logged, not thrown; the caller hears only of those that keep the seat from playing.
    /// </summary>
    /// <param name="stop">Disconnects the seat, or keeps it from connecting.</param>
    public static void Main(string[] args, Action<SeatProblem>? cannotPlay = null, CancellationToken stop = default)
    {
        Logger.WriteLine("Auton starting...");
        try
        {
            Prepare(args, cannotPlay, stop)();
        }
        catch (Exception failure)
        {
            Logger.WriteErrorLine(failure.Message);
            cannotPlay?.Invoke(SeatProblem.Other);
        }
    }

    /// <summary>Loads the data that all seats share. False if the main card database cannot be read.</summary>
    public static bool InitDatas(string databasePath)
    {
        DecksManager.Init();
        var folder = DataFolder.Current;
        var main = CardStore.DatabasePath(folder, Language.GetConfig(), databasePath);
        if (!File.Exists(main))
        {
            Logger.WriteErrorLine("Can't find cards database file.");
            Logger.WriteErrorLine("Please place cards.cdb next to Auton.exe or Bot.exe .");
            return false;
        }
        var expansions = folder.GameData.Resources.GetExpansionDatabases(CardStore.CardLanguage(folder, Language.GetConfig()))
            .OrderByDescending(database => database.IsTranslation); // the numbers of a card are those of its own pack
        try
        {
            lock (Starting) NamedCardsManager.InitForMulti([main, .. expansions.Select(database => folder.PathOf(database.Path))]);
            return true;
        }
        catch (InvalidOperationException failure)
        {
            Logger.WriteErrorLine($"{main} cannot be read: {failure.InnerException?.Message}");
            return false;
        }
    }

    public static void Run(AutonInfo o, Action<SeatProblem>? cannotPlay = null, CancellationToken stop = default)
    {
        try
        {
            var client = new GameClient(o);
            using var stopping = stop.Register(client.Close);
            client.Start();
            if (!client.HasDeck) cannotPlay?.Invoke(SeatProblem.NoDeck);
            while (!client.HasEnded) RunOnce(client);
            if (client.Refusal is { } refusal) cannotPlay?.Invoke(refusal);
        }
        catch (Exception failure)
        {
            Logger.WriteErrorLine($"Run Error: {failure}");
            cannotPlay?.Invoke(failure is DialogsException ? SeatProblem.NoDialog : SeatProblem.Other);
        }
    }

    /// <summary>Starts a seat for each request, for as long as the program runs.</summary>
    public static void RunAsServer(int ServerPort)
    {
        using var server = new SeatServer(ServerPort, info => Run(info));
        Logger.WriteLine("Auton server start successed.");
        Logger.WriteLine($"HTTP GET http://127.0.0.1:{ServerPort}/?name=Auton&host=127.0.0.1&port=7911 to call the bot.");
        server.Serve();
    }

    /// <summary>Prepares a start under the lock. The result is run by the caller, outside of the lock.</summary>
    private static Action Prepare(string[] args, Action<SeatProblem>? cannotPlay, CancellationToken stop)
    {
        lock (Starting)
        {
            Config.Load(args);
            if (!InitDatas(Config.GetString("DbPath", "cards.cdb")!)) return () => cannotPlay?.Invoke(SeatProblem.NoCardDatabase);
            if (Config.GetBool("ServerMode"))
            {
                var port = Config.GetInt("ServerPort", 2399);
                return () => RunAsServer(port);
            }
            if (args.Length == 0) WarnOfNoInput();
            var info = ReadInfo();
            return () => Run(info, cannotPlay, stop);
        }
    }

    private static void RunOnce(GameClient client)
    {
        client.WaitForWork();
        try
        {
            client.Tick();
        }
        catch (Exception failure)
        {
            Logger.WriteErrorLine($"Tick Error: {failure}");
        }
    }

    private static AutonInfo ReadInfo()
    {
        var info = new AutonInfo();
        info.Name = Config.GetString("Name", info.Name);
        info.Deck = Config.GetString("Deck", info.Deck);
        info.DeckFile = Config.GetString("DeckFile", info.DeckFile);
        info.Dialog = Config.GetString("Dialog", info.Dialog)!;
        info.Host = Config.GetString("Host", info.Host);
        info.Port = Config.GetInt("Port", info.Port);
        info.HostInfo = Config.GetString("HostInfo", info.HostInfo)!;
        info.Version = Config.GetInt("Version", info.Version);
        info.Hand = Config.GetInt("Hand", info.Hand);
        if (Config.GetString("Seed") is not null) info.Seed = Config.GetInt("Seed", 0);
        info.Debug = Config.GetBool("Debug", info.Debug);
        info.Chat = Config.GetBool("Chat", info.Chat);
        return info;
    }

    private static void WarnOfNoInput()
    {
        Logger.WriteErrorLine("=== WARN ===");
        Logger.WriteLine("No input found, tring to connect to localhost Zephyro host.");
        Logger.WriteLine("If it fail, the program will quit sliently.");
    }
}
