namespace Corvane3.Engine.Scene;

public sealed partial class Node
{
    private readonly List<Node> children = [];
    private Node? parent;

    public Node? Parent => parent;

    /// <summary>The children in drawing order: later ones cover earlier ones.</summary>
    public IReadOnlyList<Node> Children => children;

    /// <summary>The sibling index. A value that is too large moves the node to the end.</summary>
    public int Order
    {
        get => parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (parent is null) return;
            var siblings = parent.children;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            parent.Rect?.ChildrenChanged();
            Tree?.Repaint();
        }
    }

    /// <summary>Makes the node the last child of another. Keeps the local pose, or on request the world pose.</summary>
    public void SetParent(Node? newParent, bool keepWorld = false)
    {
        if (newParent == parent) return;
        if (IsDestroyed || newParent is { IsDestroyed: true }) throw new InvalidOperationException($"{Name} or its new parent is destroyed.");
        if (newParent is not null && newParent.IsInside(this)) throw new ArgumentException($"{newParent.Path} stands below {Name}.");
        if (Tree?.Root == this) throw new InvalidOperationException("The root of a tree has no parent.");

        var changesTree = Tree != newParent?.Tree;
        if (changesTree && ActiveInTree) Switch(false); // while the old tree still knows its components
        var world = keepWorld ? Transform.WorldPose : default;
        parent?.children.Remove(this);
        parent?.Rect?.ChildrenChanged();
        parent = newParent;
        parent?.children.Add(this);
        if (parent?.Rect is not null) BecomeFlat();
        Transform.InvalidateWorld();
        Rect?.Reshape(); // its anchors now refer to another rectangle
        if (keepWorld) Transform.WorldPose = world;
        parent?.Rect?.ChildrenChanged();

        if (changesTree) JoinTree(parent?.Tree);
        RefreshActive();
        Tree?.Repaint();
    }

    /// <summary>Whether this node is the given one or a descendant of it.</summary>
    public bool IsInside(Node ancestor)
    {
        for (var node = this; node is not null; node = node.parent)
            if (node == ancestor) return true;
        return false;
    }

    /// <summary>The first node of this name below this one, in tree order; inactive ones count.</summary>
    public Node? Find(string name)
    {
        foreach (var child in children)
        {
            if (child.Name == name) return child;
            if (child.Find(name) is { } found) return found;
        }
        return null;
    }

    /// <summary>Follows names from child to child, "Window/Title".</summary>
    public Node? FindPath(string path)
    {
        var node = this;
        foreach (var name in path.Split('/'))
        {
            node = node.children.Find(child => child.Name == name);
            if (node is null) return null;
        }
        return node;
    }

    /// <summary>This node and all below it in tree order, inactive ones too.</summary>
    public IEnumerable<Node> Subtree()
    {
        yield return this;
        for (var i = 0; i < children.Count; i++)
            foreach (var node in children[i].Subtree())
                yield return node;
    }

    internal void JoinTree(SceneTree? tree)
    {
        Tree = tree;
        foreach (var child in children) child.JoinTree(tree);
    }
}
