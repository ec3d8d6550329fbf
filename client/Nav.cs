using Corvane3.UI;

namespace Corvane3;

/// <summary>One call for each place to go.</summary>
public static class Nav
{
    private static Program Game => Program.instance;

    public static void To(Servant screen) => Game.ShiftToServant(screen);

    public static void ToMainMenu() => To(Game.menu);

    public static void ToOnline() => To(Game.online);

    public static void ToReplays() => To(Game.replay);

    [Contract] public static void ToRoom() => To(Game.room);

    public static void ToSandbox() => Game.puzzle.OpenSandbox();

    public static void ToLessons() => Game.puzzle.OpenLessons();

    public static void ToPuzzles() => Game.puzzlePortal.Open(tournament: false);

    public static void ToTournament() => Game.puzzlePortal.Open(tournament: true);

    public static void ToDuelLegends() => To(Game.duelLegends);

    /// <summary>Where the room's host chooses an AI for a free seat.</summary>
    public static void ToOpponents()
    {
        Game.solo.SwitchCondition(SoloSelector.Condition.ForRoom);
        To(Game.solo);
    }

    public static void ToSideDeck() => ToDeckEditor(DeckEditor.Condition.ChangeSide);

    /// <summary>Where the deck in the editor gets its sleeves, mat and companion.</summary>
    public static void ToDeckLooks()
    {
        Game.appearance.SwitchCondition(Appearance.Condition.DeckEditor);
        To(Game.appearance);
    }

    public static void ToSettings() => To(Game.setting);

    public static void ToSolo()
    {
        Game.solo.SwitchCondition(SoloSelector.Condition.ForSolo);
        To(Game.solo);
    }

    public static void ToDecks()
    {
        Game.deckSelector.SwitchCondition(DeckSelector.Condition.ForEdit);
        To(Game.deckSelector);
    }

    public static void ToDeckEditor(DeckEditor.Condition condition)
    {
        Game.deckEditor.SwitchCondition(condition);
        To(Game.deckEditor);
    }
}
