namespace Kestrel.Sandbox;

/// <summary>One side of a board.</summary>
public sealed class SandboxPlayerSpec
{
    public const int DefaultLifePoints = 8000, MaxLifePoints = 9_999_999, MaxStartHand = 40, MaxDrawCount = 10, MaxDeckPadding = 60;

    /// <summary>The maximum number of cards, since duel messages count a pile in one byte.</summary>
    public const int MaxCards = 100;

    /// <summary>The maximum of a player in the rules engine, filler included.</summary>
    internal const int MaxCardsInDuel = 120;

    public int lifePoints = DefaultLifePoints;
    public int startHand;
    public int drawCount = 1;

    /// <summary>How many filler cards lie below the placed cards of the deck.</summary>
    public int deckPadding = 20;

    public int deckPaddingCode = 4031928;
    public List<SandboxCardSpec> cards = [];

    public SandboxPlayerSpec Add(int code, SandboxZone zone, int sequence = 0, bool faceDown = false, bool defense = false)
    {
        cards.Add(SandboxCardSpec.Of(code, zone, sequence, faceDown, defense));
        return this;
    }

    /// <summary>Brings every value into the editor's range.</summary>
    internal void Clamp()
    {
        lifePoints = Math.Clamp(lifePoints, 0, MaxLifePoints);
        startHand = Math.Clamp(startHand, 0, MaxStartHand);
        drawCount = Math.Clamp(drawCount, 0, MaxDrawCount);
        deckPadding = Math.Clamp(deckPadding, 0, MaxDeckPadding);
        cards = [.. (cards ?? []).Where(card => card is { code: > 0 }).Take(MaxCards)];
    }
}
