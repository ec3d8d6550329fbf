using System.Text.Json;

namespace Corvane3;

/// <summary>The settings document of one data folder. See <see cref="Settings"/>.</summary>
public sealed class SettingStore(DataFolder folder)
{
    private static readonly (string Language, string Folder, Func<SettingData, string> Pack, Func<SettingData, string> Version)[] Translated =
    [
        (Language.German, "DE", data => data.PrereleasePackUrl_DE, data => data.PrereleasePackVersionUrl_DE),
        (Language.English, "EN", data => data.PrereleasePackUrl_EN, data => data.PrereleasePackVersionUrl_EN),
        (Language.Spanish, "ES", data => data.PrereleasePackUrl_ES, data => data.PrereleasePackVersionUrl_ES),
        (Language.French, "FR", data => data.PrereleasePackUrl_FR, data => data.PrereleasePackVersionUrl_FR),
        (Language.Italian, "IT", data => data.PrereleasePackUrl_IT, data => data.PrereleasePackVersionUrl_IT),
        (Language.Japanese, "JP", data => data.PrereleasePackUrl_JP, data => data.PrereleasePackVersionUrl_JP),
        (Language.Korean, "KR", data => data.PrereleasePackUrl_KR, data => data.PrereleasePackVersionUrl_KR),
        (Language.Portuguese, "PT", data => data.PrereleasePackUrl_PT, data => data.PrereleasePackVersionUrl_PT),
        (Language.TraditionalChinese, "ZH-TW", data => data.PrereleasePackUrl_TW, data => data.PrereleasePackVersionUrl_TW),
    ];

    /// <summary>Ends of addresses that the version file had before.</summary>
    private static readonly string[] OldVersionPaths = ["/-/raw/master/version.txt", "/corvane3-data/version.txt"];

    private readonly Lock gate = new();
    private SettingData? _data;

    public SettingData Data
    {
        get
        {
            if (_data == null) Initialize();
            return _data!;
        }
    }

    private string FilePath => folder.PathOf("Data/Settings.json");

    /// <summary>Reads the document, or makes it. One that cannot be read stays as it is, and the defaults hold for this run.</summary>
    public void Initialize()
    {
        lock (gate)
        {
            if (File.Exists(FilePath))
            {
                try { _data = EnsureDefaultValues(Json.TextOf(FilePath)); }
                catch (Exception problem) when (problem is JsonException or IOException or UnauthorizedAccessException)
                {
                    _data = new SettingData();
                    folder.Notices.RouteUpstream("Failed to parse Settings.json: " + problem.Message);
                }
            }
            else Save(_data = new SettingData());
        }
    }

    public void Save(SettingData data)
    {
        try { Json.SaveToFile(FilePath, data); }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { folder.ReportNoAccess(FilePath, problem); }
    }

    /// <summary>Reads the record. When fields are missing or outdated, the document is written anew.</summary>
    public SettingData EnsureDefaultValues(string json)
    {
        var document = Json.ParseRecord<SettingData>(json);
        var data = Json.Read<SettingData>(json);
        var isOutdated = OldVersionPaths.Any(path => data.Corvane3VersionUrl.EndsWith(path, StringComparison.OrdinalIgnoreCase));
        if (isOutdated) data.Corvane3VersionUrl = ExternalServices.At(folder.Services.ProgramReleases, "/raw/branch/main/Version.txt");
        if (isOutdated || Settings.GetMissingFields<SettingData>(document).Count > 0) Save(data);
        return data;
    }

    internal (string Pack, string Version) PrereleaseAddresses()
    {
        var language = folder.Config.Get(GameOptions.Language);
        foreach (var row in Translated)
        {
            if (row.Language != language) continue;
            var source = ExternalServices.At(folder.Services.TranslatedCardPacks, $"/raw/main/{row.Folder}");
            return (Choose(row.Pack(Data), source, "/zephyro-super-pre.zpk"), Choose(row.Version(Data), source, "/version.txt"));
        }
        var server = ExternalServices.At(folder.Services.CardPacks, "/zephyro-super-pre");
        return (Choose(Data.PrereleasePackUrl, server, "/archive/zephyro-super-pre.zpk"), Choose(Data.PrereleasePackVersionUrl, server, "/data/version.txt"));
    }

    private static string Choose(string own, string service, string path) => own.Length > 0 ? own : ExternalServices.At(service, path);
}
