using System.Numerics;

namespace Corvane3.Engine.Motion;

/// <summary>Some of the four numbers of a value: a bit for each.</summary>
internal static class ChannelMask
{
    public const int All = 15;

    /// <summary>One vector where the mask says so, the other elsewhere.</summary>
    public static Vector4 Choose(int mask, Vector4 yes, Vector4 no) => new(
        (mask & 1) != 0 ? yes.X : no.X,
        (mask & 2) != 0 ? yes.Y : no.Y,
        (mask & 4) != 0 ? yes.Z : no.Z,
        (mask & 8) != 0 ? yes.W : no.W);
}
