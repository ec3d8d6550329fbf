namespace Corvane3.Engine.Scene;

public sealed partial class Node
{
    private readonly List<Component> components = [];

    public IReadOnlyList<Component> Components => components;

    public T Add<T>() where T : Component, new()
    {
        var component = new T();
        Add(component);
        return component;
    }

    /// <summary>Attaches an existing component. On an active node its hooks run at once.</summary>
    public void Add(Component component)
    {
        if (IsDestroyed) throw new InvalidOperationException($"{Name} is destroyed.");
        if (component is IFlat) BecomeFlat();
        component.Join(this);
        components.Add(component);
        if (!ActiveInTree) return;
        component.Create();
        component.RefreshOn();
    }

    /// <summary>The first component of this type; base types and interfaces match.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T match && !component.IsDestroyed) return match;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first component of this type on this node or its nearest ancestor.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var node = this; node is not null; node = node.parent)
            if (node.Get<T>() is { } match) return match;
        return null;
    }

    /// <summary>All of this type in this node and below it, in tree order.</summary>
    public IEnumerable<T> GetInChildren<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, inactive);
        return found;
    }

    private void Collect<T>(List<T> found, bool inactive) where T : class
    {
        foreach (var component in components)
            if (component is T match) found.Add(match);
        foreach (var child in children)
            if (inactive || child.active) child.Collect(found, inactive);
    }

    internal void Forget(Component component) => components.Remove(component);
}
