namespace Corvane3;

/// <summary>
/// The options of the program, as texts by key, kept in "Data/config.conf". Reading a key that the file lacks adds it.
/// Changes stay in memory until <see cref="Save"/>. Any thread may ask.
/// The program's own options are declared in <see cref="GameOptions"/> and in the client's `ClientOptions`. Other callers name a key and a default.
/// </summary>
public static class Config
{
    /// <summary>The version of the duel protocol.</summary>
    public const int ClientVersion = 4962;

    /// <summary>Stored in place of an empty value, and read as one.</summary>
    public const string Nothing = "@ui";

    private static ConfigStore Store => DataFolder.Current.Config;

    /// <summary>Loads the file anew; changes that were not saved are lost.</summary>
    public static void Initialize(string path = ConfigStore.DefaultPath) => Store.Initialize(path);

    public static bool Get(Option<bool> option) => Store.Get(option);

    public static int Get(Option<int> option) => Store.Get(option);

    public static float Get(Option<float> option) => Store.Get(option);

    public static string Get(Option<string> option) => Store.Get(option);

    public static string Get(ItemOption option) => Store.Get(option);

    public static void Set(Option<bool> option, bool value) => Store.Set(option, value);

    public static void Set(Option<int> option, int value) => Store.Set(option, value);

    public static void Set(Option<float> option, float value) => Store.Set(option, value);

    public static void Set(Option<string> option, string value) => Store.Set(option, value);

    public static void Set(ItemOption option, string value) => Store.Set(option, value);

    public static string Get(string key, string defaultValue) => Store.Get(key, defaultValue);

    [Contract] public static bool GetBool(string key, bool defaultValue) => Store.GetBool(key, defaultValue);

    [Contract] public static float GetFloat(string key, float defaultValue) => Store.GetFloat(key, defaultValue);

    public static void Set(string key, string value) => Store.Set(key, value);

    [Contract] public static void SetBool(string key, bool value) => Store.SetBool(key, value);

    [Contract] public static void SetFloat(string key, float value) => Store.SetFloat(key, value);

    public static bool Have(string key) => Store.Have(key);

    public static void Save() => Store.Save();

    public static float GetUIScale(float max) => Store.GetUIScale(max);

    public static string GetConfigDeckName(bool containType) => Store.GetConfigDeckName(containType);

    public static void SetConfigDeck(string deckName, bool needCheck) => Store.SetConfigDeck(deckName, needCheck);
}
