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
        var seed = Chance.Seed(name);
        var pitch = IsFamily ? Pitch.Up((int)((uint)seed % 5) - 2) : 1;
        for (var i = 0; i < Layers.Length; i++) Layers[i].PlayInto(sound, pitch, seed + i);
        if (Room > 0) new Room(0.5f + Room * 2, 0.45f).Answer(sound, Room, Room * 2.2);
        sound.Trim();
        Synth.Loudness.Set(sound, Loudness);
        return sound;
    }
}
