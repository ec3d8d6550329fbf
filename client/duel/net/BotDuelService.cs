using Kestrel.Services;

namespace Corvane3;

/// <summary>The two bot seats of the online page, and the duel between them that the player watches.</summary>
public static class BotDuelService
{
    private static BotRoom Room => Program.instance.Link.Bots;

    [Contract] public static (string Group, string Name) SplitPath(string path)
    {
        var key = DeckKey.Parse(path);
        return (key.Group, key.Name);
    }

    /// <summary>Returns the path of a seat's deck; empty if it is not set.</summary>
    public static string SeatDeckPath(int seat) => Config.Get(GameOptions.BotDeck(seat));

    public static void SetSeatDeckPath(int seat, string path) => Config.Set(GameOptions.BotDeck(seat), path);

    public static void SwapSeatDecks()
    {
        var (first, second) = (SeatDeckPath(0), SeatDeckPath(1));
        SetSeatDeckPath(0, second);
        SetSeatDeckPath(1, first);
        Config.Save();
    }

    public static BotDef SeatBot(int seat) => BotRoster.ForDeck(SeatDeckPath(seat));

    public static string SeatBotName(int seat) => $"{SeatBot(seat).displayName} {seat + 1}";

    /// <summary>False while a duel is being set up; for any other reason the player has been told.</summary>
    public static bool Start()
    {
        if (Room.IsSeating) return false;
        if (!DeckKey.Parse(SeatDeckPath(0)).Exists || !DeckKey.Parse(SeatDeckPath(1)).Exists)
        {
            Notify.Warn(Loc.Text("Pick a valid deck for both seats first."));
            return false;
        }
        Config.Save();
        return Room.Open([Seat(0), Seat(1)]);

        static (AiCommand, string) Seat(int seat) => (BotRoster.CommandFor(SeatBot(seat), SeatDeckPath(seat), SeatBotName(seat)), SeatDeckPath(seat));
    }

    public static void Cancel() => Room.Cancel();
}
