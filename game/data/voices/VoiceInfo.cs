namespace Kestrel.Characters;

/// <summary>One label of a voice table and what it fits.</summary>
public sealed class VoiceInfo
{
    /// <summary>The values of <see cref="situations"/>.</summary>
    public const int Even = 0, Leading = 1, Trailing = 2;

    public string? shortName;
    public int[]? cards, duelists, situations, engineparams;
    public int subCategoryIndex, patternIndex;
}
