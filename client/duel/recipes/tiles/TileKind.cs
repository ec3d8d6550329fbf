namespace Kestrel.Duel.Recipe;

public enum TileKind { None, Art, Rule, Unknown }
