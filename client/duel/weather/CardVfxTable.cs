using System.Text.Json;
using Corvane3.Engine;
using Corvane3.Loop;

namespace Corvane3.Duel;

/// <summary>The cards that bring a weather. A table that is missing or broken is logged once and lists none.</summary>
public sealed class CardVfxTable(string path)
{
    private Dictionary<int, Entry>? byCode;

    public static CardVfxTable Shipped() => new(Content.PathOf("CardVfx/table.json"));

    public Entry? Get(int code) => (byCode ??= Load()).GetValueOrDefault(code);

    private Dictionary<int, Entry> Load()
    {
        Dictionary<int, Entry> table = [];
        if (!File.Exists(path))
        {
            Log.Warn("[KSTR CardVfx] table.json missing — no themes will show.");
            return table;
        }
        try
        {
            foreach (var entry in JsonSerializer.Deserialize<TableFile>(File.ReadAllText(path))?.entries ?? [])
                if (entry is { code: > 0 }) table[entry.code] = entry;
        }
        catch (Exception failure) when (failure is JsonException or IOException)
        {
            Log.Error("The weather table cannot be read", failure);
        }
        return table;
    }

    /// <summary>One card of the table, as it stands in the file.</summary>
    public sealed record Entry(int code, string? theme, string? layer, string? scope)
    {
        internal VfxLayer Layer => layer switch { "Presence" => VfxLayer.Presence, "Moment" => VfxLayer.Moment, _ => VfxLayer.Ground };

        internal VfxScope Scope => scope == "WholeBoard" ? VfxScope.WholeBoard : VfxScope.OwnerHalf;
    }

    private sealed record TableFile(List<Entry?>? entries);
}
