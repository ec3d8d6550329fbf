using Corvane3.Engine.Drawing;
using Corvane3.Engine.Meshes;

namespace Corvane3.Engine.Space;

/// <summary>Something flat that stands in space: it says its areas in its own space, like the graphics of a canvas.</summary>
public abstract class SpaceGraphic : SpaceRenderer
{
    /// <summary>Draws the graphic. The list's world leads from the node's space to the world.</summary>
    public abstract void Draw(DrawList list, SpacePicture picture);

    /// <summary>What it covers, in its own space.</summary>
    protected abstract Bounds Bounds { get; }

    protected internal override void Collect(SpacePicture picture)
    {
        if (picture.Sees(Bounds.In(Transform.World))) picture.Add(this);
    }
}
