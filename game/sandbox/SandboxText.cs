using System.Globalization;
using Corvane3.Duel.ArcanSharp;

namespace Kestrel.Sandbox;

/// <summary>How the sandbox writes cards and points.</summary>
public static class SandboxText
{
    /// <summary>The code stands in for a card that is unknown or has no name.</summary>
    public static string CardName(int code) => CardsManager.Find(code)?.Name is { Length: > 0 } name ? name : code.ToString(CultureInfo.InvariantCulture);

    /// <summary>A point as pages read it: "x,y" in every culture.</summary>
    public static string Point(float x, float y) => string.Create(CultureInfo.InvariantCulture, $"{x:0.##},{y:0.##}");
}
