namespace Corvane3.Media.Synth;

/// <summary>Turns a note into samples, at most about 1 loud.</summary>
internal interface IInstrument
{
    /// <summary>The caller disposes of the tape.</summary>
    Tape<float> Play(in Note note);
}
