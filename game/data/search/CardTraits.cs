namespace Corvane3.Data;

/// <summary>What a search may ask of a card that its database does not say. All questions are by code.</summary>
public sealed class CardTraits
{
    public required Func<int, CardRarity.Rarity> Rarity { get; init; }

    public required Func<int, bool> HasVideo { get; init; }

    public required Func<int, bool> HasOverFrame { get; init; }

    /// <summary>Whether a summon is shown with a cut-in; the cut-in viewer knows.</summary>
    public Func<int, bool> HasCutin { get; set; } = _ => false;
}
