namespace Corvane3.Media.Synth;

/// <summary>A stretch of a tune: each voice has its bars, and whoever has fewer than the others starts over.</summary>
internal sealed class Section(string name)
{
    public string Name => name;

    public Dictionary<Voice, List<string>> Parts { get; } = [];

    public int Bars => Parts.Count == 0 ? 0 : Parts.Values.Max(bars => bars.Count);
}
