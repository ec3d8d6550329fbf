/*
 * Reads a time, then value and slopes through a delegate that fixes how T is stored.
 */
namespace Oxbrill;

public sealed class Keyframe<T>(ObjectReader r, Func<T> read) where T : struct
{
    public readonly float time = r.ReadSingle();
    public readonly T value = read(), inSlope = read(), outSlope = read();
    /// <summary>
    /// From 2018 a mode and two weights follow; older keys leave them at their defaults.
    /// </summary>
    public readonly int weightedMode = r.From(2018) ? r.ReadInt32() : 0;
    public readonly T inWeight = r.From(2018) ? read() : default, outWeight = r.From(2018) ? read() : default;
}
