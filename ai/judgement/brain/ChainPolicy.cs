namespace Kestrel.Bot;

public enum ChainPolicy { Default, Always, Never, Problematic, EnemyTurn }
