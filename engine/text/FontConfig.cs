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

    /// <summary>Returns the file and the place of the font in it. Only one thread may call at a time.</summary>
    /// <param name="family">Preferred among the fonts that have the character.</param>
    public static (string File, int Index)? Find(int character, string? family, bool bold)
    {
        if (!IsThere) return null;
        var (pattern, wanted, match) = (FcPatternCreate(), FcCharSetCreate(), (nint)0);
        try
        {
            _ = FcCharSetAddChar(wanted, (uint)character);
            _ = FcPatternAddCharSet(pattern, "charset", wanted);
            _ = FcPatternAddInteger(pattern, "weight", bold ? BoldWeight : RegularWeight);
            if (family is not null) _ = FcPatternAddString(pattern, "family", family);
            _ = FcConfigSubstitute(0, pattern, MatchPattern);
            FcDefaultSubstitute(pattern);
            match = FcFontMatch(0, pattern, out _);
            if (match == 0 || FcPatternGetCharSet(match, "charset", 0, out var covered) != Found) return null;
            if (FcCharSetHasChar(covered, (uint)character) == 0) return null;
            if (FcPatternGetString(match, "file", 0, out var file) != Found || FcPatternGetInteger(match, "index", 0, out var index) != Found) return null;
            return (Marshal.PtrToStringUTF8(file)!, index & CollectionMask);
        }
        finally
        {
            if (match != 0) FcPatternDestroy(match);
            FcCharSetDestroy(wanted);
            FcPatternDestroy(pattern);
        }
    }

    [LibraryImport(Library)]
    private static partial nint FcPatternCreate();

    [LibraryImport(Library)]
    private static partial void FcPatternDestroy(nint pattern);

    [LibraryImport(Library)]
    private static partial nint FcCharSetCreate();

    [LibraryImport(Library)]
    private static partial void FcCharSetDestroy(nint set);

    [LibraryImport(Library)]
    private static partial int FcCharSetAddChar(nint set, uint character);

    [LibraryImport(Library)]
    private static partial int FcCharSetHasChar(nint set, uint character);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int FcPatternAddCharSet(nint pattern, string name, nint set);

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
    private static partial nint FcFontMatch(nint config, nint pattern, out int result);
}
