namespace Kestrel.Characters;

/// <summary>How a voice without recordings is synthesized.</summary>
/// <param name="Pitch">The pitch in hertz.</param>
/// <param name="Size">The size of the throat; 1 is average, and a larger one sounds darker.</param>
/// <param name="Pace">Syllables a second.</param>
/// <param name="Lilt">The range of the melody in semitones.</param>
/// <param name="Breath">The share of noise, from 0 to 1.</param>
public sealed record VoiceTimbre(float Pitch, float Size, float Pace, float Lilt, float Breath);
