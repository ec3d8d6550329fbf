namespace Corvane3.Media.Synth;

/// <summary>Turns a note into samples, at most about 1 loud.</summary>
internal interface IInstrument
{
    float[] Play(in Note note);
}
