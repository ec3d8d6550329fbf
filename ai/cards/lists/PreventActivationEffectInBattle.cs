using System.Collections.Frozen;

namespace Auton.Game.AI.Enums;

/// <summary>Monsters that let nobody activate anything in their battles.</summary>
public static class PreventActivationEffectInBattle
{
    public static readonly FrozenSet<int> Codes =
    [
        7782069, 25494711, 29357956, 33026283, 40509732, 45349196, 57477163, 67985943, 83866861,
        88033975,
    ];
}
