/*
 * Unpacks each quaternion from 3 flag bits and three scaled components, then rebuilds the omitted
 * one from the unit length.
 */
using System.Numerics;

namespace Oxbrill;

/// <summary>Unit quaternions of 32 bits each: which component is left out, its sign, and the three others.</summary>
public sealed record PackedQuatVector(uint m_NumItems, byte[] m_Data)
{
    public Quaternion[] UnpackQuats()
    {
        var bits = new BitReader(m_Data);
        bits.Require(m_NumItems, 32);
        var quaternions = new Quaternion[m_NumItems];
        foreach (ref var q in quaternions.AsSpan())
        {
            var flags = (int)bits.Read(3);
            var missing = flags & 3;
            for (var j = 0; j < 4; j++)
            {
                // The component after the missing one, wrapping round, has 9 bits and the other
                // two 10. With flags 3, component 0 is the narrow one, and 3 + 9 + 10 + 10 = 32.
                var width = j == (flags + 1 & 3) ? 9 : 10;
                // Maps the stored range to -1 to 1: with 9 bits, 511 / 255.5 - 1 = 1.
                if (j != missing) q[j] = bits.Read(width) / (0.5f * ((1 << width) - 1)) - 1;
            }
            // The missing component is still 0, so the length covers only the other three; Max
            // keeps rounding from producing a NaN root.
            q[missing] = MathF.Sqrt(Math.Max(0, 1 - q.LengthSquared())) * ((flags & 4) == 0 ? 1 : -1);
        }
        return quaternions;
    }
}
