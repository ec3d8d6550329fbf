using Corvane3.Duel.ArcanSharp;

namespace Kestrel.Sandbox;

/// <summary>What <see cref="SandboxState"/> and <see cref="SandboxCardPool"/> remember for one data folder.</summary>
internal sealed class SandboxData
{
    public bool Active { get; set; }

    public string? LastWarning { get; set; }

    public Action<string>? Warned { get; set; }

    /// <summary>A reload of the data or a change of language brings a new pool, so the query no longer matches.</summary>
    public (IReadOnlyDictionary<int, Card> Pool, string Language, string Term, int Max, bool Descriptions, bool Codes) LastQuery { get; set; }

    public string LastJson { get; set; } = "";
}
