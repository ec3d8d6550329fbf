using Corvane3.Engine.Scene;
using Corvane3;

namespace LumoSystem.ElementSystem;

/// <summary>
/// The labels of one view or part: a scope of its own. A labelled part with a manager of its own opens another scope,
/// which is reached by a path such as "Settings/InputFieldPort".
/// </summary>
public partial class ElementObjectManager : Component
{
    /// <summary>The labelled parts in authored order. Where two have one label, the first is found.</summary>
    public ElementObject[] serializedElements { get; set; } = [];

    /// <summary>Called when the manager is destroyed, in the order of registration.</summary>
    public Action? OnDestroyAction { get; set; }

    public Node? GetElement(string? label) => Find(label)?.Node;

    public T? GetElement<T>(string? label) where T : class => Find(label) is { } element ? PartOf<T>(element.Node) : null;

    /// <summary>Follows a path through nested scopes. Null if any part on the way is missing or opens no scope.</summary>
    public Node? GetNestedElement(string path)
    {
        var manager = this;
        var labels = path.Split('/');
        foreach (var label in labels.AsSpan(..^1))
        {
            manager = manager.GetElement<ElementObjectManager>(label);
            if (manager is null) return null;
        }
        return manager.GetElement(labels[^1]);
    }

    public T? GetNestedElement<T>(string path) where T : class => GetNestedElement(path) is { } node ? PartOf<T>(node) : null;

    [Contract] public int GetElementsCount() => serializedElements.Length;

    [Contract] public bool IsExistsLabel(string? label) => Find(label) is not null;

    [Contract] public void RegisterOnDestroyEvent(Action action) => OnDestroyAction += action;

    protected override void OnDestroyed() => OnDestroyAction?.Invoke();

    protected virtual T? PartOf<T>(Node node) where T : class => node.Get<T>();

    protected virtual ElementObject? Find(string? label)
    {
        foreach (var element in serializedElements)
            if (element.label == label && element.Alive()) return element;
        return null;
    }
}
