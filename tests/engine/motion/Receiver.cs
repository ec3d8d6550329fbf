using System.Globalization;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Sound;

namespace Corvane3.Tests.Engine.Motion;

/// <summary>Notes what clips and timelines do to it.</summary>
internal sealed class Receiver : Component, INamedSounds
{
    public List<string> Heard { get; } = [];

    public float Glow { get; set; }

    public double Angle = 0;

    public void Hear(string word) => Heard.Add(word);

    public void Count(int number) => Heard.Add(number.ToString(CultureInfo.InvariantCulture));

    public void Fail() => throw new InvalidOperationException("on purpose");

    public void Play(string address, float volume) => Heard.Add($"{address} {volume.ToString(CultureInfo.InvariantCulture)}");
}
