namespace Kestrel.Bot;

public enum EffectKind { Unknown, Destroy, Bounce, Banish, Negate, Draw, Search, Burn, Gain, Boost, Protect, Summon, Fusion, Position, LevelChange, Other }
