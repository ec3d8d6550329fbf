namespace Corvane3.UI;

/// <summary>What one tile of the appearance screen offers.</summary>
/// <param name="Code">An item's code, one of the special codes of <see cref="Items"/>, or a card's code.</param>
/// <param name="IsCard">A companion that is shown by its card's art.</param>
/// <param name="IsOpponentOnly">True if it is not offered to the seats of the player's own side.</param>
public sealed record AppearanceOption(int Code, string Name, string Description, bool IsCard = false, bool IsOpponentOnly = false);
