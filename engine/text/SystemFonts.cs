using System.Collections.Concurrent;
using SkiaSharp;

namespace Corvane3.Engine.Text;

/// <summary>The fonts that are installed on this machine, for what our own lack: emoji, and scripts such as Arabic or Thai. Any thread may ask.</summary>
internal static class SystemFonts
{
    private const string EmojiLanguage = "und-Zsye", EmojiFamily = "emoji";

    private static readonly Lock Gate = new();
    private static readonly ConcurrentDictionary<(int Character, bool Bold, bool IsEmoji), FontFace?> Found = [];
    private static readonly Dictionary<object, FontFace?> Opened = [];

    /// <summary>Null if no installed font has the character.</summary>
    /// <param name="isEmoji">Prefers a font with colored pictures.</param>
    public static FontFace? Find(int character, bool bold, bool isEmoji)
    {
        if (Found.TryGetValue((character, bold, isEmoji), out var known)) return known;
        lock (Gate)
        {
            var face = OperatingSystem.IsLinux() ? OnLinux(character, bold, isEmoji) : Elsewhere(character, bold, isEmoji);
            return Found[(character, bold, isEmoji)] = face?.Has(character) == true ? face : null;
        }
    }

    private static FontFace? OnLinux(int character, bool bold, bool isEmoji)
    {
        if (FontConfig.Find(character, isEmoji ? EmojiFamily : null, bold) is not { } place) return null;
        if (!Opened.TryGetValue(place, out var face)) Opened[place] = face = FontFace.Of(SKTypeface.FromFile(place.File, place.Index));
        return face;
    }

    private static FontFace? Elsewhere(int character, bool bold, bool isEmoji)
    {
        var style = bold ? SKFontStyle.Bold : SKFontStyle.Normal;
        var typeface = SKFontManager.Default.MatchCharacter(null, style, isEmoji ? [EmojiLanguage] : [], character);
        if (typeface is null) return null;
        var name = (typeface.FamilyName, typeface.FontWeight);
        if (!Opened.TryGetValue(name, out var face)) Opened[name] = face = FontFace.Of(typeface);
        return face;
    }
}
