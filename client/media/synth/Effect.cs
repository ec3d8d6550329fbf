using System.IO.Enumeration;

namespace Corvane3.Media.Synth;

/// <summary>How a sound effect is made, or a family of them: with a star in its name each member sounds a little different.</summary>
internal sealed record Effect(string Name, float Loudness, float Room, Layer[] Layers)
{
    public bool IsFamily => Name.Contains('*');

    public bool Serves(string name) => FileSystemName.MatchesSimpleExpression(Name, name);

    public Sound Play(string name)
    {
        var sound = new Sound();
        var seed = NoiseSource.Seed(name);
        var pitch = IsFamily ? Pitch.Up((int)((uint)seed % 5) - 2) : 1;
        for (var i = 0; i < Layers.Length; i++) (IsFamily ? Vary(Layers[i], seed + i) : Layers[i]).PlayInto(sound, pitch, seed + i);
        if (Room > 0) new Room(0.5f + Room * 2, 0.45f).Answer(sound, Room, Room * 2.2);
        sound.Trim();
        Synth.Loudness.Set(sound, Loudness);
        return sound;
    }

    /// <summary>Varies a layer, so that in each sound of a family another instrument stands out and the lengths differ.</summary>
    private static Layer Vary(Layer layer, int seed)
    {
        var chance = new NoiseSource(seed);
        return layer with { Loud = layer.Loud * (0.65f + 0.7f * chance.Part()),
            Note = layer.Note with { Seconds = layer.Note.Seconds * (0.85f + 0.35f * chance.Part()) } };
    }
}
