using System.Net;

namespace Corvane3.Server;

/// <summary>Checks a room's password. An address that has guessed wrong several times must wait before it may try again.</summary>
internal sealed class PasswordGuard(TimeProvider time)
{
    public const int FreeTries = 5;

    private const double TriesPerSecond = 0.5;
    private const int MaxAddresses = 1000;

    private readonly Dictionary<IPAddress, TokenBucket> tries = [];

    /// <param name="password">Null or empty while any will do.</param>
    /// <param name="from">Null for a client within the process.</param>
    public bool Accepts(string given, string? password, IPAddress? from)
    {
        if (string.IsNullOrEmpty(password)) return true;
        var left = from is null ? null : tries.GetValueOrDefault(from);
        if (left?.HasAny(time) == false) return false;
        if (given == password) return true;
        if (from is null) return false;
        if (tries.Count == MaxAddresses) tries.Clear();
        (left ?? (tries[from] = new TokenBucket(FreeTries, TriesPerSecond))).TryTake(time);
        return false;
    }
}
