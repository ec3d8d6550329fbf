using System.Globalization;
using Corvane3.Loop;

namespace Corvane3;

/// <summary>The options of one data folder. See <see cref="Config"/>.</summary>
public sealed class ConfigStore(DataFolder folder)
{
    public const string DefaultPath = "Data/config.conf";
    private const string Arrow = "->";
    private const float UsualScale = 1500;
    private const int MaxTries = 10;

    private readonly Lock gate = new();
    private readonly List<OneString> entries = [];
    private readonly Dictionary<string, OneString> first = [];
    private readonly HashSet<string> changed = [];

    /// <summary>Sealed values that cannot be opened now, by key. They stay in the file until the player enters others.</summary>
    private readonly Dictionary<string, string> closed = [];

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
        string? text = null;
        SafeFile.OnceFree(() => text = TextOf(path));
        if (text != null && LinesOf(text).Any(line => !string.IsNullOrWhiteSpace(line) && !line.Contains(Arrow)))
        {
            Log.Warn($"{path} has lines that are no options. They will go, so a copy is kept beside it.");
            try { Json.KeepCopy(path); }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { folder.ReportNoAccess(path, failure); }
        }
        lock (gate)
        {
            this.path = path;
            Clear();
            changed.Clear();
            if (text == null) Add(GameOptions.Language.Key, GameOptions.Language.Default);
            else Load(text);
        }
        if (text == null) Save();
    }

    public bool Get(Option<bool> option) => GetBool(option.Key, option.Default);

    /// <summary>A value that is no whole number counts as the default.</summary>
    public int Get(Option<int> option) => TryWhole(Get(option.Key, IntText(option.Default)), out var number) ? number : option.Default;

    public float Get(Option<float> option) => GetFloat(option.Key, option.Default);

    public string Get(Option<string> option) => Get(option.Key, option.Default);

    public string Get(ItemOption option) => Find(option.Key) ?? (FirstItem is { } first ? Get(option.Key, first(option.Kind)) : "");

    public void Set(Option<bool> option, bool value) => SetBool(option.Key, value);

    public void Set(Option<int> option, int value) => Set(option.Key, IntText(value));

    /// <summary>Rounds, unlike <see cref="SetFloat"/>, which would store 0.35 as 349.</summary>
    public void Set(Option<float> option, float value) => Set(option.Key, IntText((int)MathF.Round(value * 1000)));

    public void Set(Option<string> option, string value) => Set(option.Key, value == "" ? Config.Nothing : value);

    public void Set(ItemOption option, string value) => Set(option.Key, value);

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

    public bool GetBool(string key, bool defaultValue) => Get(key, BoolText(defaultValue)) == "1";

    public float GetFloat(string key, float defaultValue) =>
        TryWhole(Get(key, (defaultValue * 1000).ToString(CultureInfo.InvariantCulture)), out var number) ? number / 1000f : 0;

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

    public void SetFloat(string key, float value) => Set(key, IntText((int)(value * 1000)));

    public bool Have(string key) => Find(key) != null;

    /// <summary>
    /// Writes all values to the file. Another copy of the program may have written it meanwhile: what it has changed stays, and is
    /// taken over. A failure is reported, not thrown. While another program has the file open, this goes on in the background, so that no frame waits for it.
    /// </summary>
    /// <param name="isLast">The program ends, so this returns only when all is done.</param>
    public void Save(bool isLast = false)
    {
        var saving = SaveOnceFree();
        if (isLast) saving.Wait();
        else saving.Forget();
    }

    private async Task SaveOnceFree()
    {
        var failure = TrySave();
        for (var tries = 1; tries < MaxTries && failure != null && SafeFile.IsInUse(failure); tries++)
        {
            await Task.Delay(50).ConfigureAwait(false);
            failure = TrySave();
        }
        if (failure != null) folder.ReportNoAccess(path!, failure);
    }

    private Exception? TrySave()
    {
        lock (gate)
        {
            if (path == null) return null;
            try
            {
                var before = TextOf(path);
                if (before != null) Merge(before);
                var text = string.Concat(entries.Select(entry => LineOf(entry.original, entry.translated) + "\r\n"));
                if (text != before) SafeFile.WriteText(path, text, waits: false); // the frame stands still until the disk has it
                changed.Clear();
                return null;
            }
            catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { return problem; }
        }
    }

    /// <summary>How much the interface is to be enlarged, at most by the given factor.</summary>
    public float GetUIScale(float max)
    {
        if (!float.TryParse(Get("UIScale", $"{UsualScale}"), NumberStyles.Float, CultureInfo.InvariantCulture, out var scale)) scale = UsualScale;
        return Math.Min(scale / 1000, max);
    }

    /// <summary>The deck in use, with its group ("group/name") when containType is set.</summary>
    public string GetConfigDeckName(bool containType)
    {
        var name = Get(GameOptions.DeckInUse);
        if (name.Length > 1 && name[0] == '/') name = name[1..];
        return containType ? name : name[(name.LastIndexOf('/') + 1)..];
    }

    /// <summary>Remembers the deck in use. With needCheck the name is one of the group that the deck selector shows.</summary>
    public void SetConfigDeck(string deckName, bool needCheck)
    {
        var group = needCheck ? DeckGroup?.Invoke() : null;
        Set(GameOptions.DeckInUse, string.IsNullOrEmpty(group) ? deckName : $"{group}/{deckName}");
    }

    private string? Find(string key)
    {
        lock (gate) return first.TryGetValue(KeyText(key), out var entry) ? Shown(entry.translated) : null;
    }

    /// <summary>Puts our own changes over the file's values.</summary>
    private void Merge(string text)
    {
        var own = entries.ToArray();
        Clear();
        Load(text);
        foreach (var entry in own)
            if (changed.Contains(entry.original) || !first.ContainsKey(entry.original)) Put(entry.original, entry.translated);
    }

    private void Clear()
    {
        entries.Clear();
        first.Clear();
        closed.Clear();
    }

    private void Put(string key, string value)
    {
        if (!first.ContainsKey(key)) Add(key, value);
        else foreach (var entry in entries.Where(entry => entry.original == key)) entry.translated = value;
    }

    private void Load(string text)
    {
        foreach (var line in LinesOf(text))
        {
            var arrow = line.IndexOf(Arrow, StringComparison.Ordinal);
            if (arrow >= 0) Add(line[..arrow], FromFile(line[..arrow], line[(arrow + Arrow.Length)..]));
        }
    }

    private void Add(string key, string value)
    {
        var entry = new OneString(key, value);
        entries.Add(entry);
        first.TryAdd(key, entry);
    }

    private Exception? AddToFile(string key, string value)
    {
        Add(key, value);
        try { SafeFile.AppendLine(path!, LineOf(key, value)); }
        catch (IOException problem) when (SafeFile.IsOpenElsewhere(problem)) { return null; } // the next save writes it
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { return problem; }
        return null;
    }

    private string LineOf(string key, string value) => key + Arrow + ForFile(key, value);

    /// <summary>Passwords and tokens are sealed; what stands for none of them stays as it is.</summary>
    private string ForFile(string key, string value)
    {
        if (closed.TryGetValue(key, out var text) && !changed.Contains(key)) return text;
        return GameOptions.Secrets.ContainsKey(key) && value is not ("" or "0" or Config.Nothing) ? folder.Seal.Seal(value) : value;
    }

    private string FromFile(string key, string text)
    {
        if (!GameOptions.Secrets.TryGetValue(key, out var secret)) return text;
        if (folder.Seal.Open(text) is { } opened) return opened;
        closed[key] = text;
        return secret.Default;
    }

    /// <summary>Returns null where there is no file. A link to a drive that is not there counts as a file until it is read.</summary>
    private static string? TextOf(string path)
    {
        try { return File.Exists(path) ? File.ReadAllText(path) : null; }
        catch (Exception missing) when (missing is FileNotFoundException or DirectoryNotFoundException) { return null; }
    }

    private static string[] LinesOf(string text) => text.Replace("\r", "").Split('\n');

    /// <summary>The first arrow of a line ends the key, so a key may not hold one.</summary>
    private static string KeyText(string key) => OneLine(key).Replace(Arrow, "→");

    private static string OneLine(string text) => text.Replace("\r", "").Replace("\n", "");

    private static string Shown(string value) => value.Replace(Config.Nothing, "");

    private static string BoolText(bool value) => value ? "1" : "0";

    private static string IntText(int value) => value.ToString(CultureInfo.InvariantCulture);

    private static bool TryWhole(string text, out int number) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
}
