namespace Kestrel.Characters;

/// <summary>One part of a line, as corpus and subtitle files hold it.</summary>
public sealed class LineInfo
{
    public string? text;

    /// <summary>The expression shown while the part is heard.</summary>
    public int face;

    /// <summary>0 for a plain subtitle bubble, anything else for a shout.</summary>
    public int frame;

    /// <summary>See <see cref="VoiceLine.IsStock"/>.</summary>
    public bool stock;

    /// <summary>Edition ids and codes of the cards that it is about, the duelists that it is aimed at, and the moods that it fits.</summary>
    public int[]? card, code, duelist, situation;
}
