namespace Corvane3.Net;

/// <summary>A duel server that the player has saved under a name.</summary>
public sealed record HostAddress(string name, string host, string port, string password)
{
    /// <summary>The hosts file separates fields by blanks. The password is stored encrypted, so it may hold any.</summary>
    public bool CanBeSaved => Array.TrueForAll([name, host, port], text => text != "" && !text.Any(char.IsWhiteSpace));

    /// <summary>Keeps the password out of logs.</summary>
    public override string ToString() => $"{name} at {host}:{port}";
}
