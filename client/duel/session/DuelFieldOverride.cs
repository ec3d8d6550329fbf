using Corvane3;

namespace Kestrel.Duel;

/// <summary>A mat that the next duel uses for both sides in place of the players' own, as on tournament maps. Every launch clears it.</summary>
public static class DuelFieldOverride
{
    public static string? MatId => Program.instance.kelcore.Setup.ForcedMat;

    [Contract] public static bool Active => MatId is not null;

    public static void Set(string? matId) => Program.instance.kelcore.Setup.ForcedMat = string.IsNullOrEmpty(matId) ? null : matId;

    public static void Clear() => Set(null);
}
