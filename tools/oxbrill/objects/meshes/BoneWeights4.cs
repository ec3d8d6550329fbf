namespace Oxbrill;

/// <summary>The up to four bones that move a vertex.</summary>
public sealed class BoneWeights4()
{
    public readonly float[] weight = new float[4];
    public readonly int[] boneIndex = new int[4];

    public BoneWeights4(ObjectReader r) : this() => (weight, boneIndex) = (r.ReadSingleArray(4), r.ReadInt32Array(4));
}
