namespace Corvane3.Duel;

/// <summary>What a card is to the summon that the player looks at.</summary>
public enum HintPose { None, Material, Dimmed }
