namespace Corvane3.Media.Backdrops;

/// <summary>What a backdrop's sky has besides clouds.</summary>
internal enum Heaven { Afterglow, Moon, Sun, Constellations, Lanterns, Veils }
