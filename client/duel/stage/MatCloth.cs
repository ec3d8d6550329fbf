using Corvane3.Engine.Drawing;
using Corvane3.Engine.Meshes;
using Corvane3.Engine.Space;

namespace Corvane3.Duel;

/// <summary>Shows the cloth of a mat, with a relief that lets its brass catch the lamp.</summary>
public sealed class MatCloth : MeshRenderer
{
    private static readonly Mesh Shape = MatShape.BuildMesh();

    /// <summary>
    /// Also the second picture where its light is worked out, so that loaders paint it ahead like the first. Elsewhere it is painted only if the player raises
    /// the quality during the duel.
    /// </summary>
    public Texture? Relief
    {
        get;
        set
        {
            field = value;
            if (Program.Current?.Display.Quality.LightsPoints == true) SetPicture(1, value);
        }
    }

    protected override Mesh SeenMesh => Shape;

    protected override void OnCreated()
    {
        if (Relief is { } relief) OwnMaterial().Set(nameof(Relief), relief);
    }
}
