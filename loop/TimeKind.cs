namespace Corvane3.Loop;

/// <summary>Selects the scaled clock, which can be slowed or paused, or the real-time clock.</summary>
public enum TimeKind { Scaled, Real }
