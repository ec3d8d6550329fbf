/*
 * Reads vertices, shapes, channels and weights, in that order, from 4.3 on. Below that it reads
 * shapes and then vertices only to move the reader past them, and the arrays stay empty.
 */
namespace Oxbrill;

/// <summary>The blend shapes of a mesh. Those of files before 4.3 are passed over.</summary>
public sealed class BlendShapeData
{
    public readonly BlendShapeVertex[] vertices = [];
    public readonly MeshBlendShape[] shapes = [];
    public readonly MeshBlendShapeChannel[] channels = [];
    public readonly float[] fullWeights = [];

    public BlendShapeData(ObjectReader r)
    {
        if (r.Below(4, 3))
        {
            r.ReadArray(() => new MeshBlendShape(r));
            // Old shapes end in two booleans without padding, so alignment comes once, after the
            // whole array.
            r.Align().ReadArray(() => new BlendShapeVertex(r));
            return;
        }
        vertices = r.ReadArray(() => new BlendShapeVertex(r));
        shapes = r.ReadArray(() => new MeshBlendShape(r));
        channels = r.ReadArray(() => new MeshBlendShapeChannel(r));
        fullWeights = r.ReadSingleArray();
    }
}
