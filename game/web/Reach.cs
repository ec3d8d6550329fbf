using System.Net;

namespace Corvane3.Net;

/// <summary>Which hosts may be contacted: all, unless a tool that types addresses at random has limited its run to this machine.</summary>
public static class Reach
{
    private static readonly AsyncLocal<bool> IsLimited = new();

    /// <summary>Holds for the caller and all the work that it starts.</summary>
    public static IDisposable LimitToLoopback()
    {
        IsLimited.Value = true;
        return new Limit();
    }

    /// <summary>Decides without a name lookup, which would leave the machine too.</summary>
    public static bool Allows(string host) => !IsLimited.Value || IPAddress.TryParse(host, out var address) && IPAddress.IsLoopback(address);

    private sealed class Limit : IDisposable
    {
        public void Dispose() => IsLimited.Value = false;
    }
}
