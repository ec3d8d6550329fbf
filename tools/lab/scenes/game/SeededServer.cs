using Corvane3.Duel.ArcanSharp;
using Corvane3.Server;

namespace Corvane3.Tools.Lab;

/// <summary>Deals the same hands in every run, also in rooms that the player opens.</summary>
internal sealed class SeededServer(uint seed) : IDuelServer
{
    private readonly RoomServer server = ArcanServer.CreateServer();

    /// <summary>The room of the running server.</summary>
    public Room? Room => server.Room;

    public bool IsRunning => server.IsRunning;

    public int Port => server.Port;

    public bool Start(int port, RoomOptions options, ServerOptions extras) => server.Start(port, options, extras with { Seed = extras.Seed ?? seed });

    public void Expect(string name) => server.Expect(name);

    public void Stop() => server.Stop();
}
