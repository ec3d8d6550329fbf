using System.Globalization;
using Corvane3.Engine;
using Corvane3.Loop;
using Corvane3.Media;

namespace Corvane3;

/// <summary>The timed sounds of the companions that come from cards, by the name of the timeline that plays.</summary>
public sealed class GuestSounds
{
    private const string Table = "EffectSeLabelData";
    private const int FieldCount = 7;

    private readonly Dictionary<string, List<(string Label, float Delay)>> cues = [];

    /// <param name="table">A header, then lines of a name and three pairs of label and delay, separated by commas. Other lines are skipped.</param>
    public GuestSounds(string table)
    {
        foreach (var fields in table.Split('\n').Skip(1).Select(line => line.Split(',', StringSplitOptions.TrimEntries)))
        {
            if (fields.Length != FieldCount) continue;
            cues[fields[0]] = [.. fields[1..].Chunk(2).Where(pair => pair[0].Length > 0).Select(pair => (pair[0].ToUpperInvariant(), DelayOf(pair[1])))];
        }
    }

    public static GuestSounds Load(GameAssets assets) =>
        new(assets.Catalog.Has(Table) ? assets.Catalog.Load<string>(Table) ?? "" : File.ReadAllText(Content.PathOf($"sounds/{Table}.csv")));

    public void Play(string name)
    {
        foreach (var (label, delay) in cues.GetValueOrDefault(name) ?? []) Tween.Wait(delay).OnComplete(() => UI.Sounds.PlaySE(label));
    }

    private static float DelayOf(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var delay) && float.IsFinite(delay) ? delay : 0;
}
