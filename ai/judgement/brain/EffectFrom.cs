namespace Kestrel.Bot;

public enum EffectFrom { Any, Hand, Field, Grave }
