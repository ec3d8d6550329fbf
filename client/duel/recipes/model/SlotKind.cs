namespace Kestrel.Duel.Recipe;

public enum SlotKind { NamedCard, Filter, Tuner, NonTuner, LevelSum, AnyMonster }

[Flags]
public enum RecipeZone { None = 0, Hand = 1, Field = 2, Grave = 4, Banished = 8, Deck = 16, Extra = 32, HandField = 3, HandFieldGrave = 7 }
