namespace Kestrel.Bot;

public enum EffectTrigger { Own, EnemySummon, EnemyAttack, EnemyActivate, Standby, End, Any }
