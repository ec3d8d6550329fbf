using System.Text.Json.Nodes;

namespace Corvane3;

/// <summary>The options that players change in "Data/Settings.json" by hand.</summary>
public static class Settings
{
    private static SettingStore Store => DataFolder.Current.Settings;

    /// <summary>Read when first asked for.</summary>
    public static SettingData Data => Store.Data;

    [Contract] public static void Initialize() => Store.Initialize();

    [Contract] public static void SaveSettings(SettingData data) => Store.Save(data);

    [Contract] public static SettingData EnsureDefaultValues(string json) => Store.EnsureDefaultValues(json);

    /// <summary>Names the fields of a record that a document lacks.</summary>
    public static List<string> GetMissingFields<T>(JsonObject document) =>
        [.. typeof(T).GetFields().Where(field => !field.IsStatic && !document.ContainsKey(field.Name)).Select(field => field.Name)];

    /// <summary>Where the cards not yet released come from in the player's language. Empty if there is no source.</summary>
    public static string GetPrereleasePackUrl() => Store.PrereleaseAddresses().Pack;

    [Contract] public static string GetPrereleasePackVersionUrl() => Store.PrereleaseAddresses().Version;
}
