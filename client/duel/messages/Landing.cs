using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Duel;

/// <summary>How a summoned monster hits the table: its effects, its sound, and how hard the camera and the cards around it shake (0 to 2).</summary>
internal sealed record Landing(string[] Effects, string Sound, int CameraShake, int CardShake)
{
    private static readonly (CardType Type, string Name)[] KindsWithMaterial =
    [
        (CardType.Link, "Link"), (CardType.Fusion, "Fusion"), (CardType.Synchro, "Synchro"), (CardType.Xyz, "Xyz"), (CardType.Ritual, "Ritual"),
    ];

    public static Landing OfNormalSummon(Card card) => card.Level switch
    {
        >= 7 => new(EffectsOf("Advance", isHigh: true), "SE_LAND_ADVANCE_HIGH", 2, 2),
        >= 5 => new(EffectsOf("Advance", isHigh: false), "SE_LAND_ADVANCE_MIDDLE", 1, 1),
        _ => new(["fxp_somldg_Hand_001"], "SE_LAND_NORMAL", 0, 0),
    };

    public static Landing OfSpecialSummon(Card card, bool hasMaterials, bool isPendulum)
    {
        var isHigh = card.IsHighLevel();
        var kind = hasMaterials ? Array.Find(KindsWithMaterial, row => card.HasType(row.Type)).Name : isPendulum ? "Pendulum" : "Special";
        if (kind is null) return new([], "SE_LAND_NORMAL", 1, isHigh ? 2 : 0);
        var sound = $"SE_LAND_{(kind == "Special" ? "NORMAL" : kind.ToUpperInvariant())}_{(isHigh ? "HIGH" : "MIDDLE")}";
        return new(EffectsOf(kind, isHigh), sound, isHigh ? 2 : 1, isHigh ? 2 : 0);
    }

    private static string[] EffectsOf(string kind, bool isHigh) =>
        [$"fxp_somldg_{kind}_S{(isHigh ? 2 : 1)}_001", $"fxp_somldg_{kind}_S{(isHigh ? 2 : 1)}imp_001"];
}
