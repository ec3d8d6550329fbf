namespace Corvane3;

/// <summary>
/// The options of the program, as texts by key, kept in "Data/config.conf". Reading a key that the file lacks adds it.
/// Changes stay in memory until <see cref="Save"/>. Any thread may ask.
/// Defaults stand in <see cref="ConfigKeys"/> alone: leave them out wherever the key is listed there.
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

    public static string Get(string key) => Store.Get(key);

    public static string Get(string key, string defaultValue) => Store.Get(key, defaultValue);

    public static bool GetBool(string key) => Store.GetBool(key);

    public static bool GetBool(string key, bool defaultValue) => Store.GetBool(key, defaultValue);

    public static float GetFloat(string key) => Store.GetFloat(key);

    [Contract] public static float GetFloat(string key, float defaultValue) => Store.GetFloat(key, defaultValue);

    public static int GetInt(string key) => Store.GetInt(key);

    public static void Set(string key, string value) => Store.Set(key, value);

    public static void SetBool(string key, bool value) => Store.SetBool(key, value);

    public static void SetFloat(string key, float value) => Store.SetFloat(key, value);

    public static void SetInt(string key, int value) => Store.SetInt(key, value);

    public static bool Have(string key) => Store.Have(key);

    public static void Save() => Store.Save();

    public static float GetUIScale(float max) => Store.GetUIScale(max);

    public static string GetConfigDeckName(bool containType) => Store.GetConfigDeckName(containType);

    public static void SetConfigDeck(string deckName, bool needCheck) => Store.SetConfigDeck(deckName, needCheck);
}
