namespace Kestrel.Bot;

public enum EffectScope { Enemy, Self, Any, Both }
