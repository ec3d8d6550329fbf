namespace Corvane3;

/// <summary>How tense a duel is.</summary>
public enum BgmType { NORMAL, KEYCARD, CLIMAX }
