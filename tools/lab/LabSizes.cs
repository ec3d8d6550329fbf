/*
 * Turns the text of a size option into a screen size, or refuses it.
 */
using System.Numerics;

namespace Corvane3.Tools.Lab;

internal static class LabSizes
{
    /// <summary>Reads "1280x720"; a full HD screen where nothing is said.</summary>
    public static Vector2 Read(string? text)
    {
        if (text is null) return new Vector2(1920, 1080);
        var sides = text.Split('x');
        // Both sides must be above zero, and "1280x720x2" is refused because it splits into three.
        return sides.Length == 2 && int.TryParse(sides[0], out var width) && int.TryParse(sides[1], out var height) && width > 0 && height > 0
            ? new Vector2(width, height)
            : throw new LabUsageException("--size is written as 1280x720");
    }
}
