namespace Kestrel.Bot;

public enum RuleAction { Summon, SpSummon, Activate, Set, Repos }
