namespace Corvane3;

/// <summary>The ways to see a duel. The names begin the keys of the options that each of them has for itself.</summary>
public enum DuelMode { Duel, Watch, Replay }
