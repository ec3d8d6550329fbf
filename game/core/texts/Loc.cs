namespace Corvane3;

/// <summary>Texts that bring their English along, for a language whose table lacks them.</summary>
public static class Loc
{
    /// <summary>The text in the interface's language. The key is the Chinese text, so Chinese players never get the fallback.</summary>
    public static string TrF(string key, string fallback)
    {
        var text = InterString.Get(key);
        return Language.UseChinese() || text != TextTables.Expand(key) ? text : fallback;
    }

    /// <summary>Puts the last text in the place of each "[?]".</summary>
    public static string TrF(string key, string fallback, string arg) => TrF(key, fallback).Replace("[?]", arg);
}
