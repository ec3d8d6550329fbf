using System.Text.Json;
using System.Text.RegularExpressions;
using Corvane3.Loop;

namespace Corvane3;

/// <summary>
/// The catalog of duelists who can speak for a seat, in ten series, with their names and profiles. It reads its files on first use,
/// from any thread; a damaged file counts as empty.
/// </summary>
/// <param name="pictureAddresses">The addresses of the player's own pictures. A duelist who has all three there joins the catalog.</param>
public sealed partial class Characters(DataFolder folder, Func<IEnumerable<string>> pictureAddresses)
{
    public const string CHARACTER_ADDRESS_PREFIX = "sn", DefaultId = "0001", DefaultOpponentId = "0002";
    [Contract] public const int CHARACTER_ID_LENGTH = 4;
    public const string SeriesFile = "Data/Duelists.json", NameFile = "Data/Brightreach_NPC_NAME.json", ProfileFile = "Data/Brightreach_Profile.json";

    /// <summary>The names of the lists in <see cref="SeriesFile"/>, by series code.</summary>
    public static readonly IReadOnlyList<string> SeriesNames = ["eraA", "eraB", "eraC", "eraD", "eraE", "eraF", "eraG", "eraH", "npc", "eraI"];

    private Tables? tables;
    private string? chosenLanguage;

    /// <summary>The language of the interface, unless another one was chosen.</summary>
    public string language => chosenLanguage ?? folder.Config.Get(GameOptions.Language);

    private Tables Loaded => LazyInitializer.EnsureInitialized(ref tables, Load);

    /// <summary>The index of the series that a well-formed id names; -1 for any other text.</summary>
    public static int SeriesIndexOf(string id) => id is ['0', _, _, _] && id.All(char.IsAsciiDigit) ? id[1] - '0' : -1;

    [Contract] public void Initialize() => _ = Loaded;

    [Contract] public void ChangeLanguage(string newLanguage) => chosenLanguage = newLanguage;

    public string GetName(string id) => Loaded.Names?.GetValueOrDefault(DuelistTexts.NameKey + id)?.In(language) ?? "SN" + id;

    public string GetProfile(string id) => ProfileOf(id) is { Length: > 0 } own ? own : ProfileOf(GetCharacterDescriptionId(id));

    /// <summary>The code of the first series that lists the id; "00" when none does.</summary>
    public string GetCharacterSeries(string charaID) => $"{Math.Max(0, Loaded.Series.FindIndex(list => list.Exists(entry => entry.id == charaID))):00}";

    /// <summary>An unknown code gives the first series.</summary>
    public IReadOnlyList<SeriesCharacter> GetSeriesCharacters(string serial) => Loaded.Series[Math.Max(0, SeriesIndexOf(serial + "00"))];

    public SeriesCharacter? Find(string id) => Loaded.Series.SelectMany(list => list).FirstOrDefault(entry => entry.id == id);

    [Contract] public bool ContainsCharacter(string id) => Find(id) is not null;

    public string GetCharacterOriginalId(string charaID) => Find(charaID)?.GetOriginalId() ?? charaID;

    public string GetCharacterDescriptionId(string charaID) => Find(charaID)?.descriptionId ?? charaID;

    private string ProfileOf(string id) => Loaded.Profiles?.GetValueOrDefault(DuelistTexts.ProfileKey + id)?.In(language) ?? "";

    private Tables Load()
    {
        var lists = Read<Dictionary<string, List<SeriesCharacter?>?>>(SeriesFile);
        var series = SeriesNames
            .Select(name => (lists?.GetValueOrDefault(name) ?? []).OfType<SeriesCharacter>().Where(entry => entry.id is not null).ToList()).ToList();
        AutoAddAddressableCharacters(series);
        return new Tables(series, Read<DuelistTexts>(NameFile)?.NPC_NAME, Read<DuelistTexts>(ProfileFile)?.PROFILE);
    }

    private void AutoAddAddressableCharacters(List<List<SeriesCharacter>> series)
    {
        var addresses = pictureAddresses().ToHashSet();
        foreach (var address in addresses.Where(address => PortraitAddress().IsMatch(address)))
        {
            var id = address[CHARACTER_ADDRESS_PREFIX.Length..];
            var isListed = series.Exists(list => list.Exists(entry => entry.id == id));
            if (isListed || !addresses.Contains(address + "_2") || !addresses.Contains(address + "_3_1")) continue;
            var own = series[SeriesIndexOf(id)];
            own.Add(new SeriesCharacter(id));
            own.Sort((a, b) => string.CompareOrdinal(a.id, b.id));
        }
    }

    private T? Read<T>(string file) where T : class
    {
        try
        {
            return Json.Read<T>(File.ReadAllText(folder.PathOf(file)));
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warn($"Cannot use {file}: {failure.Message}");
            return null;
        }
    }

    [GeneratedRegex(@"^sn0[0-9]{3}\z")]
    private static partial Regex PortraitAddress();

    private sealed record Tables(
        List<List<SeriesCharacter>> Series, Dictionary<string, DuelistTexts.Row?>? Names, Dictionary<string, DuelistTexts.Row?>? Profiles);
}
