namespace Corvane3.Media.Map;

/// <summary>What is drawn at a place of the map.</summary>
internal enum Landmark { None, Circle, Town, Hamlet, House, Furnace, Tower, SunkenTower, Dome, Barrows, Giant, Gate }
