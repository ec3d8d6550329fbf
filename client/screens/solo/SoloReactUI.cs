using Corvane3.Net;
using Corvane3.Puzzles;
using Kestrel.Characters;
using Kestrel.Duel;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The solo screen's page: two seats, each with a deck of the library, and the start of the duel.</summary>
public sealed class SoloReactUI : DeckLibraryReactUI
{
    public const int SeatPlayer = 0, SeatAi = 1;

    [Contract] public static string AiDeckConfigKey => GameOptions.SoloAIDeck.Key;

    public static string AiSeatDeckPath => SeatPath(SeatAi);

    /// <summary>Any seat but the AI's is the player's, and holds the deck in use.</summary>
    public static string SeatPath(int seat) => seat == SeatAi ? Config.Get(GameOptions.SoloAIDeck) : DeckKey.InUse.ToString();

    public static void WriteSeatPath(int seat, string path)
    {
        if (seat == SeatAi) Config.Set(GameOptions.SoloAIDeck, path);
        else Config.SetConfigDeck(path, needCheck: false);
    }

    /// <summary>Hides the page. When the room of a solo duel follows, both figures stay where they are.</summary>
    public override void Hide(bool cover)
    {
        base.Hide(cover);
        if (TcpHelper.Connected && RoomServant.Origin == RoomOrigin.Solo) HideInPlace();
    }

    protected override CommonBridge CreateBridge() => new Bridge(this);

    public sealed class Bridge(SoloReactUI ui) : DeckLibraryBridge(ui)
    {
        private static Program Game => Program.instance;

        private static BotDef Opponent => BotRoster.ForDeck(AiSeatDeckPath);

        public string GetSeatJson(int seat) => Json.Compact(SeatJson(SeatPath(seat)));

        public void SetSeatDeck(int seat, string? group, string deckName)
        {
            WriteSeatPath(seat, DeckKey.Of(group, deckName).ToString());
            ui.BumpData();
        }

        public void SwapSeats()
        {
            var (player, ai) = (SeatPath(SeatPlayer), SeatPath(SeatAi));
            WriteSeatPath(SeatPlayer, ai);
            WriteSeatPath(SeatAi, player);
            ui.BumpData();
        }

        public bool RandomizeSeat(int seat, string? group)
        {
            if (DrawDeck(group, SeatPath(seat)) is not { } deck) return false;
            SetSeatDeck(seat, deck.Group, deck.Name);
            return true;
        }

        /// <summary>Returns the name that the table shows for a player with a deck of their own.</summary>
        public string GetPlayerName() => MultiplayerService.PlayerName;

        public string GetOpponentName() => Opponent.displayName;

        /// <summary>Returns <see cref="DeckLibraryBridge.GetOwnerJson"/> of the opponent's deck, with the default bot's character if nobody owns it.</summary>
        public string GetOpponentJson() => CharacterJson(CharacterRegistry.ById(Opponent.id), AiSeatDeckPath);

        public void GoPuzzles() => ui.LeaveFor(Nav.ToPuzzles);

        public void GoTournament() => ui.LeaveFor(Nav.ToTournament);

        public void GoDuelLegends() => ui.LeaveFor(Nav.ToDuelLegends);

        /// <summary>Offers the lessons once, before the first duel of a player who has solved none. Cups and rooms have duels, too.</summary>
        private bool OffersLessons()
        {
            if (Config.Get(ClientOptions.LessonsOffered) || !PuzzleCatalog.IsNewcomer || DeckPlayCounts.Total > 0) return false;
            Config.Set(ClientOptions.LessonsOffered, true);
            Config.Save();
            Game.ui_.Confirm(
                title: Loc.Text("Your First Duel"),
                text: Loc.Text("New to the game? Short lessons show how it is played."),
                yes: Loc.Text("Learn to Play"),
                no: Loc.Text("Start the Duel"),
                onYes: () => ui.LeaveFor(Nav.ToLessons),
                onNo: () => StartDuel(),
                stay: Loc.Text("Cancel"));
            return true;
        }

        public bool StartDuel()
        {
            if (!Game.solo.showing || ui.launchedFromHere && (!TcpHelper.canJoin || TcpHelper.Connected)) return false; // pressed twice
            var (player, ai) = (SeatPath(SeatPlayer), SeatPath(SeatAi));
            if (DeckStore.TryRead(DeckKey.Parse(player)) is null || !DeckKey.Parse(ai).Exists)
            {
                // In Chinese, the second text asks for the opponent's deck only.
                Notify.Problem(Loc.Text(DeckKey.Parse(ai).Exists ? "Pick a valid deck first." : "Pick a valid deck for both seats first."));
                return false;
            }
            WriteSeatPath(SeatPlayer, player);
            Config.Save();
            if (OffersLessons()) return false;
            if (!Game.solo.Launch(BotRoster.CommandFor(Opponent, ai))) return false;
            DuelSeats.DeclareOpponentDeck(ai); // after the launch, which clears all declarations
            ui.launchedFromHere = true;
            return true;
        }
    }
}
