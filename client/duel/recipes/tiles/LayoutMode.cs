namespace Kestrel.Duel.Recipe;

public enum LayoutMode { None, One, Two, TwoPlusOne, Grid2x2, Overflow }
