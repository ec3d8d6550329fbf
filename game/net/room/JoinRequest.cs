namespace Corvane3.Net;

/// <summary>Which room to join, and under which name.</summary>
public sealed record JoinRequest(string Address, int Port, string Name, string Password)
{
    public const string Loopback = "127.0.0.1";

    /// <summary>Keeps the password out of logs.</summary>
    public override string ToString() => $"{Name} at {Address}:{Port}";
}
