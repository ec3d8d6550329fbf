namespace Corvane3.Media.Looks;

/// <summary>What is woven into the cloth behind an emblem.</summary>
internal enum Weave { Rays, Feathers, Leaves, Panes, Waves, Orbits, Slates, Sparks }
