using Corvane3.Engine.Meshes;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;

namespace Corvane3.Duel;

/// <summary>Gives the mesh renderer beside it the shape of a mat, and its second picture as the relief of the brass.</summary>
public sealed class MatCloth : Component
{
    private static readonly Mesh Shape = MatShape.BuildMesh();

    protected override void OnCreated()
    {
        var cloth = Node.Get<MeshRenderer>()!;
        cloth.Mesh = Shape;
        if (cloth.Pictures is [_, { } relief]) cloth.OwnMaterial().Set("Relief", relief);
    }
}
