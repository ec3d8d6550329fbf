namespace Corvane3.Rules;

/// <summary>The option bits a duel starts with, as replays store them.</summary>
public static class DuelOptions
{
    public const uint NoDeckShuffle = 0x10;
    public const uint Tag = 0x20;

    /// <summary>The generation of the rules stands in the upper half.</summary>
    public static uint WithRule(uint options, int generation) => (options & 0xFFFF) | ((uint)generation << 16);

    /// <summary>The newest rules when none are named.</summary>
    public static int RuleOf(uint options) => options >> 16 == 0 ? RuleNumbers.NewestGeneration : (int)(options >> 16);
}
