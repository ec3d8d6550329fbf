namespace Kestrel.Bot;

/// <summary>Monsters that an effect summons to the enemy's field.</summary>
public sealed record EnemySummon(int atk = 0, int def = 0, int count = 1);
