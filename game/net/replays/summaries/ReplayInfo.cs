using Corvane3;

namespace Kestrel.Replays;

/// <summary>What a list of replays shows of one file.</summary>
public sealed class ReplayInfo
{
    /// <summary>The file's name; a duel record's without its ending.</summary>
    public string name = "";

    public string filePath = "";

    /// <summary>The file is a classic replay.</summary>
    public bool legacyZrp;

    /// <summary>The name as lists show it.</summary>
    public string display = "";

    /// <summary>When the file was last written, in UTC.</summary>
    public DateTime saved;

    public long length;

    /// <summary>The file could be read. Everything else is set before this.</summary>
    public volatile bool scanned;

    /// <summary>The players. Seat 0 is the one who went first, here and in all pairs below.</summary>
    public string[] players = ["", ""];

    /// <summary>The other player of each team in a tag duel; empty in others.</summary>
    public string[] partners = ["", ""];

    /// <summary>The people who met in a room, by their numbers in the record's chat. Whoever played alone against AIs is not among them.</summary>
    public IReadOnlySet<int> people = new HashSet<int>();

    /// <summary>The seat of the player who recorded the duel.</summary>
    public int nearSeat;

    /// <summary>The winning seat, or -1.</summary>
    public int winner = -1;

    /// <summary>Damage that each seat took.</summary>
    public int[] damage = new int[2];

    /// <summary>Life points at the end.</summary>
    public int[] lp = [8000, 8000];

    public int turns;

    public int[] deckCase = [1080001, 1080001];

    /// <summary>The stored deck with the same cards as the seat's, or that can have them by an exchange with its side deck.</summary>
    public string?[] deckName = new string?[2];

    /// <summary>Where that deck lies: its group, a slash and its name, or its name alone.</summary>
    public string?[] deckPath = new string?[2];

    /// <summary>The path of the deck whose owner lends the player a name and a face: the same deck, though it may have been changed since.</summary>
    public string?[] ownerDeck = new string?[2];

    public List<int>[] main = [[], []];
    public List<int>[] extra = [[], []];
    public int startLp = 8000;
    public int startHand = 5;
    public int drawCount = 1;

    /// <summary>Options of the duel; the generation of the rules stands in the upper half.</summary>
    public uint opt;

    public bool tag;
    public uint seed;
    public uint[]? seedsV2;

    public ReplayVersion Version => new(filePath, saved, length);

    /// <summary>Whether a person of a room sat there. The second team opens with its second member, so its partner is the first.</summary>
    public bool IsPerson(int seat, bool isPartner = false) => people.Contains(tag ? seat * 2 + (isPartner == (seat == 0) ? 1 : 0) : seat);

    public bool HasDeck(int seat) => seat is 0 or 1 && main[seat].Count > 0;

    /// <summary>The player's name, else the one from the settings, else their number.</summary>
    public string PlayerLabel(int seat)
    {
        if (seat is not (0 or 1)) return "";
        if (!string.IsNullOrWhiteSpace(players[seat])) return players[seat];
        var chosen = Config.Get(SeatOptions.PlayerName(DuelMode.Replay, $"{seat}"));
        return string.IsNullOrWhiteSpace(chosen) ? Loc.Text("Player {0}", seat + 1) : chosen;
    }
}
