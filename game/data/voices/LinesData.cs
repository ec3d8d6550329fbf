namespace Kestrel.Characters;

/// <summary>A corpus or subtitle file; both have this form. A key is a line's label, "_" and the number of the part.</summary>
public sealed class LinesData
{
    public Dictionary<string, LineInfo?>? info;
}
