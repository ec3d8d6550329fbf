using Corvane3;

namespace Auton;

/// <summary>The arguments of the seat that is being started.</summary>
public static class Config
{
    private static SeatArguments current = new([]);

    public static void Load(string[] args) => current = new SeatArguments(args);

    [Contract] public static Dictionary<string, string> LoadArgs(string[] args) => SeatArguments.ReadArguments(args);

    public static Dictionary<string, string> LoadFile(string filename) => SeatArguments.ReadFile(filename);

    public static string? GetString(string key, string? defaultValue = null) => current.GetString(key, defaultValue);

    public static int GetInt(string key, int defaultValue = 0) => current.GetInt(key, defaultValue);

    [Contract] public static uint GetUInt(string key, uint defaultValue = 0) => (uint)current.GetInt(key, (int)defaultValue);

    public static bool GetBool(string key, bool defaultValue = false) => current.GetBool(key, defaultValue);
}
