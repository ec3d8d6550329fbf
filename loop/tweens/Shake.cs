using System.Numerics;

namespace Corvane3.Loop;

/// <summary>The parameters of a shake.</summary>
/// <param name="Strength">The widest swing on each axis.</param>
/// <param name="Vibrations">Swings over the whole time.</param>
/// <param name="Randomness">Degrees by which a swing may stray from the way straight back.</param>
/// <param name="Fades">Whether it calms down towards its end.</param>
public readonly record struct Shake(Vector3 Strength, int Vibrations = 10, float Randomness = 90, bool Fades = true)
{
    public Shake(float strength, int vibrations = 10, float randomness = 90, bool fades = true)
        : this(new Vector3(strength), vibrations, randomness, fades)
    {
    }
}
