namespace Corvane3.Engine.Particles;

/// <summary>Usual forms of a particle system; see <see cref="ParticlePresets"/>.</summary>
public enum ParticlePreset { None, Burst, Trail, Wave, Ring }
