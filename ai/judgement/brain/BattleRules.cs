namespace Kestrel.Bot;

/// <summary>A character's attack preferences, by card code.</summary>
public sealed class BattleRules
{
    public List<int> attackInto = [], avoidAttackInto = [], neverAttackWith = [], alwaysAttackWith = [];
    public bool attackFacedown = true;

    public bool IsEmpty => attackInto.Count + avoidAttackInto.Count + neverAttackWith.Count + alwaysAttackWith.Count == 0 && attackFacedown;

    internal void Normalize() =>
        (attackInto, avoidAttackInto, neverAttackWith, alwaysAttackWith) =
            (attackInto ?? [], avoidAttackInto ?? [], neverAttackWith ?? [], alwaysAttackWith ?? []);
}
