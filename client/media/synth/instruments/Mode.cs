namespace Corvane3.Media.Synth;

/// <summary>One way in which a struck thing swings: its tone above the lowest one, its share, and how long it lasts.</summary>
internal readonly record struct Mode(float Ratio, float Loud, float Lasts);
