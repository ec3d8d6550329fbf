namespace Kestrel.Duel.Recipe;

public enum IconKind { None, Level, Attribute, Race, Tuner }
