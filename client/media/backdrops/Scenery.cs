namespace Corvane3.Media.Backdrops;

/// <summary>What stands on the hills of a backdrop.</summary>
internal enum Scenery { Stones, Village, Arches, Wood, Giant }
