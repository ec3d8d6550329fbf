namespace Kestrel.Bot;

/// <summary>Bodies that an effect gives to the enemy.</summary>
public sealed record EnemySummon(int atk = 0, int def = 0, int count = 1);
