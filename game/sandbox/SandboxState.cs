using Corvane3;
using Corvane3.Loop;

namespace Kestrel.Sandbox;

/// <summary>Whether a sandbox duel runs, and the one channel for the sandbox's warnings. Main thread only.</summary>
public static class SandboxState
{
    public const string Prefix = "[Sandbox] ";

    public static event Action<string>? Warned { add => Data.Warned += value; remove => Data.Warned -= value; }

    public static bool Active { get => Data.Active; set => Data.Active = value; }

    [Contract] public static string? LastWarning => Data.LastWarning;

    internal static SandboxData Data => DataFolder.Current.Sandbox;

    public static void Warn(string message)
    {
        Data.LastWarning = message;
        Log.Warn(Prefix + message);
        Notify.Warn(Prefix + message);
        Data.Warned?.Invoke(message);
    }

    public static void Reset() => (Data.Active, Data.LastWarning) = (false, null);
}
