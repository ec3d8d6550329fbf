using System.Globalization;

namespace Corvane3;

/// <summary>The options of one data folder. See <see cref="Config"/>.</summary>
public sealed class ConfigStore(DataFolder folder)
{
    public const string DefaultPath = "Data/config.conf";
    private const string Arrow = "->";

    private readonly Lock gate = new();
    private readonly List<OneString> translations = [];
    private readonly Dictionary<string, OneString> first = [];
    private readonly HashSet<string> changed = [];
    private string? path;

    /// <summary>
    /// Returns the id of the first item of a kind ("Face", "Wallpaper") in the catalog, the default of the keys that name items. Until there is a catalog, such
    /// a key is empty and not added to the file.
    /// </summary>
    public Func<string, string>? FirstItem { get; set; }

    /// <summary>Returns the deck group that the player has open in the deck selector.</summary>
    public Func<string>? DeckGroup { get; set; }

    public void Initialize(string path)
    {
        path = folder.PathOf(path);
        // Read before anything is changed: a file that cannot be read must not be overwritten by an empty store.
        var text = File.Exists(path) ? File.ReadAllText(path) : null;
        lock (gate)
        {
            this.path = path;
            Clear();
            changed.Clear();
            if (text == null) Add("Language", DefaultOf("Language"));
            else Load(text);
        }
        if (text == null) Save();
    }

    /// <summary>The value, or the default that <see cref="ConfigKeys"/> gives.</summary>
    public string Get(string key)
    {
        if (Find(key) is { } value) return value;
        var isUnknownItem = FirstItem == null && ConfigKeys.Find(key) is { Kind: ConfigKind.Item };
        return isUnknownItem ? "" : Get(key, DefaultOf(key));
    }

    /// <summary>The value. A missing key is added to the file with the default.</summary>
    public string Get(string key, string defaultValue)
    {
        Exception? failure;
        defaultValue = OneLine(defaultValue);
        lock (gate)
        {
            if (Find(key) is { } value) return value;
            failure = path == null ? null : AddToFile(KeyText(key), defaultValue);
        }
        if (failure != null) folder.ReportNoAccess(path!, failure);
        return Shown(defaultValue);
    }

    public bool GetBool(string key) => Get(key) == "1";

    public bool GetBool(string key, bool defaultValue) => Get(key, BoolText(defaultValue)) == "1";

    public float GetFloat(string key) => Thousandth(Get(key));

    public float GetFloat(string key, float defaultValue) =>
        Thousandth(Get(key, (defaultValue * 1000).ToString(CultureInfo.InvariantCulture)));

    /// <summary>A value that is no whole number counts as the default, and an empty default as 0.</summary>
    public int GetInt(string key)
    {
        if (TryWhole(Get(key), out var number)) return number;
        return TryWhole(DefaultOf(key), out var usual) ? usual : 0;
    }

    /// <summary>Changes the value in memory only.</summary>
    public void Set(string key, string value)
    {
        key = KeyText(key);
        value = OneLine(value);
        lock (gate)
        {
            changed.Add(key);
            Put(key, value);
        }
    }

    public void SetBool(string key, bool value) => Set(key, BoolText(value));

    public void SetFloat(string key, float value) => SetInt(key, (int)(value * 1000));

