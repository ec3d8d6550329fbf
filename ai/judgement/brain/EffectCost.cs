namespace Kestrel.Bot;

public sealed record EffectCost(int lp = 0, int tribute = 0, int discard = 0);
