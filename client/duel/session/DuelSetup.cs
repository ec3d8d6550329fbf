using System.Numerics;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Net;
using Corvane3.Net.FromServer;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;
using Corvane3.UI;
using Kestrel.Sandbox;

namespace Corvane3.Duel;

/// <summary>What a host sets before the duel screen is shown, and what outlives a showing. Names are by side: 0 is the near one.</summary>
public sealed class DuelSetup
{
    /// <summary>Stands for the winner of a draw.</summary>
    public const int NoWinner = 2;

    public KelCore.Condition condition { get; set; }

    /// <summary>Where answers go. Without one they are dropped.</summary>
    public KelCore.ResponseHandler? handler { get; set; }

    public bool inPuzzle { get; set; }

    /// <summary>The last puzzle that was started, as a path without its extension.</summary>
    public string? currentPuzzle { get; set; }

    /// <summary>What the sandbox tells beside the table, one after another.</summary>
    public IReadOnlyList<SandboxStep> Steps { get; set; } = [];

    public bool isTag { get; set; }

    /// <summary>The local player is the engine's player 0.</summary>
    public bool isFirst { get; set; }

    public bool isObserver { get; set; }

    /// <summary>The seat byte of the duel's start.</summary>
    public int playerType { get; set; }

    /// <summary>The generation of the rules.</summary>
    public int MasterRule { get; set; }

    /// <summary>The duel was joined through the online platform.</summary>
    public bool quillnetDuel { get; set; }

    /// <summary>The replay shows both hands.</summary>
    public bool CurrentReplayGodView { get; set; }

    /// <summary>The mat of both sides in place of their own; null for none.</summary>
    public string? ForcedMat { get; set; }

    public int lpLimit { get; set; } = 8000;

    /// <summary>Seconds a turn; 0 for no clock.</summary>
    public int timeLimit { get; set; } = 180;

    public string name_0 { get; set; } = "";

    public string name_1 { get; set; } = "";

    public string name_0_tag { get; set; } = "";

    public string name_1_tag { get; set; } = "";

    /// <summary>The name of the player who plays first on the near side.</summary>
    public string name_0_c { get; set; } = "";

    public string name_1_c { get; set; } = "";

    /// <summary>The cards that the opponent has shown, for side decking.</summary>
    public Deck sideReference { get; set; } = new();

    public Deck? sideChangedDeck { get; set; }

    /// <summary>Deck paths by room seat. See <see cref="Kestrel.Duel.DuelSeats"/>.</summary>
    internal Dictionary<int, string> DeclaredDecks { get; } = [];

    /// <summary>How those who play had dressed, by speaker, when the duel that is played back was recorded.</summary>
    internal Dictionary<int, OnlineAppearanceData> RecordedLooks { get; } = [];

    /// <summary>The near side of the duel that is played back had the second seats of the room.</summary>
    internal bool HasSatSecond { get; set; }

    /// <summary>True if prompts are not answered here, since the duel is watched or played back.</summary>
    public bool InIgnoranceReplay => condition != KelCore.Condition.Duel;

    /// <summary>The recorded voices are on.</summary>
    public bool NeedVoice => Config.Get(ModeOptions.Voice.In(Mode));

    /// <summary>Players of a room duel each other, as opposed to a puzzle, a board of the sandbox and a replay.</summary>
    public bool IsOfRoom => condition is KelCore.Condition.Duel or KelCore.Condition.Watch && !inPuzzle;

    /// <summary>The local player is one of them.</summary>
    public bool IsContest => IsOfRoom && condition == KelCore.Condition.Duel;

    /// <summary>
    /// Whether the near side has won. In a duel of two a lost connection is always the other player's, whoever is named. In a tag duel it may be
    /// the partner's, and in one that is watched anybody's.
    /// </summary>
    public bool IsWon(Win end) =>
        LocalPlayer(end.Winner) == 0 || (end.Winner != NoWinner && end.Reason == (int)WinReason.ConnectionLost && !isTag && !IsWatched);

    /// <summary>The side of an engine's player, and the other way round. Numbers above 1 stay.</summary>
    public int LocalPlayer(int player) => LocalPlayer(player, isFirst);

    /// <summary>The same for a duel in which the seats may be others.</summary>
    public static int LocalPlayer(int player, bool isFirst) => isFirst || player > 1 ? player : 1 - player;

    public GPS ToGps(CardPlace place) => new(LocalPlayer(place.Controller), place.Location, place.Sequence, place.Position);

    /// <summary>Turns a zone mask whose low half is this engine player's into one whose low half is the near side's.</summary>
    public int LocalZones(int player, int zones) => LocalPlayer(player) == 1 ? (int)BitOperations.RotateLeft((uint)zones, 16) : zones;

