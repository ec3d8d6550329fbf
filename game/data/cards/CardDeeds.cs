namespace Corvane3.Duel.ArcanSharp;

/// <summary>
/// What a card's effects do, as bits of <see cref="Card.Category"/>. The deck editor finds cards by them, and names them by the system texts from 1100 on.
/// </summary>
public static class CardDeeds
{
    public const long DestroysSpells = 1;
    public const long DestroysMonsters = 1 << 1;
    public const long ReturnsToHand = 1 << 4;
    public const long Discards = 1 << 6;
    public const long Draws = 1 << 8;
    public const long RecoversCards = 1 << 10;
    public const long TakesControl = 1 << 12;
    public const long SpecialSummons = 1 << 18;
    public const long BringsTokens = 1 << 19;
    public const long Damages = 1 << 22;
    public const long GainsLife = 1 << 23;
    public const long Gambles = 1 << 27;
    public const long Fuses = 1 << 28;
}
