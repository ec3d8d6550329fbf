using Corvane3.Engine.Layout;

namespace Corvane3.Engine.Scene;

/// <summary>
/// A scene object with a name, a transform, components and ordered children. Hooks run only under the root of a <see cref="SceneTree"/>,
/// so a detached subtree can be built and bound before it becomes active.
/// </summary>
public sealed partial class Node : SceneObject
{
    private bool active = true;

    /// <summary>The node gets a <see cref="RectTransform"/> if its parent has one.</summary>
    public Node(string name, Node? parent = null)
    {
        Name = name;
        Transform = parent?.Rect is null ? new Transform(this) : new RectTransform(this);
        if (parent is not null) SetParent(parent);
    }

    private Node(string name, bool flat)
    {
        Name = name;
        Transform = flat ? new RectTransform(this) : new Transform(this);
    }

    /// <summary>Creates a detached node with a <see cref="RectTransform"/>.</summary>
    public static Node Flat(string name) => new(name, flat: true);

    public string Name { get; set; }

    /// <summary>The number of the layer; see <see cref="Layers"/>.</summary>
    public int Layer { get; set; }

    public Transform Transform { get; private set; }

    /// <summary>The same object as <see cref="Transform"/> when the node has a rectangle, else null.</summary>
    public RectTransform? Rect => Transform as RectTransform;

    /// <summary>The tree that contains this node, or null.</summary>
    public SceneTree? Tree { get; private set; }

    /// <summary>The node's own active flag. <see cref="ActiveInTree"/> also takes its ancestors into account.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || IsDestroyed) return;
            active = value;
            parent?.Rect?.ChildrenChanged();
            RefreshActive();
        }
    }

    public bool ActiveInTree { get; private set; }

    /// <summary>Names from the top down to this node, for messages.</summary>
    public string Path => parent is null ? Name : $"{parent.Path}/{Name}";

    /// <summary>Puts this node and everything below it, inactive nodes too, on one layer.</summary>
    public void SetLayerOfAll(int layer)
    {
        Layer = layer;
        foreach (var child in children) child.SetLayerOfAll(layer);
    }

    public void SetLayerOfAll(string layer) => SetLayerOfAll(Layers.Number(layer));

    /// <summary>Converts the transform to a <see cref="RectTransform"/> with the same pose, unless it is one.</summary>
    public RectTransform BecomeFlat()
    {
        if (Rect is { } rect) return rect;
        var old = Transform;
        rect = new RectTransform(this);
        Transform = rect;
        rect.CopyPose(old);
        old.MarkDestroyed();
        rect.InvalidateWorld();
        return rect;
    }

    public override string ToString() => Name;
}
