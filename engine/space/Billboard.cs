using System.Numerics;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Space;

/// <summary>Turns its node to the hindmost camera that sees its layer, after everything has moved.</summary>
public sealed class Billboard : Component
{
    /// <summary>Stays upright and turns only about the y axis.</summary>
    public bool IsUpright { get; set; }

    /// <summary>Is turned away from the camera by as much as what it stands on is turned, like a figure of card.</summary>
    public bool KeepsTurn { get; set; }

    protected override void OnLateFrame()
    {
        if (Viewer() is not { } camera) return;
        var rotation = camera.Transform.WorldRotation;
        if (IsUpright) rotation = TurnOf(rotation);
        if (KeepsTurn && Node.Parent is { } ground) rotation *= TurnOf(ground.Transform.WorldRotation);
        Transform.WorldRotation = rotation;
    }

    private Camera? Viewer()
    {
        foreach (var camera in Node.Tree!.Space.Cameras)
            if ((camera.Mask & 1 << Node.Layer) != 0) return camera;
        return null;
    }

    /// <summary>The part of a rotation that is about the y axis.</summary>
    private static Quaternion TurnOf(Quaternion rotation)
    {
        var way = Vector3.Transform(Vector3.UnitZ, rotation);
        return Quaternion.CreateFromYawPitchRoll(MathF.Atan2(way.X, way.Z), 0, 0);
    }
}
