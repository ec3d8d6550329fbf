using System.Globalization;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Video;
using Corvane3.Net;
using Kestrel.Replays;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>A kind of file that can be imported: its endings, its folder, and the source text that announces it.</summary>
internal sealed record ImportKind(string Folder, string Notice, params string[] Endings)
{
    internal const string DamagedText = "The file is damaged or of another kind. Get it again, or choose another one.";

    private static readonly ImportKind[] All =
    [
        new(Program.PATH_DECK, "Deck “[?]” imported.", ".zdk") { Check = path => HasDeckName(path) ?? Usable(IsDeck)(path) },
        new(Program.PATH_REPLAY, "Replay “[?]” imported.", ".zrp", ".zrp3d") { Check = Usable(ReplayReader.IsReplay) },
        new(Program.PATH_EXPANSIONS, "Expansion “[?]” imported.", ".zpk", ".zip") { Check = Usable(PackTransfer.IsPack) },
        new(Program.PATH_EXPANSIONS, "Card database “[?]” imported.", ".cdb") { Check = Usable(IsDatabase) },
        new(Program.PATH_EXPANSIONS, "Text file “[?]” imported.", ".conf") { Check = Usable(IsTextFile) },
        new(Program.PATH_ALT_ART, "Card art “[?]” imported.", ".png", ".jpg", ".jpeg")
        {
            Check = path => NamesACard(path) ?? Usable(IsPicture)(path),
        },
        new(Program.PATH_VIDEO_ART, "Animated art “[?]” imported.", ".mp4")
        {
            Check = path => NamesACard(path) ?? PlaysVideos() ?? Usable(VideoPlayer.CanRead)(path),
        },
    ];

    /// <summary>Says why a file cannot be used, before it may replace an installed one; null when it can.</summary>
    public Func<string, string?> Check { get; init; } = _ => null;

    /// <summary>The player's own work, which is not replaced without asking.</summary>
    public bool IsPersonal => Folder is Program.PATH_DECK or Program.PATH_REPLAY;

    /// <summary>Whether the game data must be reloaded before the file is found.</summary>
    public bool NeedsReload => !IsPersonal;

    /// <summary>Files that may bring new cards.</summary>
    public bool IsExpansion => Folder == Program.PATH_EXPANSIONS;

    public static ImportKind? Of(string path) => Array.Find(All, kind => kind.Endings.Contains(Path.GetExtension(path).ToLowerInvariant()));

    private bool IsArt => Folder is Program.PATH_ALT_ART or Program.PATH_VIDEO_ART;

    /// <summary>Decks and card art are found by one ending alone, and art by a number without the zeros that cards print before it.</summary>
    public string TargetOf(string path)
    {
        var name = Path.GetFileNameWithoutExtension(path);
        return DataFolder.Current.PathOf(Folder + (IsArt ? name.TrimStart('0') + Endings[0]
            : Folder == Program.PATH_DECK ? name + Endings[0]
            : Path.GetFileName(path)));
    }

    /// <summary>Copies a file to where the game looks for it. Card art of another format becomes a .png.</summary>
    public void Install(string path)
    {
        if (Folder == Program.PATH_ALT_ART && !HasEnding(path, Endings[0]))
        {
            SafeFile.Write(TargetOf(path), Texture.Load(path).WritePng); // a photo stands upright then
            return;
        }
        if (Folder == Program.PATH_DECK && DeckStore.TryRead(new DeckKey("", Path.GetFileNameWithoutExtension(path))) is { deckId: not "" } replaced)
        {
            // The deck cloud goes by the ids: without them, the replaced deck would come back.
            var deck = new Deck(DeckFiles.ReadText(path), "", "") { deckId = replaced.deckId, userId = replaced.userId };
            SafeFile.WriteText(TargetOf(path), '\uFEFF' + deck.GetZDK());
            return;
        }
        using var source = File.OpenRead(path);
        SafeFile.Write(TargetOf(path), source.CopyTo);
    }

    public string NoticeFor(string path)
    {
        var notice = Loc.Text(Notice, Folder == Program.PATH_DECK ? Path.GetFileNameWithoutExtension(path) : Path.GetFileName(path));
        return IsExpansion && !Config.Get(GameOptions.Expansions) ? $"{notice} {Loc.Text("Turn on “Use Expansions” to play with it.")}" : notice;
    }

    private static bool HasEnding(string path, string ending) => path.EndsWith(ending, StringComparison.OrdinalIgnoreCase);

    private static Func<string, string?> Usable(Func<string, bool> isUsable) => path =>
        isUsable(path) ? null : Loc.Text(DamagedText);

    private static string? HasDeckName(string path) => DeckStore.IsValidName(Path.GetFileNameWithoutExtension(path))
        ? null
        : Loc.Text("A name can't be empty or very long, begin with a dot, or hold characters such as : ? / and \\.");

    private static string? NamesACard(string path)
    {
        if (!int.TryParse(Path.GetFileNameWithoutExtension(path), NumberStyles.None, CultureInfo.InvariantCulture, out var code))
            return Loc.Text("Name the file by its card's number, such as 52738610[?].", Path.GetExtension(path));
        return CardsManager.Find(code) is null
            ? Loc.Text("There is no card with the number [?]. A card's number stands at its lower edge.", $"{code}")
            : null;
    }

    private static string? PlaysVideos() => VideoPlayer.IsSupported ? null : Loc.Text("Install the program ffmpeg first, which plays it.");

    private static bool IsDeck(string path) => new FileInfo(path).Length <= DeckFiles.MaxLength && Deck.IsDeck(DeckFiles.ReadText(path));

    private static bool IsPicture(string path) => PictureFile.IsSound(DataFile.ReadBytes(path));

    private static bool IsDatabase(string path)
    {
        var cards = new Dictionary<int, Card>();
        return CardDatabase.Read(path, cards) && cards.Count > 0;
    }

    /// <summary>Names of card sets and banlists begin so.</summary>
    private static bool IsTextFile(string path) =>
        DataFile.LengthOf(path) <= DataFile.MaxTableLength && DataFile.ReadText(path, DataFile.MaxTableLength).Split('\n').Any(line => line.StartsWith('!'));
}