    public void SetInt(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public bool Have(string key) => Find(key) != null;

    /// <summary>
    /// Writes all values to the file. Another copy of the program may have written it meanwhile: what it has changed stays, and is
    /// taken over. A failure is reported, not thrown.
    /// </summary>
    public void Save()
    {
        Exception? failure = null;
        lock (gate)
        {
            if (path == null) return;
            try
            {
                if (File.Exists(path)) Merge(File.ReadAllText(path));
                SafeFile.WriteText(path, string.Concat(translations.Select(entry => LineOf(entry.original, entry.translated) + "\r\n")));
                changed.Clear();
            }
            catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { failure = problem; }
        }
        if (failure != null) folder.ReportNoAccess(path, failure);
    }

    /// <summary>How much the interface is to be enlarged, at most by the given factor.</summary>
    public float GetUIScale(float max)
    {
        if (!float.TryParse(Get("UIScale"), NumberStyles.Float, CultureInfo.InvariantCulture, out var scale))
            scale = float.Parse(DefaultOf("UIScale"), CultureInfo.InvariantCulture);
        return Math.Min(scale / 1000, max);
    }

    /// <summary>The deck in use, with its group ("group/name") when containType is set.</summary>
    public string GetConfigDeckName(bool containType)
    {
        var name = Get("DeckInUse");
        if (name.Length > 1 && name[0] == '/') name = name[1..];
        return containType ? name : name[(name.LastIndexOf('/') + 1)..];
    }

    /// <summary>Remembers the deck in use. With needCheck the name is one of the group that the deck selector shows.</summary>
    public void SetConfigDeck(string deckName, bool needCheck)
    {
        var group = needCheck ? DeckGroup?.Invoke() : null;
        Set("DeckInUse", string.IsNullOrEmpty(group) ? deckName : $"{group}/{deckName}");
    }

    private string? Find(string key)
    {
        lock (gate) return first.TryGetValue(KeyText(key), out var entry) ? Shown(entry.translated) : null;
    }

    private string DefaultOf(string name)
    {
        if (ConfigKeys.Find(name) is not { } key)
            throw new ArgumentException($"ConfigKeys does not list \"{name}\".", nameof(name));
        return key.Kind == ConfigKind.Item ? FirstItem?.Invoke(key.Default) ?? "" : key.Default;
    }

    /// <summary>Puts our own changes over the file's values.</summary>
    private void Merge(string text)
    {
        var own = translations.ToArray();
        Clear();
        Load(text);
        foreach (var entry in own)
            if (changed.Contains(entry.original) || !first.ContainsKey(entry.original)) Put(entry.original, entry.translated);
    }

    private void Clear()
    {
        translations.Clear();
        first.Clear();
    }

    private void Put(string key, string value)
    {
        if (!first.ContainsKey(key)) Add(key, value);
        else foreach (var entry in translations.Where(entry => entry.original == key)) entry.translated = value;
    }

    private void Load(string text)
    {
        foreach (var line in text.Replace("\r", "").Split('\n'))
        {
            var arrow = line.IndexOf(Arrow, StringComparison.Ordinal);
            if (arrow >= 0) Add(line[..arrow], FromFile(line[..arrow], line[(arrow + Arrow.Length)..]));
        }
    }

    private void Add(string key, string value)
    {
        var entry = new OneString(key, value);
        translations.Add(entry);
        first.TryAdd(key, entry);
    }

    private Exception? AddToFile(string key, string value)
    {
        Add(key, value);
        try { SafeFile.AppendLine(path!, LineOf(key, value)); }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { return problem; }
        return null;
    }

    private string LineOf(string key, string value) => key + Arrow + ForFile(key, value);

    /// <summary>Passwords and tokens are sealed; what stands for none of them stays as it is.</summary>
    private string ForFile(string key, string value) =>
        IsSecret(key) && value is not ("" or "0" or Config.Nothing) ? folder.Seal.Seal(value) : value;

    private string FromFile(string key, string text) => IsSecret(key) ? folder.Seal.Open(text) ?? DefaultOf(key) : text;

    private static bool IsSecret(string key) => ConfigKeys.Find(key) is { IsSecret: true };

    /// <summary>The first arrow of a line ends the key, so a key may not hold one.</summary>
    private static string KeyText(string key) => OneLine(key).Replace(Arrow, "→");

    private static string OneLine(string text) => text.Replace("\r", "").Replace("\n", "");

    private static string Shown(string value) => value.Replace(Config.Nothing, "");

    private static string BoolText(bool value) => value ? "1" : "0";

    private static float Thousandth(string text) => TryWhole(text, out var number) ? number / 1000f : 0;

    private static bool TryWhole(string text, out int number) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
}
