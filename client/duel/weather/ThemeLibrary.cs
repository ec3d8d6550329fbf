using System.Numerics;
using Corvane3.Engine.Particles;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;

namespace Corvane3.Duel;

/// <summary>Builds a weather from its view in views/weather, which is drawn for one half of the table.</summary>
internal static class ThemeLibrary
{
    public const int WholeBoard = -1;

    private const float Height = 0.1f, HalfCenterZ = 11, HalfDepth = 16, BoardDepth = 34;

    /// <summary>An unknown theme gives an empty rig.</summary>
    public static ThemeFader Build(string? theme, int half, Node parent)
    {
        var rig = new Node($"KSTR Theme {theme} ({(half == WholeBoard ? "board" : $"half{half}")})");
        rig.Transform.Position = new Vector3(0, Height, half switch { 0 => -HalfCenterZ, 1 => HalfCenterZ, _ => 0 });
        var (views, address) = (Program.instance.Library, $"weather/{theme}");
        if (views.Has(address)) views.Make(address, rig);
        else Log.Warn($"[KSTR CardVfx] unknown theme: {theme}");
        if (half == WholeBoard) Deepen(rig, BoardDepth / HalfDepth);
        var fader = rig.Add<ThemeFader>();
        rig.SetParent(parent);
        return fader;
    }

    private static void Deepen(Node rig, float factor)
    {
        foreach (var system in rig.GetInChildren<ParticleSystem>(inactive: true)) system.Box *= new Vector3(1, 1, factor);
        foreach (var tint in rig.GetInChildren<SpriteRenderer>(inactive: true)) tint.Size *= new Vector2(1, factor);
    }
}
