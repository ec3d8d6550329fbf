namespace Kestrel.Bot;

public sealed record DelayedCost(int lp = 0);
