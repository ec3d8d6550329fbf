namespace Corvane3.Media.Synth;

/// <summary>A stretch of a tune: each voice has its bars, and whoever has fewer than the others starts over.</summary>
/// <param name="from">How loud it begins, 1 being all that the voices have.</param>
/// <param name="to">How loud it ends.</param>
internal sealed class Section(string name, float from, float to)
{
    public string Name => name;

    public float LoudAt(float bar) => from + (to - from) * bar / Bars;

    public Dictionary<Voice, List<string>> Parts { get; } = [];

    public int Bars => Parts.Count == 0 ? 0 : Parts.Values.Max(bars => bars.Count);
}
