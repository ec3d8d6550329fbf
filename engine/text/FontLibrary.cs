using System.Collections.Concurrent;
using System.Text;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;

namespace Corvane3.Engine.Text;

/// <summary>
/// The fonts of a folder: each family is a pair of files, "Name-Regular.ttf" and "Name-Bold.ttf".
/// Characters that a family lacks come from its companion ("TitleHan" for "Title"), then from "Han" and "Hangul"; a style can
/// name another family before "Han". What none of them has comes from the <see cref="SystemFonts"/>. Any thread may ask.
/// </summary>
public sealed class FontLibrary
{
    private static readonly Lazy<FontLibrary> OwnFonts = new(() => new FontLibrary(Content.PathOf("fonts")));

    private readonly Dictionary<string, FontFamily> families = new(StringComparer.OrdinalIgnoreCase);
    private readonly ConcurrentDictionary<(string Font, string Ideographs), FontFamily[]> choices = [];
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
    }

    /// <summary>The game's own fonts, from its content folder.</summary>
    public static FontLibrary Shared => OwnFonts.Value;

    /// <summary>Sets what the mark-up "&lt;Sprite=number&gt;" shows.</summary>
    public void SetPicture(int number, Sprite? picture) => pictures[number] = picture;

    public Sprite? Picture(int number) => number >= 0 && number < pictures.Length ? pictures[number] : null;

    /// <summary>Whether the game's own fonts have the character for this family.</summary>
    public bool Has(string family, Rune character) => Array.Exists(FamiliesOf(new TextStyle { Font = family }), one => one.Regular.Has(character.Value));

    /// <summary>Where the letters of a style come from, the first choice first.</summary>
    internal FontFamily[] FamiliesOf(TextStyle style) =>
        choices.GetOrAdd((style.Font, style.Ideographs), static (wanted, library) => library.Choose(wanted.Font, wanted.Ideographs), this);

    private FontFamily[] Choose(string font, string ideographs)
    {
        var own = Family(font);
        string[] others = [own.Name + ideographs, own.Name + "Han", ideographs, "Han", "Hangul"];
        return [own, .. others.Distinct().Where(families.ContainsKey).Select(name => families[name])];
    }

    /// <summary>The named family, or the text family when there is none of that name.</summary>
    private FontFamily Family(string name) =>
        families.TryGetValue(name, out var family) || families.TryGetValue("Text", out family) ? family : families.Values.First();
}
