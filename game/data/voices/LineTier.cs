namespace Kestrel.Characters;

/// <summary>Why a line was chosen: it is about the card in play, aimed at the opponent, or fits anybody.</summary>
public enum LineTier { None, Card, Opponent, Generic }
