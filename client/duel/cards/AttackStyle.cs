using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Duel;

/// <summary>The effects and sounds of one attack, chosen by the attacker's attribute and strength and by what it hits.</summary>
public sealed record AttackStyle(bool IsStrong, string Trail, string SwingSound, string Hit, string HitSound)
{
    private const int StrongFrom = 2000;

    private static readonly (CardAttribute Attribute, string Effect, string Sound) Divine = (CardAttribute.Divine, "dve", "DIVINE");

    private static readonly (CardAttribute Attribute, string Effect, string Sound)[] Attributes =
    [
        (CardAttribute.Dark, "dak", "DARK"),
        (CardAttribute.Earth, "eah", "EARTH"),
        (CardAttribute.Fire, "fie", "FIRE"),
        (CardAttribute.Light, "lit", "LIGHT"),
        (CardAttribute.Water, "wtr", "WATER"),
        (CardAttribute.Wind, "wid", "WIND"),
    ];

    /// <param name="target">Null for a direct attack.</param>
    public static AttackStyle Of(GameCard attacker, GameCard? target)
    {
        var data = attacker.data;
        var (_, effect, sound) = Attributes.FirstOrDefault(row => data.IsAttribute(row.Attribute), Divine);
        var isStrong = data.Attack >= StrongFrom;
        (effect, sound) = isStrong ? ($"{effect}_S2_001", $"SE_ATTACK_A_{sound}_SPECIAL") : ($"{effect}_S1_001", $"SE_ATTACK_A_{sound}_DEFAULT");
        var (hit, hitSound) = target switch
        {
            null when attacker.p.InMyControl() => ("fxp_dithit_far_001", "SE_DIRECT_ATTACK_RIVAL"),
            null => ("fxp_dithit_near_001", "SE_DIRECT_ATTACK_PLAYER"),
            _ when target.Resistance >= data.Attack => ("fxp_hit_guard_001", "SE_ATTACK_GUARD"),
            _ => ($"fxp_hit{effect}", $"{sound}_02"),
        };
        return new(isStrong, $"fxp_atk{effect}", $"{sound}_01", hit, hitSound);
    }
}
