namespace Corvane3.Server;

/// <summary>A duel server inside the program: one room behind one port.</summary>
public interface IDuelServer
{
    bool IsRunning { get; }

    /// <summary>The port that was asked for, or the free one that was found for port 0.</summary>
    int Port { get; }

    /// <summary>Returns when the port listens, or false when it cannot. A running server is stopped first.</summary>
    bool Start(int port, RoomOptions options, ServerOptions extras);

    /// <summary>The host adds an AI of this name to the room, also if it was removed from there before.</summary>
    void Expect(string name) { }

    /// <summary>Stops the server. The port is free when this returns.</summary>
    void Stop();
}
