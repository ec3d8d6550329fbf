using System.Numerics;
using Corvane3.Loop;

namespace Corvane3.Engine.Drawing;

/// <summary>What one camera sees. A frame is a list of passes, each drawn over the ones before it.</summary>
public sealed class DrawPass
{
    public DrawPass(DrawList flat, Matrix4x4 view)
    {
        Flat = flat;
        View = view;
    }

    /// <summary>What a camera sees of the things in space.</summary>
    public DrawPass(SpaceList space)
    {
        Flat = new DrawList();
        Space = space;
    }

    /// <summary>The things in space, or null in the pass of a canvas.</summary>
    public SpaceList? Space { get; }

    /// <summary>The flat things, in paint order.</summary>
    public DrawList Flat { get; }

    /// <summary>The transform from the space of the list to the screen, see <see cref="Projection"/>.</summary>
    public Matrix4x4 View { get; set; }

    /// <summary>What is seen goes into this picture in place of the screen.</summary>
    public Texture? Target { get; set; }

    /// <summary>Fills the screen first.</summary>
    public Rgba? Background { get; set; }
}
