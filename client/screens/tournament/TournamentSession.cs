using System.Globalization;
using Corvane3;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Corvane3.Server;
using Kestrel.Characters;
using Kestrel.Duel;
using Kestrel.Services;

namespace Kestrel.Tournament;

/// <summary>Where a tournament meets the rest of the client: entering one, launching its duels and collecting their results. Main thread only.</summary>
public static class TournamentSession
{
    private const double PlayerPower = 0.6;
    private const int SmallestCup = 4;

    public static TournamentState? Active => TournamentStore.Active;

    public static TournamentState? Last => TournamentStore.Last;

    /// <summary>The match whose duel was launched and not yet collected, or -1. It is not stored: after a restart that match is unplayed.</summary>
    public static int InFlightMatch
    {
        get => Game.TournamentMatchInFlight;
        private set => Game.TournamentMatchInFlight = value;
    }

    public static bool MatchInFlight => InFlightMatch >= 0;

    /// <summary>The player's name; for one who has given none, a word in the present language.</summary>
    public static string LocalName => Config.Get(SeatOptions.OwnName) is { Length: > 0 } name ? name : Loc.Text("You");

    private static Program Game => Program.instance;

    public static int PoolSize(TournamentFormat format, string deckPath) => TournamentRoster.PoolSize(format, deckPath);

    /// <summary>Draws the opponents and saves the tournament as the active one. On null the player has been told why.</summary>
    public static TournamentState? Create(string? formatId, string deckPath)
    {
        if (TournamentFormats.ById(formatId) is not { } format) return Refuse("That tournament format is missing.");
        if (DeckStore.TryRead(DeckKey.Parse(deckPath)) is not { } deck) return Refuse("Pick a valid deck first.");
        var playable = deck.Main.Count(code => CardsManager.Find(code) is not null);
        if (playable < new RoomOptions().FewestCards) return Refuse("This deck has too few cards for a duel.");
        var seed = Frame.Random.Next();
        var opponents = TournamentRoster.Draw(format, deckPath, format.size - 1, seed);
        if (opponents.Count < format.size - 1) return Refuse("Not enough duelists own a deck in this tournament's pool.");
        List<TournamentEntrant> entrants = [.. opponents.Append(LocalEntrant(deckPath)).OrderByDescending(entrant => entrant.power)];
        if (format.size == SmallestCup) MeetTheEasiestFirst(entrants);
        var state = TournamentEngine.Create(format, entrants, seed);
        NameTheMaps(state);
        return TournamentStore.Active = state;

        static TournamentState? Refuse(string reason)
        {
            Notify.Problem(Loc.Text(reason));
            return null;
        }
    }

    /// <summary>Gives the player the easiest opponent first. The best seed begins against the last one, and so on. The seeds keep their strengths.</summary>
    internal static void MeetTheEasiestFirst(List<TournamentEntrant> entrants)
    {
        var first = entrants.Count - 1 - entrants.FindIndex(entrant => entrant.local);
        var easiest = entrants.IndexOf(entrants.Where(entrant => !entrant.local).MinBy(Rank)!);
        (entrants[first], entrants[easiest]) = (entrants[easiest], entrants[first]);
        (entrants[first].power, entrants[easiest].power) = (entrants[easiest].power, entrants[first].power);

        static int? Rank(TournamentEntrant entrant) => CharacterRegistry.ForDeck(entrant.deckPath)?.RankWith(entrant.deckPath);
    }

    public static TournamentEntrant LocalEntrant(string deckPath) => new()
    {
        kind = EntrantKind.Human,
        local = true,
        characterId = CharacterRegistry.ForDeck(deckPath)?.id,
        name = LocalName,
        deckPath = deckPath,
        power = PlayerPower,
    };

    public static void NameTheMaps(TournamentState state)
    {
        foreach (var round in state.roundPlan) round.mapName = MapName(round.mapId) ?? round.mapName;
    }

