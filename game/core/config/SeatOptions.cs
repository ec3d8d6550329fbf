namespace Corvane3;

/// <summary>The options that every seat has in each mode.</summary>
public static class SeatOptions
{
    /// <summary>The near player, the far one, and their partners.</summary>
    public static readonly IReadOnlyList<string> Seats = ["0", "1", "0Tag", "1Tag"];

    /// <summary>What the player is called in duels and rooms.</summary>
    public static Option<string> OwnName => PlayerName(DuelMode.Duel, "0");

    public static Option<string> PlayerName(DuelMode mode, string seat) => new($"{mode}PlayerName{seat}", Config.Nothing);

    /// <summary>The duelist whose voice is heard.</summary>
    public static Option<string> Character(DuelMode mode, string seat) => new($"{mode}Character{seat}", Config.Nothing);

    /// <param name="kind">"Face", "Frame", "Protector", "Case", "Field", "Grave", "Stand" or "Mate".</param>
    public static ItemOption Item(DuelMode mode, string kind, string seat) => new($"{mode}{kind}{seat}", kind);
}
