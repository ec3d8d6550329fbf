using System.Runtime.InteropServices;

namespace Corvane3.Engine.Text;

/// <summary>
/// Asks the font service of Linux desktops which installed font has a character, since Skia's build for Linux knows no installed fonts.
/// Without the service there is none.
/// </summary>
internal static partial class FontConfig
{
    private const string Library = "libfontconfig.so.1";
    private const int MatchPattern = 0, Found = 0, RegularWeight = 80, BoldWeight = 200, CollectionMask = 0xFFFF;

    private static readonly bool IsThere = NativeLibrary.TryLoad(Library, out _);

    /// <summary>
    /// The fonts with their characters, the best ones first. To ask the service for each character would take a millisecond where thousands are installed.
    /// </summary>
    private static readonly Dictionary<(string? Family, bool Bold), (nint Font, nint Characters)[]> Sorted = [];

    /// <summary>Returns the file and the place of the font in it. Only one thread may call at a time.</summary>
    /// <param name="family">Preferred among the fonts that have the character.</param>
    public static (string File, int Index)? Find(int character, string? family, bool bold)
    {
        if (!IsThere) return null;
        if (!Sorted.TryGetValue((family, bold), out var fonts)) Sorted[(family, bold)] = fonts = Sort(family, bold);
        var (font, _) = Array.Find(fonts, font => FcCharSetHasChar(font.Characters, (uint)character) != 0);
        if (font == 0) return null;
        if (FcPatternGetString(font, "file", 0, out var file) != Found || FcPatternGetInteger(font, "index", 0, out var index) != Found) return null;
        return (Marshal.PtrToStringUTF8(file)!, index & CollectionMask);
    }

    /// <summary>Leaves out fonts whose characters better ones have. The service's list is kept, since the fonts belong to it.</summary>
    private static (nint Font, nint Characters)[] Sort(string? family, bool bold)
    {
        var pattern = FcPatternCreate();
        _ = FcPatternAddInteger(pattern, "weight", bold ? BoldWeight : RegularWeight);
        if (family is not null) _ = FcPatternAddString(pattern, "family", family);
        _ = FcConfigSubstitute(0, pattern, MatchPattern);
        FcDefaultSubstitute(pattern);
        var list = FcFontSort(0, pattern, trims: 1, 0, out _);
        FcPatternDestroy(pattern);
        if (list == 0) return [];
        var fonts = new nint[Marshal.ReadInt32(list)]; // two numbers, and the address of the fonts
        if (fonts.Length > 0) Marshal.Copy(Marshal.ReadIntPtr(list, 2 * sizeof(int)), fonts, 0, fonts.Length);
        return [.. from font in fonts let characters = CharactersOf(font) where characters != 0 select (font, characters)];
    }

    private static nint CharactersOf(nint font) => FcPatternGetCharSet(font, "charset", 0, out var characters) == Found ? characters : 0;

    [LibraryImport(Library)]
    private static partial nint FcPatternCreate();

    [LibraryImport(Library)]
    private static partial void FcPatternDestroy(nint pattern);

    [LibraryImport(Library)]
    private static partial int FcCharSetHasChar(nint set, uint character);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int FcPatternAddInteger(nint pattern, string name, int value);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int FcPatternAddString(nint pattern, string name, string value);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int FcPatternGetCharSet(nint pattern, string name, int nth, out nint set);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int FcPatternGetString(nint pattern, string name, int nth, out nint value);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int FcPatternGetInteger(nint pattern, string name, int nth, out int value);

    [LibraryImport(Library)]
    private static partial int FcConfigSubstitute(nint config, nint pattern, int kind);

    [LibraryImport(Library)]
    private static partial void FcDefaultSubstitute(nint pattern);

    [LibraryImport(Library)]
    private static partial nint FcFontSort(nint config, nint pattern, int trims, nint union, out int result);
}
