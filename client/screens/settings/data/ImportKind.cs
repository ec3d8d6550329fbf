using Corvane3.Net;

namespace Corvane3.UI;

/// <summary>A kind of file that can be imported: its endings, its folder, and the source text that announces it.</summary>
internal sealed record ImportKind(string Folder, string Notice, params string[] Endings)
{
    private static readonly ImportKind[] All =
    [
        new(Program.PATH_DECK, "Deck “[?]” imported.", ".zdk"),
        new(Program.PATH_REPLAY, "Replay “[?]” imported.", ".zrp", ".zrp3d"),
        new(Program.PATH_EXPANSIONS, "Expansion “[?]” imported.", ".zpk", ".zip") { IsIntact = PackTransfer.IsPack },
        new(Program.PATH_EXPANSIONS, "Card database “[?]” imported.", ".cdb") { IsIntact = IsDatabase },
        new(Program.PATH_EXPANSIONS, "Text file “[?]” imported.", ".conf"),
        new(Program.PATH_ALT_ART, "Card art “[?]” imported.", ".png", ".jpg"),
        new(Program.PATH_VIDEO_ART, "Animated art “[?]” imported.", ".mp4"),
    ];

    /// <summary>Checks a file before it may replace an installed one.</summary>
    public Func<string, bool> IsIntact { get; init; } = _ => true;

    /// <summary>The player's own work, which is not replaced without asking.</summary>
    public bool IsPersonal => Folder is Program.PATH_DECK or Program.PATH_REPLAY;

    /// <summary>Whether the game data must be reloaded before the file is found.</summary>
    public bool NeedsReload => !IsPersonal;

    public static ImportKind? Of(string path) => Array.Find(All, kind => kind.Endings.Contains(Path.GetExtension(path).ToLowerInvariant()));

    /// <summary>A deck's ending becomes lower case: on some file systems the library finds no other.</summary>
    public string TargetOf(string path) =>
        DataFolder.Current.PathOf(Folder + (Folder == Program.PATH_DECK ? Path.GetFileNameWithoutExtension(path) + Endings[0] : Path.GetFileName(path)));

    public string NoticeFor(string path) =>
        Loc.Text(Notice, Folder == Program.PATH_DECK ? Path.GetFileNameWithoutExtension(path) : Path.GetFileName(path));

    private static bool IsDatabase(string path)
    {
        var signature = "SQLite format 3\0"u8;
        using var reader = new BinaryReader(File.OpenRead(path));
        return signature.SequenceEqual(reader.ReadBytes(signature.Length));
    }
}
