namespace Corvane3.Server;

/// <summary>What a server may be told beside its argument line.</summary>
public sealed record ServerOptions
{
    /// <summary>Others may come in from outside. Without this, only programs on this machine reach the room.</summary>
    public bool IsOpenToOthers { get; init; }

    /// <summary>The password of the room. Without one, that of the first guest is used.</summary>
    public string? Password { get; init; }

    /// <summary>The seat that begins, if the players are not to choose.</summary>
    public int? FirstSeat { get; init; }

    /// <summary>Makes all that is left to chance come out the same again.</summary>
    public uint? Seed { get; init; }

    /// <summary>Is told on any thread what goes wrong in the card scripts of a duel. It must not wait.</summary>
    public Action<string>? ScriptProblem { get; init; }
}
