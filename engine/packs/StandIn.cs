using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using LumoSystem.ElementSystem;

namespace Corvane3.Engine.Packs;

/// <summary>Stands where something that is only looked at is missing. It shows nothing and has every label that it is asked for.</summary>
public sealed class StandIn : ElementObjectManager
{
    /// <summary>An empty node whose timeline has already ended.</summary>
    public static Node Make(string name, Node? parent = null)
    {
        var node = new Node(name, parent);
        node.Add<Director>();
        node.Add<StandIn>();
        return node;
    }

    protected override ElementObject? Find(string? label)
    {
        var known = base.Find(label);
        if (known is not null || label is null) return known;
        var element = new Node(label, Node).Add<ElementObject>();
        element.label = label;
        serializedElements = [.. serializedElements, element];
        return element;
    }

    /// <summary>A part gets the component that is asked for; a scope of labels is made up in its turn.</summary>
    protected override T? PartOf<T>(Node node) where T : class
    {
        if (node.Get<T>() is { } there) return there;
        var type = typeof(T) == typeof(ElementObjectManager) ? typeof(StandIn) : typeof(T);
        if (type.IsAbstract || !type.IsAssignableTo(typeof(Component)) || type.GetConstructor([]) is null) return null;
        var made = (Component)Activator.CreateInstance(type)!;
        node.Add(made);
        return made as T;
    }
}
