using Corvane3.Engine.Layout;
using LumoSystem.ElementSystem;

namespace Corvane3.Engine.Scene;

/// <summary>
/// A thing in the scene: a name, a place, components and ordered children. It lives only below the root of a
/// <see cref="SceneTree"/>; a node outside of every tree is inert, so whole subtrees can be built and bound before they wake.
/// </summary>
public sealed partial class Node : SceneObject
{
    private bool active = true;

    /// <summary>Below a node with a rectangle the new one gets a rectangle too.</summary>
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

    /// <summary>A node with a rectangle, outside of every tree.</summary>
    public static Node Flat(string name) => new(name, flat: true);

    public string Name { get; set; }

    /// <summary>The short name by which the code of a view finds this part.</summary>
    public string? Label
    {
        get => Get<ElementObject>()?.label;
        set => GetOrAdd<ElementObject>().label = value;
    }

    /// <summary>The number of the layer; see <see cref="Layers"/>.</summary>
    public int Layer { get; set; }

    public Transform Transform { get; private set; }

    /// <summary>The same object as <see cref="Transform"/> when the node has a rectangle, else null.</summary>
    public RectTransform? Rect => Transform as RectTransform;

    /// <summary>The tree whose root stands above this node, null when there is none.</summary>
    public SceneTree? Tree { get; private set; }

    /// <summary>Survives <see cref="SceneTree.Clear"/>. It counts on children of the root only.</summary>
    public bool Lasting { get; set; }

    /// <summary>The node's own flag. Whether it shows also depends on those above: <see cref="ActiveInTree"/>.</summary>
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

    /// <summary>Gives the node a rectangle at the place where it stands. Does nothing when it has one.</summary>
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
