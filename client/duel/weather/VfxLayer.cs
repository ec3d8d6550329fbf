namespace Corvane3.Duel;

/// <summary>Weathers of different layers show together. A moment passes by itself; the others last while their card lies face-up.</summary>
public enum VfxLayer { Ground, Presence, Moment }
