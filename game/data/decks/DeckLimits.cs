using Corvane3;

namespace Kestrel.Services;

/// <summary>How many cards the parts of a deck may hold.</summary>
public static class DeckLimits
{
    public const int MainDeckMin = 40;
    public const int MainDeckMax = 60;
    public const int SideDeckMax = 15;

    /// <summary>The maximum copies of a card, unless a list allows fewer.</summary>
    public const int Copies = 3;

    public const int ExtraDeckDefault = 99;

    [Contract] public static string ExtraConfigKey => GameOptions.ExtraDeckMax.Key;

    /// <summary>What the player has set, or the default.</summary>
    public static int ExtraDeckMax => int.TryParse(Config.Get(GameOptions.ExtraDeckMax), out var chosen) && chosen > 0 ? chosen : ExtraDeckDefault;
}
