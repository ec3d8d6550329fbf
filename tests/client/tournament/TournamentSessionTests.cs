using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Pages;
using Corvane3.Rules.Messages;
using Corvane3.UI;
using Kestrel.Characters;
using Kestrel.Duel;
using Kestrel.Tournament;

namespace Corvane3.Tests.Client;

/// <summary>A cup against the real server and AI; the test declares each duel's winner.</summary>
public sealed class TournamentSessionTests : IDisposable
{
    private const int Draw = 2;

    private readonly LinkedGame game = new();

    public TournamentSessionTests() => game.Until(() => CharacterRegistry.IsLoaded);

    private static TournamentState Cup => TournamentSession.Active!;

    private Node Page => game.Program.currentServant!.servantUI!.Node;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_cup_goes_on_after_a_draw_and_a_restart_and_is_won()
    {
        Nav.ToTournament();
        game.UntilOutside();
        Assert.NotNull(TournamentSession.Create("exhibition", "Mine"));
        var semiFinal = TournamentSession.NextMatch()!;

        Play(Draw, mat: "1092001");
        Assert.False(semiFinal.played);
        Assert.Null(Cup.lastResult);

        Play(winnerSide: 0, mat: "1092001");
        game.Until(() => Texts().Contains("Attacks declared"));
        TournamentStore.Reload();
        Assert.Equal((semiFinal.id, Cup.LocalId), (Cup.lastResultMatch, Cup.Match(semiFinal.id)!.winner));
        Assert.True(TournamentEngine.BronzeMatch(Cup)!.played);

        Play(winnerSide: 0, mat: "1092002");
        game.Until(() => Texts().Contains("You are the champion!"));
        Assert.DoesNotContain("Attacks declared", Texts());
        Assert.Equal(Cup.LocalId, TournamentSession.Standings(Cup)[0].entrantId);
        TournamentSession.ArchiveIfFinished();
        TournamentStore.Reload();
        Assert.Null(TournamentSession.Active);
        Assert.True(TournamentSession.Last!.lastResult!.win);
    }

    [Fact]
    public void Who_closes_the_window_in_a_cup_is_asked_and_has_lost_the_match()
    {
        TournamentSession.Create("exhibition", "Mine");
        Assert.True(TournamentSession.StartNextMatch());
        game.UntilDuel();
        var (match, hasQuit) = (Cup.Match(TournamentSession.InFlightMatch)!, false);
        game.Program.QuitHandler = () => hasQuit = true;
        Assert.False(game.Program.Closing.MayClose());
        game.Until(() => game.Program.ui_.Holders.Top is UI.Popup.PopupYesOrNo { inTransition: false });
        Assert.False(match.played);
        ((UI.Popup.PopupYesOrNo)game.Program.ui_.Holders.Top!).OnDecide();
        game.Until(() => hasQuit);
        TournamentStore.Reload();
        Assert.Equal(match.OpponentOf(Cup.LocalId), Cup.Match(match.id)!.winner);
    }

    [Fact]
    public void A_decided_match_counts_also_for_who_gives_it_up_before_its_end_is_shown()
    {
        TournamentSession.Create("exhibition", "Mine");
        Assert.True(TournamentSession.StartNextMatch());
        game.UntilDuel();
        game.Until(() => KelCore.turns > 0);
        var (duel, match) = (game.Program.kelcore, Cup.Match(TournamentSession.InFlightMatch)!);
        duel.Session.pause = true;
        TcpHelper.CtosMessage_Surrender(); // the shortest way to an end
        game.Until(() => game.Program.room.duelEnded);
        Assert.False(match.played);
        duel.OnDuelResultConfirmed(manual: true);
        game.Until(() => match.played && duel.GetUI<KelCoreUI>()!.Result.Node.Active);
    }

    [Fact]
    public void The_smallest_cup_begins_against_its_easiest_opponent()
    {
        TournamentSession.Create("exhibition", "Mine");
        var first = Cup.Entrant(TournamentSession.NextMatch()!.OpponentOf(Cup.LocalId))!;
        Assert.Equal(Cup.entrants.Where(entrant => !entrant.local).Min(Difficulty), Difficulty(first));
        Assert.Equal(Cup.entrants.OrderByDescending(entrant => entrant.power), Cup.entrants);

        static int Difficulty(TournamentEntrant entrant) =>
            Array.IndexOf(["easy", "normal", "hard"], CharacterRegistry.ForDeck(entrant.deckPath)!.StrengthWith(entrant.deckPath));
    }

