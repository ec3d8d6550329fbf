namespace Corvane3.Media.Synth;

/// <summary>What an instrument is to play.</summary>
/// <param name="Hertz">The tone; noises have it as their middle.</param>
/// <param name="To">The tone at the end, where it glides.</param>
/// <param name="Seconds">How long it is held. What is struck rings on.</param>
/// <param name="Hard">0 is a finger in a glove, 1 a nail.</param>
/// <param name="Seed">Noises with another seed are other ones.</param>
internal readonly record struct Note(float Hertz, float To, float Seconds, float Hard = 0.5f, int Seed = 1)
{
    public int Frames => Math.Max(1, (int)(Seconds * Sound.Rate));

    public float HertzAt(float share) => Hertz == To ? Hertz : Hertz * MathF.Pow(To / Hertz, share);
}
