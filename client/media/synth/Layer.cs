namespace Corvane3.Media.Synth;

/// <summary>One instrument's part in an effect. It may play several times in a row, each time higher up the common scale.</summary>
internal sealed record Layer(IInstrument Instrument, Note Note)
{
    public float At { get; init; }
    public float Loud { get; init; } = 1;
    public float Pan { get; init; }
    public int Times { get; init; } = 1;
    public float Every { get; init; } = 0.08f;
    public int Up { get; init; }

    public void PlayInto(Sound sound, float pitch, int seed)
    {
        for (var time = 0; time < Times; time++)
        {
            var higher = pitch * Pitch.Up(Up * time);
            var note = Note with { Hertz = Note.Hertz * higher, To = Note.To * higher, Seed = seed + time * 7 };
            var fades = 1 - 0.35f * time / Times;
            using var played = Instrument.Play(note);
            sound.Add(played.All, At + Every * time, Loud * fades, Pan + (Times > 1 ? 0.5f * time / Times - 0.25f : 0));
        }
    }
}