    /// <summary>The mat's name in the item catalog, or null.</summary>
    public static string? MapName(string? mapId) =>
        Game.items.mats.Find(mat => mat.id.ToString(CultureInfo.InvariantCulture) == mapId)?.name is { Length: > 0 } name and not "coming soon" ? name : null;

    public static string? MapForRound(TournamentState? state, int round) => state?.Round(round) is { } plan ? plan.mapId : TournamentFormat.DefaultMapId;

    /// <summary>Advances the active tournament to the player's next match, and saves.</summary>
    public static TournamentMatch? NextMatch()
    {
        if (Active is not { } state) return null;
        var match = TournamentEngine.AdvanceToLocalMatch(state);
        TournamentStore.Flush();
        return match;
    }

    public static void Refresh() => NextMatch();

    /// <summary>Launches the player's next match as a solo duel, which returns to the tournament screen.</summary>
    public static bool StartNextMatch()
    {
        if (Active is not { } state) return false;
        if (NextMatch() is not { } match) return Refuse(Loc.Text("This tournament has no match left to play."));
        if (state.Local is not { } me || state.Entrant(match.OpponentOf(me.id)) is not { } foe) return false;
        if (!DeckKey.Parse(me.deckPath).Exists)
            return Refuse(Loc.Text("The deck you entered with is gone — drop out and start again."));
        if (!DeckKey.Parse(foe.deckPath).Exists) return Refuse(Loc.Text("[?]'s deck is missing from Deck/.", foe.name));

        Config.SetConfigDeck(me.deckPath, needCheck: false);
        Config.Save();
        if (!DuelLauncher.LaunchSolo(BotRoster.CommandFor(BotRoster.ForDeck(foe.deckPath), foe.deckPath))) return false;

        // The launch clears all of these.
        DuelSeats.DeclareOpponentDeck(foe.deckPath);
        DuelFieldOverride.Set(MapForRound(state, match.round));
        DuelStatsRecorder.Arm(me.name, me.characterId, foe.name, foe.characterId, Record);
        SoloReturnTarget.Set(Game.puzzlePortal);
        InFlightMatch = match.id;
        return true;

        static bool Refuse(string text)
        {
            Notify.Problem(text);
            return false;
        }
    }

    /// <summary>Ends the duel in flight and returns its result, which is stored by then. Null if the duel was not decided.</summary>
    public static DuelStatLine? CollectResult()
    {
        var line = DuelStatsRecorder.Take();
        ClearDuelHooks();
        InFlightMatch = -1;
        return line;
    }

    /// <summary>Stores the result of the duel in flight. A draw is not stored, so its match is offered again.</summary>
    private static void Record(DuelStatLine line)
    {
        if (line.draw || Active is not { } state || state.Match(InFlightMatch) is not { played: false } match) return;
        var me = state.LocalId;
        var (a, b) = match.a == me ? (line.you, line.foe) : (line.foe, line.you);
        TournamentEngine.ApplyResult(state, match, line.win ? me : match.OpponentOf(me), a.lifeEnd, b.lifeEnd);
        (state.lastResult, state.lastResultMatch) = (line, match.id);
        if (TournamentEngine.AdvanceToLocalMatch(state) is null) state.status = TournamentStatus.Finished;
        TournamentStore.Flush();
    }

    /// <summary>Ends the match in flight when the player closes the game, as lost if its duel still runs.</summary>
    public static void LeaveMatch(bool isRunning)
    {
        if (!MatchInFlight) return;
        if (isRunning) Game.kelcore.Stats.Concede(Game.kelcore.Session);
        CollectResult();
    }

    public static List<TournamentStanding> Standings(TournamentState? state) => state is null ? [] : TournamentEngine.Standings(state);

    public static void Abandon()
    {
        ClearDuelHooks();
        InFlightMatch = -1;
        TournamentStore.Abandon();
    }

    public static void ArchiveIfFinished()
    {
        if (Active is { status: TournamentStatus.Finished }) TournamentStore.Archive();
    }

    public static void ClearDuelHooks() => DuelLauncher.ClearDuelHooks();
}