    /// <summary>Whether the player sits on neither side or, in a replay, did not when it was recorded.</summary>
    public bool IsWatched => condition == KelCore.Condition.Watch || (condition == KelCore.Condition.Replay && isObserver);

    /// <summary>The mode whose options hold. See <see cref="ModeOptions"/>.</summary>
    public DuelMode Mode => condition switch
    {
        KelCore.Condition.Watch => DuelMode.Watch,
        KelCore.Condition.Replay => DuelMode.Replay,
        _ => DuelMode.Duel,
    };

    /// <summary>Whether a switch of the current mode is on. Before any duel all are.</summary>
    public bool IsOn(ModeOption<bool> option) => condition == KelCore.Condition.N || Config.Get(option.In(Mode));

    /// <summary>The names as a duel record keeps them.</summary>
    public RecordedNames Names => new(
        new RecordedSide(name_0, name_0_tag, name_0_c == "" ? name_0 : name_0_c),
        new RecordedSide(name_1, name_1_tag, name_1_c == "" ? name_1 : name_1_c),
        MasterRule);

    /// <summary>Whether the player wants to see chat lines of this speaker: a seat, an observer, or the system.</summary>
    public bool ShowsChatOf(int speaker) => IsOn(speaker is > 3 and not TypeChange.Observer ? ModeOptions.SystemMessage : ModeOptions.PlayerMessage);

    /// <summary>The number of a player in a record's chat.</summary>
    public int SpeakerOf(int side, int member) => SpeakerOf(side, member, isFirst);

    /// <inheritdoc cref="SpeakerOf(int, int)"/>
    public int SpeakerOf(int side, int member, bool isFirst) => (isFirst ? side : 1 - side) * (isTag ? 2 : 1) + member;

    /// <summary>What a person of an open room wore in the duel that is played back; null for an AI, and outside replays.</summary>
    public OnlineAppearanceData? RecordedPerson(int side, int member) =>
        condition == KelCore.Condition.Replay && RecordedLooks.TryGetValue(SpeakerOf(side, member), out var own) && own.IsPersons ? own : null;

    /// <summary>The name of a speaker in a record's chat, where the team that moves first is numbered first. Empty for the system.</summary>
    public string RecordedSpeaker(int speaker)
    {
        if (speaker == TypeChange.Observer) return Loc.Text("Spectator");
        string[] names = (isTag, isFirst) switch
        {
            (true, true) => [name_0, name_0_tag, name_1, name_1_tag],
            (true, false) => [name_1, name_1_tag, name_0, name_0_tag],
            (false, true) => [name_0, name_1],
            (false, false) => [name_1, name_0],
        };
        return names.ElementAtOrDefault(speaker) ?? "";
    }

    /// <summary>True for a duel of a match, played or watched.</summary>
    public bool IsOfMatch => IsOfRoom && RoomServant.Mode == (int)RoomMode.Match;

    internal void TakeSeat(Start start)
    {
        const int observerBit = 0x10;
        (isFirst, isObserver) = (start.IsFirst, start.IsObserver);
        playerType = start.IsObserver ? start.Viewer | observerBit : start.Viewer;
        if (start.Generation > 0) MasterRule = start.Generation;
        lpLimit = Math.Max(start.LifePoints0, start.LifePoints1);
        NameOpeners();
    }

    internal void SetAiName(string name)
    {
        name_0 = name_0_c = MultiplayerService.PlayerName;
        name_1 = name_1_c = name;
        isTag = false;
    }

    /// <summary>Names that the player has chosen for replays win over the recorded ones.</summary>
    internal void SetRecordedNames(RecordedNames names)
    {
        var (near, far) = (names.Near, names.Far);
        isTag = near != new RecordedSide(near.Player) || far != new RecordedSide(far.Player);
        (name_0, name_0_tag) = (Chosen("0", near.Player), Chosen("0Tag", near.Partner));
        (name_1, name_1_tag) = (Chosen("1", far.Player), Chosen("1Tag", far.Partner));
        NameOpeners();
        MasterRule = names.Generation;

        static string Chosen(string seat, string recorded) =>
            Config.Get(SeatOptions.PlayerName(DuelMode.Replay, seat)) is { Length: > 0 } name ? name : recorded;
    }

    /// <summary>Sets who plays first on each side. In a tag duel the side that goes second begins with its partner.</summary>
    private void NameOpeners() => (name_0_c, name_1_c) = (isTag && !isFirst ? name_0_tag : name_0, isTag && isFirst ? name_1_tag : name_1);
}
