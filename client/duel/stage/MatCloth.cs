using Corvane3.Engine.Drawing;
using Corvane3.Engine.Meshes;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;

namespace Corvane3.Duel;

/// <summary>Shows the cloth of a mat, with a relief that lets its brass catch the lamp.</summary>
public sealed class MatCloth : MeshRenderer
{
    private static readonly Mesh Shape = MatShape.BuildMesh();

    /// <summary>Kept as the second picture, so that loaders paint it ahead like the first.</summary>
    [NotCopied]
    public Texture? Relief { get => Pictures.ElementAtOrDefault(1); set => SetPicture(1, value); }

    protected override Mesh SeenMesh => Shape;

    protected override void OnCreated()
    {
        if (Relief is { } relief) OwnMaterial().Set(nameof(Relief), relief);
    }
}
