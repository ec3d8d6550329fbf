namespace Kestrel.Bot;

public enum EffectWhat { Monsters, Backrow, Any, Hand, Deck }
