namespace Corvane3.Media.Synth;

/// <summary>A player in a tune, with the place where they sit.</summary>
internal sealed record Voice(string Name, IInstrument Instrument, float Loud, float Pan, float Hard);
