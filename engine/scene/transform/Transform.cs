using System.Numerics;

namespace Corvane3.Engine.Scene;

/// <summary>
/// A node's pose relative to its parent: x right, y up, z away from the viewer. The world matrix is computed on demand and cached until
/// this transform or an ancestor changes.
/// </summary>
public class Transform : SceneObject
{
    private Vector3 position;
    private Quaternion rotation = Quaternion.Identity;
    private Vector3 scale = Vector3.One;
    private Matrix4x4 world = Matrix4x4.Identity;
    private bool moved = true;
    private int version;

    internal Transform(Node node)
    {
        Node = node;
    }

    public Node Node { get; }

    /// <summary>The position relative to the parent.</summary>
    public virtual Vector3 Position
    {
        get => position;
        set
        {
            if (position == value) return;
            position = value;
            InvalidateWorld();
        }
    }

    public Quaternion Rotation
    {
        get => rotation;
        set
        {
            if (rotation == value) return;
            rotation = value;
            InvalidateWorld();
        }
    }

    /// <summary>The rotation in degrees, turned about z first, then x, then y. Any angles can be set; they are read as 0 to 360.</summary>
    public Vector3 Angles
    {
        get => Euler.FromRotation(rotation);
        set => Rotation = Euler.ToRotation(value);
    }

    public Vector3 Scale
    {
        get => scale;
        set
        {
            if (scale == value) return;
            scale = value;
            InvalidateWorld();
        }
    }

    /// <summary>The local-to-world matrix, for row vectors.</summary>
    public ref readonly Matrix4x4 World
    {
        get
        {
            if (moved) WorkOut();
            return ref world;
        }
    }

    /// <summary>Changes whenever the world matrix may have changed.</summary>
    public int Version
    {
        get
        {
            if (moved) WorkOut();
            return version;
        }
    }

    public Vector3 WorldPosition
    {
        get => World.Translation;
        set => Position = Parent is { } parent ? parent.FromWorld(value) : value;
    }

    public Quaternion WorldRotation
    {
        get => Parent is { } parent ? Quaternion.Concatenate(rotation, parent.WorldRotation) : rotation;
        set => Rotation = Parent is { } parent ? Quaternion.Concatenate(value, Quaternion.Inverse(parent.WorldRotation)) : value;
    }

    /// <summary>The product of the scales up to the root. Approximate if a non-uniform scale is combined with rotation.</summary>
    public Vector3 WorldScale
    {
        get => Parent is { } parent ? scale * parent.WorldScale : scale;
        set => Scale = Parent is { } parent ? Divide(value, parent.WorldScale) : value;
    }

    public Pose WorldPose
    {
        get => new(WorldPosition, WorldRotation, WorldScale);
        set => (WorldPosition, WorldRotation, WorldScale) = (value.Position, value.Rotation, value.Scale);
    }

    private protected Transform? Parent => Node.Parent?.Transform;

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, World);

    /// <summary>Converts a world point to local space. Returns the origin if the matrix is not invertible.</summary>
    public Vector3 FromWorld(Vector3 point) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(point, inverse) : Vector3.Zero;

    /// <summary>Converts a point from this transform's local space to another's.</summary>
    public Vector3 Carry(Vector3 point, Transform to) => to.FromWorld(ToWorld(point));

    /// <summary>Marks the world matrices of this transform and its descendants as dirty.</summary>
    internal void InvalidateWorld()
    {
        if (moved) return; // then everything below is marked as well
        Node.Tree?.Repaint();
        Spread();
    }

    private void Spread()
    {
        moved = true;
        foreach (var child in Node.Children)
            if (!child.Transform.moved) child.Transform.Spread();
    }

    /// <summary>Copies all values from a transform of the same type.</summary>
    internal virtual void CopyFrom(Transform other)
    {
        position = other.position;
        rotation = other.rotation;
        scale = other.scale;
    }

    internal void CopyPose(Transform other)
    {
        scale = other.scale;
        rotation = other.rotation;
        Position = other.Position;
    }

    internal void MarkDestroyed() => IsDestroyed = true;

    private void WorkOut()
    {
        moved = false;
        version++;
        var local = Matrix4x4.CreateFromQuaternion(rotation);
        local = Matrix4x4.CreateScale(scale) * local;
        local.Translation = Position;
        world = Parent is { } parent ? local * parent.World : local;
    }

    private static Vector3 Divide(Vector3 value, Vector3 by) =>
        new(Divide(value.X, by.X), Divide(value.Y, by.Y), Divide(value.Z, by.Z));

    private static float Divide(float value, float by) => by == 0 ? 0 : value / by;
}
