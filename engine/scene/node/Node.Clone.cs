namespace Corvane3.Engine.Scene;

public sealed partial class Node
{
    /// <summary>
    /// Copies the subtree under the given parent, or detached. References within the subtree are remapped to the copy; others are kept.
    /// Listeners added by code, tweens and private caches are not copied.
    /// </summary>
    public Node Clone(Node? parent = null)
    {
        if (IsDestroyed) throw new InvalidOperationException($"{Name} is destroyed.");
        var map = new CloneMap();
        var copy = CopyShape(map);
        CopyData(copy, map);
        copy.Name = Name + "(Clone)";
        if (parent is not null) copy.SetParent(parent);
        return copy;
    }

    private Node CopyShape(CloneMap map)
    {
        var copy = new Node(Name, flat: Rect is not null) { Layer = Layer, active = active };
        copy.Transform.CopyFrom(Transform);
        map.Add(this, copy);
        map.Add(Transform, copy.Transform);
        foreach (var component in components)
        {
            var twin = component.Traits.Make();
            twin.Join(copy);
            copy.components.Add(twin);
            map.Add(component, twin);
        }
        foreach (var child in children)
        {
            var twin = child.CopyShape(map);
            twin.parent = copy;
            copy.children.Add(twin);
        }
        return copy;
    }

    private void CopyData(Node copy, CloneMap map)
    {
        for (var i = 0; i < components.Count; i++) components[i].Traits.Plan.Copy(components[i], copy.components[i], map);
        for (var i = 0; i < children.Count; i++) children[i].CopyData(copy.children[i], map);
    }
}
