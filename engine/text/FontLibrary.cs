using System.Text;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;

namespace Corvane3.Engine.Text;

/// <summary>
/// The fonts of a folder: each family is a pair of files, "Name-Regular.ttf" and "Name-Bold.ttf".
/// Characters that a family lacks come from its companion ("TitleHan" for "Title"), then from "Han" and "Hangul". Any thread may ask.
/// </summary>
public sealed class FontLibrary
{
    private static readonly Lazy<FontLibrary> OwnFonts = new(() => new FontLibrary(Content.PathOf("fonts")));
    private static readonly string[] Fallbacks = ["Han", "Hangul"];

    private readonly Dictionary<string, FontFamily> families = new(StringComparer.OrdinalIgnoreCase);
    private readonly FontFamily[] fallbacks;
    private readonly Sprite?[] pictures = new Sprite?[64];

    public FontLibrary(string folder)
    {
        foreach (var path in Directory.Exists(folder) ? Directory.GetFiles(folder, "*-Regular.ttf") : [])
        {
            var name = Path.GetFileName(path)[..^"-Regular.ttf".Length];
            if (FontFace.Load(path) is not { } regular)
            {
                Log.Warn($"{path} is no font.");
                continue;
            }
            var bold = Path.Combine(folder, $"{name}-Bold.ttf");
            families[name] = new(name, regular, File.Exists(bold) ? FontFace.Load(bold) ?? regular : regular);
        }
        if (families.Count == 0) throw new DirectoryNotFoundException($"There are no fonts in {folder}.");
        fallbacks = [.. Fallbacks.Where(families.ContainsKey).Select(name => families[name])];
    }

    /// <summary>The game's own fonts, from its content folder.</summary>
    public static FontLibrary Shared => OwnFonts.Value;

    /// <summary>Sets what the mark-up "&lt;Sprite=number&gt;" shows.</summary>
    public void SetPicture(int number, Sprite? picture) => pictures[number] = picture;

    public Sprite? Picture(int number) => number >= 0 && number < pictures.Length ? pictures[number] : null;

    /// <summary>Whether text of this family can show the character.</summary>
    public bool Has(string family, Rune character) => FaceFor(Family(family), character.Value, false) != null;

    /// <summary>The named family, or the text family when there is none of that name.</summary>
    internal FontFamily Family(string name) =>
        families.TryGetValue(name, out var family) || families.TryGetValue("Text", out family) ? family : families.Values.First();

    /// <summary>The first face that has the character; none when no font of the game does.</summary>
    internal FontFace? FaceFor(FontFamily family, int character, bool bold)
    {
        if (family.Regular.Has(character)) return family.Face(bold);
        if (families.TryGetValue(family.Name + "Han", out var companion) && companion.Regular.Has(character)) return companion.Face(bold);
        return Array.Find(fallbacks, other => other.Regular.Has(character))?.Face(bold);
    }
}
