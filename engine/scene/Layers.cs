/*
 * Gives layers their numbers by name. The first request for an unknown name takes the lowest free
 * slot, and Mask makes one bit of each number.
 */
using Corvane3.Loop;

namespace Corvane3.Engine.Scene;

/// <summary>The names of the 32 layers by which cameras choose what they see. A new name takes the next free number.</summary>
public static class Layers
{
    public const int Count = 32;
    private static readonly Lock Gate = new();
    private static readonly string?[] Names = new string?[Count];

    static Layers() => Names[0] = "Default";

    public static string? Name(int number) => number is >= 0 and < Count ? Names[number] : null;

    public static int Number(string name)
    {
        // Search and claim share one lock, or two threads could give one name two numbers.
        lock (Gate)
        {
            var number = Array.IndexOf(Names, name);
            if (number >= 0) return number;
            number = Array.IndexOf(Names, null);
            if (number >= 0)
            {
                Names[number] = name;
                return number;
            }
        }
        Log.Warn($"There is no room for the layer {name}; it counts as {Names[0]}.");
        return 0;
    }

    /// <summary>
    /// Numbers 0 and 3 give 1 + 8 = 9, and no names give 0. Unknown names are entered on the way.
    /// </summary>
    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names) mask |= 1 << Number(name);
        return mask;
    }
}
