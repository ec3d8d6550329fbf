namespace Auton.Game.AI;

/// <summary>How an executor's answer failed to meet its prompt.</summary>
public enum MissKind
{
    /// <summary>None of the pre-loaded cards was on offer.</summary>
    Cards,

    /// <summary>The pre-loaded option was beyond those on offer.</summary>
    Option,

    /// <summary>A hook answered with cards that were not on offer, or with too few or too many.</summary>
    Hook,

    /// <summary>The chain or phase ended before a prompt took the pre-loaded cards.</summary>
    NeverAsked,
}
