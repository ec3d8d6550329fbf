using Corvane3.Loop;
using Corvane3.Net;
using Kestrel.Bot;

namespace Corvane3;

public sealed partial class Program
{
    private DuelLink? link;
    private Quillnet? quillnet;
    private JoinRequest? platformRoom;

    /// <summary>The duel connection and what belongs to it. Needs the room screen.</summary>
    public DuelLink Link => link ??= NewLink();

    /// <summary>The client of the online platform. Without a platform in "Data/Services.json" it sends nothing.</summary>
    public Quillnet Quillnet => quillnet ??= new Quillnet(DataFolder.Current);

    public PlatformAvatars PlatformAvatars => field ??= new PlatformAvatars(Quillnet);

    /// <summary>Null while no online platform is set up.</summary>
    public IOnlineDecks? OnlineDecks { get; set; }

    /// <summary>Whether the room that the player is in belongs to the platform.</summary>
    public bool IsInPlatformRoom => platformRoom is not null && TcpHelper.HasRoom && Link.Connection.Joined == platformRoom;

    /// <summary>The running or last series of the bot arena.</summary>
    internal ArenaRun? Arena { get; set; }

    /// <summary>The id of the tournament match whose duel was launched and not yet collected, or -1.</summary>
    internal int TournamentMatchInFlight { get; set; } = -1;

    /// <summary>Runs once the menu shows, so that no server can delay the start.</summary>
    private void StartPlatform()
    {
        if (Quillnet.Decks.IsSetUp) OnlineDecks = Quillnet.Decks;
        Quillnet.Decks.AskAboutForeignDecks = AskAboutForeignDecks;
        Quillnet.Decks.FilesChanged += deckSelector.OnFilesChanged;
        Quillnet.Matching.Matched += match => JoinPlatformRoom(match.address!, match.port, match.password ?? "");
        Quillnet.Files.InitializeAsync().Forget();
        Quillnet.TokenIn().Forget();
    }

    /// <summary>Joins a room of the platform's duel server under the account's name.</summary>
    public void JoinPlatformRoom(string address, int port, string password)
    {
        if (Quillnet.account is not { } account) return;
        var room = new JoinRequest(address, port, account.user.username, password);
        if (DuelLauncher.JoinRemote(room)) platformRoom = room;
    }

    /// <summary>Does not disturb a duel.</summary>
    private bool AskAboutForeignDecks(int count, Action<bool> onAnswer)
    {
        if (room.showing || kelcore.showing) return false;
        var question = count == 1
            ? Loc.Text("One deck on this computer belongs to another account. Add it to your cloud, too?")
            : Loc.Text("[?] decks on this computer belong to other accounts. Add them to your cloud, too?", count);
        ui_.Confirm(Loc.Text("Deck Cloud"), question, Loc.Text("Yes"), Loc.Text("No"), onYes: () => onAnswer(true), onNo: () => onAnswer(false));
        return true;
    }

    private DuelLink NewLink()
    {
        var made = new DuelLink(room);
        made.Connection.Receiving += packet => DuelStateBus.OnHumanPacket(room.State.Self.Number, packet);
        return made;
    }
}
