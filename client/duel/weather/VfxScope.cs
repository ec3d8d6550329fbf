namespace Corvane3.Duel;

/// <summary>How much of the table a weather covers.</summary>
public enum VfxScope { OwnerHalf, WholeBoard }
