using System.IO.Enumeration;

namespace Corvane3.Media.Synth;

/// <summary>A piece of music as it is written: who plays, the sections, and from where it goes round.</summary>
internal sealed record Tune(string Name, float Tempo, int Beats, float Room, string[] Addresses, Section[] Start, Section[] Round)
{
    /// <summary>What it was read from.</summary>
    public string Text { get; init; } = "";

    /// <summary>A whole number of samples, so that every round falls on the same ones.</summary>
    public double SecondsABar => Math.Round(60.0 / Tempo * Beats * Sound.Rate) / Sound.Rate;

    public bool Serves(string address) => Addresses.Any(name => FileSystemName.MatchesSimpleExpression(name, address));
}
