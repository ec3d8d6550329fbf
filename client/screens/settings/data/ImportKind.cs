using System.Globalization;
using Corvane3.Net;
using SkiaSharp;

namespace Corvane3.UI;

/// <summary>A kind of file that can be imported: its endings, its folder, and the source text that announces it.</summary>
internal sealed record ImportKind(string Folder, string Notice, params string[] Endings)
{
    private static readonly ImportKind[] All =
    [
        new(Program.PATH_DECK, "Deck “[?]” imported.", ".zdk"),
        new(Program.PATH_REPLAY, "Replay “[?]” imported.", ".zrp", ".zrp3d"),
        new(Program.PATH_EXPANSIONS, "Expansion “[?]” imported.", ".zpk", ".zip") { Check = Intact(PackTransfer.IsPack) },
        new(Program.PATH_EXPANSIONS, "Card database “[?]” imported.", ".cdb") { Check = Intact(IsDatabase) },
        new(Program.PATH_EXPANSIONS, "Text file “[?]” imported.", ".conf"),
        new(Program.PATH_ALT_ART, "Card art “[?]” imported.", ".png", ".jpg", ".jpeg") { Check = path => NamesACard(path) ?? Intact(IsPicture)(path) },
        new(Program.PATH_VIDEO_ART, "Animated art “[?]” imported.", ".mp4") { Check = path => NamesACard(path) ?? Intact(IsVideo)(path) },
    ];

    /// <summary>Says why a file cannot be used, before it may replace an installed one; null when it can.</summary>
    public Func<string, string?> Check { get; init; } = _ => null;

    /// <summary>The player's own work, which is not replaced without asking.</summary>
    public bool IsPersonal => Folder is Program.PATH_DECK or Program.PATH_REPLAY;

    /// <summary>Whether the game data must be reloaded before the file is found.</summary>
    public bool NeedsReload => !IsPersonal;

    public static ImportKind? Of(string path) => Array.Find(All, kind => kind.Endings.Contains(Path.GetExtension(path).ToLowerInvariant()));

    /// <summary>Decks and card art are found by one ending alone.</summary>
    private bool HasOneEnding => Folder is Program.PATH_DECK or Program.PATH_ALT_ART;

    public string TargetOf(string path) =>
        DataFolder.Current.PathOf(Folder + (HasOneEnding ? Path.GetFileNameWithoutExtension(path) + Endings[0] : Path.GetFileName(path)));

    /// <summary>Card art of another format becomes a .png.</summary>
    public void Install(string path)
    {
        using var source = File.OpenRead(path);
        if (Folder != Program.PATH_ALT_ART || HasEnding(path, Endings[0])) SafeFile.Write(TargetOf(path), source.CopyTo);
        else
        {
            using var picture = SKBitmap.Decode(source);
            SafeFile.Write(TargetOf(path), file => picture.Encode(file, SKEncodedImageFormat.Png, 100));
        }
    }

    public string NoticeFor(string path) =>
        Loc.Text(Notice, Folder == Program.PATH_DECK ? Path.GetFileNameWithoutExtension(path) : Path.GetFileName(path));

    private static bool HasEnding(string path, string ending) => path.EndsWith(ending, StringComparison.OrdinalIgnoreCase);

    private static Func<string, string?> Intact(Func<string, bool> isIntact) => path => isIntact(path) ? null : Loc.Text("The file is damaged.");

    private static string? NamesACard(string path) =>
        int.TryParse(Path.GetFileNameWithoutExtension(path), NumberStyles.None, CultureInfo.InvariantCulture, out _)
        ? null
        : Loc.Text("Name the file by its card's number, such as 52738610[?].", Path.GetExtension(path));

    private static bool IsPicture(string path)
    {
        using var picture = SKBitmap.Decode(path);
        return picture is not null;
    }

    /// <summary>The size of the first part comes before its name.</summary>
    private static bool IsVideo(string path)
    {
        using var reader = new BinaryReader(File.OpenRead(path));
        return reader.ReadBytes(8) is [_, _, _, _, .. var name] && name.AsSpan().SequenceEqual("ftyp"u8);
    }

    private static bool IsDatabase(string path)
    {
        var signature = "SQLite format 3\0"u8;
        using var reader = new BinaryReader(File.OpenRead(path));
        return signature.SequenceEqual(reader.ReadBytes(signature.Length));
    }
}
