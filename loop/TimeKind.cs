namespace Corvane3.Loop;

/// <summary>Which of the two clocks something runs on: the one that can be slowed and stopped, or the real one.</summary>
public enum TimeKind { Scaled, Real }
