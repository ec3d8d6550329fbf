using Auton.Game;
using Corvane3;

namespace Kestrel.Bot;

/// <summary>What one bot may know of its opponent's cards, as lists of codes. Lists beyond its level are empty.</summary>
public sealed class Insight
{
    private readonly SeatMirrors mirrors;
    private readonly string seatKey;
    private int[]? decklist;

    internal Insight(SeatMirrors mirrors, string seatKey, InsightLevel level) => (this.mirrors, this.seatKey, Level) = (mirrors, seatKey, level);

    public InsightLevel Level { get; }

    public bool Available => AtLeast(InsightLevel.Hand) != null;
    public int[] Hand => AtLeast(InsightLevel.Hand)?.Codes(own => own.Hand) ?? [];
    [Contract] public int[] DrawnThisTurn => AtLeast(InsightLevel.Hand)?.DrawnThisTurn() ?? [];
    [Contract] public int[] SeenInGrave => AtLeast(InsightLevel.Hand)?.Codes(own => own.Graveyard) ?? [];
    [Contract] public int[] SeenBanished => AtLeast(InsightLevel.Hand)?.Codes(own => own.Banished) ?? [];
    [Contract] public int[] SetBackrow => AtLeast(InsightLevel.Full)?.Codes(own => own.GetSpells().Where(card => card.IsFacedown())) ?? [];
    [Contract] public int[] SetMonsters => AtLeast(InsightLevel.Full)?.Codes(own => own.GetMonsters().Where(card => card.IsFacedown())) ?? [];

    /// <summary>The opponent's main deck, from its file.</summary>
    public int[] Decklist => Level == InsightLevel.None ? [] : (decklist ??= LoadDecklist()) ?? [];

    [Contract] public int RemainingInDeck(int cardId)
    {
        var seen =
            mirrors.OpponentOf(seatKey)?.Codes(own => [.. own.Hand, .. own.Graveyard, .. own.Banished, .. own.ExtraDeck, .. own.MonsterZone, .. own.SpellZone]);
        return Math.Max(0, Decklist.Count(cardId) - (seen ?? []).Count(cardId));
    }

    [Contract] public static bool TryParseLevel(string? text, out InsightLevel level)
    {
        InsightLevel? parsed = Words.Fold(text) switch
        {
            "none" or "0" => InsightLevel.None,
            "hand" or "1" => InsightLevel.Hand,
            "full" or "2" => InsightLevel.Full,
            _ => null,
        };
        level = parsed ?? InsightLevel.None;
        return parsed != null;
    }

    public static string LevelName(InsightLevel level) => Words.Of(Enum.IsDefined(level) ? level : InsightLevel.None);

    private SeatMirror? AtLeast(InsightLevel need) => Level >= need && mirrors.OpponentOf(seatKey) is { Started: true } opponent ? opponent : null;

    /// <summary>Reads the opponent's deck file. Null while the opponent or the file is not known yet.</summary>
    private int[]? LoadDecklist()
    {
        if (mirrors.OpponentOf(seatKey) is not { } opponent || mirrors.DeckPathOf(opponent.Key) is not { } path) return null;
        var deck = Deck.Load(path);
        if (deck == null) DuelStateBus.Warn($"decklist for '{path}': the file cannot be read");
        return [.. deck?.Cards.Select(card => card.Id) ?? []];
    }
}