    [Fact]
    public void A_cup_match_offers_no_retry_of_the_solo_duel_before_it()
    {
        Assert.True(game.Program.solo.Launch(LinkedGame.Opponent()));
        game.UntilDuel();
        Assert.True(CanRetry());
        game.Program.kelcore.OnExit();
        game.UntilOutside();

        TournamentSession.Create("exhibition", "Mine");
        Assert.True(TournamentSession.StartNextMatch());
        game.UntilDuel();
        Assert.False(CanRetry());

        bool CanRetry()
        {
            game.Until(() => game.Program.kelcore.GetUI<KelCoreUI>() is not null);
            return game.Program.kelcore.GetUI<KelCoreUI>()!.CanRetry;
        }
    }

    [Fact]
    public void Every_format_can_be_entered_with_every_deck_and_refusals_are_explained()
    {
        Assert.Empty(
            from format in TournamentFormats.All
            from character in CharacterRegistry.All()
            from deck in character.decks.Take(1)
            where TournamentSession.PoolSize(format, deck.path!) < format.size - 1
            select $"{format.id} with {character.id}'s deck");
        Assert.All(TournamentFormats.Ladder(), round => Assert.NotNull(TournamentSession.MapName(round.mapId)));

        Directory.Delete(game.Folder.PathOf("Deck/Schoolhouse"), recursive: true);
        Assert.Null(TournamentSession.Create("school-duel", "Mine"));
        Assert.Null(TournamentSession.Create("exhibition", "No such deck"));
        Assert.Null(TournamentSession.Create("exhibition", "Empty"));
        Assert.Null(TournamentSession.Active);
        TournamentSession.Create("exhibition", "Mine");
        File.Delete(game.Folder.PathOf("Deck/Mine.zdk"));
        Assert.False(TournamentSession.StartNextMatch());
        game.Until(() => game.Notices.Count == 4);
        Assert.Equal("The deck you entered with is gone — drop out and start again.", game.Notices[^1]);
    }

    [Fact]
    public void The_page_shows_what_both_did_beside_its_label()
    {
        TournamentSession.Create("exhibition", "Mine");
        Cup.lastResult = new DuelStatLine { win = true, turns = 9, seconds = 125, you = Side(10), foe = Side(20) };
        Cup.lastResultMatch = TournamentSession.NextMatch()!.id;
        Nav.ToTournament();
        game.UntilOutside();
        Page.GetInChildren<Label>().First(label => label.Text == "Last Duel").Node.GetInParents<PageControl>()!.OnSubmit(default!);
        game.Until(() => Texts().Contains("Attacks declared"));

        Assert.Contains("Turn 9 · 2:05", Texts());
        Assert.EndsWith(
            "10 Life points left 20 11 Damage dealt 21 12 Biggest hit 22 13 Life points gained 23 14 Normal Summons 24 15 Special Summons 25 "
            + "16 Spells activated 26 17 Traps activated 27 18 Monster effects 28 19 Attacks declared 29 Close", Texts());

        static DuelStatSide Side(int n) => new()
        {
            lifeEnd = n, damageDealt = n + 1, biggestHit = n + 2, healed = n + 3, normalSummons = n + 4, specialSummons = n + 5, spellsActivated = n + 6,
            trapsActivated = n + 7, monsterEffects = n + 8, attacks = n + 9, damageTaken = n + 100, lifeStart = n + 200, turns = n + 300,
        };
    }

    private string Texts() => string.Join(' ', Page.GetInChildren<Label>().Where(label => label.IsActive).Select(label => label.Text));

    private void Play(int winnerSide, string mat)
    {
        var duel = game.Program.kelcore;
        Assert.True(TournamentSession.StartNextMatch());
        game.UntilDuel();
        game.Until(() => KelCore.turns > 0);
        Assert.Equal(mat, DuelFieldOverride.MatId);
        var match = Cup.Match(TournamentSession.InFlightMatch)!;
        DuelStatsRecorder.Observe(Package.Of(new Win(duel.Setup.LocalPlayer(winnerSide), 1)));
        Assert.Equal(winnerSide != Draw, match.played); // before the player goes on from the result
        duel.OnExit();
        game.UntilOutside();
        Assert.Same(game.Program.puzzlePortal, game.Program.currentServant);
        Assert.False(TournamentSession.MatchInFlight);
    }
}
