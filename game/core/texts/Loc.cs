namespace Corvane3;

/// <summary>Texts that bring their English along, for a language whose table lacks them.</summary>
public static class Loc
{
    public static string TrF(string key, string fallback)
    {
        var text = InterString.Get(key);
        return text == key ? fallback : text;
    }

    /// <summary>Puts the last text in the place of each "[?]".</summary>
    public static string TrF(string key, string fallback, string arg) => TrF(key, fallback).Replace("[?]", arg);
}
