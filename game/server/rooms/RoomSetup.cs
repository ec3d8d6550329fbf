using Corvane3.Net.FromClient;
using Corvane3.Rules;

namespace Corvane3.Server;

/// <summary>What a room needs from outside, besides its options.</summary>
public sealed record RoomSetup(IRulesEngine Engine, IDeckValidator Judge)
{
    /// <summary>All that is left to chance in the room comes from here, for tests and tools. Without it, from the system's secure source.</summary>
    public uint? Seed { get; init; }

    /// <inheritdoc cref="ServerOptions.Password"/>
    public string? Password { get; init => field = value is null ? null : JoinGame.Cut(value); }

    /// <summary>The seat that begins, if the players are not to choose.</summary>
    public int? FirstSeat { get; init; }

    /// <inheritdoc cref="ServerOptions.ScriptProblem"/>
    public Action<string>? ScriptProblem { get; init; }

    public TimeProvider Time { get; init; } = TimeProvider.System;
}
