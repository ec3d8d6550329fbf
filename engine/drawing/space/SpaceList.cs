using System.Numerics;
using Corvane3.Loop;

namespace Corvane3.Engine.Drawing;

/// <summary>What one camera sees of the things in space. Composers draw the still ones once and keep them.</summary>
public sealed class SpaceList
{
    /// <summary>Where the camera stands.</summary>
    public Vector3 Eye { get; set; }

    /// <summary>Maps the world onto the screen.</summary>
    public Matrix4x4 View { get; set; }

    /// <summary>The color that fills the picture first. Null keeps what earlier cameras have drawn, and clears only its depth.</summary>
    public Rgba? Background { get; set; }

    /// <summary>Lies over all that the camera sees.</summary>
    public Rgba Cover { get; set; }

    /// <summary>Solid things that have not changed for a while.</summary>
    public List<SpaceItem> Still { get; } = [];

    /// <summary>Solid things on the move.</summary>
    public List<SpaceItem> Moving { get; } = [];

    /// <summary>The soft dark patches on the ground, for levels without real shadows.</summary>
    public DrawList StillShades { get; } = new();

    public DrawList MovingShades { get; } = new();

    /// <summary>Meshes among the steps.</summary>
    public List<SpaceItem> Transparent { get; } = [];

    /// <summary>The transparent things, from the farthest to the nearest.</summary>
    public List<TransparentStep> Steps { get; } = [];

    public List<SpaceLight> Lights { get; } = [];

    /// <summary>The parts of the picture in which still things have changed. The keeper of that picture clears them.</summary>
    public DirtyRegions StillChanges { get; } = new();

    /// <summary>True if the camera sees the scene as in the frame before and is not being shaken, so that its picture can be kept.</summary>
    public bool IsResting { get; set; }

    /// <summary>Another one whenever the camera moves or the light changes: then nothing can be kept.</summary>
    public int ViewLook { get; set; }

    /// <summary>Another one whenever anything looks different.</summary>
    public int Look { get; set; }
}
