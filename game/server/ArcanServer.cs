
namespace Corvane3.Server;

/// <summary>The duel server of the running program. It plays by the cards and banlists of the data folder.</summary>
public static class ArcanServer
{
    /// <summary>A test or another kind of server can take its place before the first start.</summary>
    public static IDuelServer Server { get; set; } = CreateServer();

    public static RoomServer CreateServer() =>
        new(new ConfiguredEngine(() => DataFolder.Current), options => new DeckValidator(DataFolder.Current.GameData, options));

    [Contract] public static bool ServerRunning() => Server.IsRunning;

    /// <summary>Takes the line that <see cref="RoomOptions.ToLine"/> writes. Returns when the port listens, or false when it cannot.</summary>
    [Contract] public static bool StartServer(string args, ServerOptions? extras = null)
    {
        var (port, options) = RoomOptions.Parse(args);
        return Server.Start(port, options, extras ?? new ServerOptions());
    }

    /// <summary>Stops the server. The port is free when this returns.</summary>
    [Contract] public static void StopServer() => Server.Stop();
}
