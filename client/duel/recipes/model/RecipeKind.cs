namespace Kestrel.Duel.Recipe;

public enum RecipeKind { None, Fusion, Xyz, Synchro, Link, Ritual, Contact, Special }
