using System.Diagnostics.CodeAnalysis;

namespace Corvane3.Engine.Scene;

/// <summary>Maps the objects of a cloned subtree to their copies. Objects outside the subtree map to themselves.</summary>
public sealed class CloneMap
{
    private readonly Dictionary<SceneObject, SceneObject> copies = new(ReferenceEqualityComparer.Instance);

    [return: NotNullIfNotNull(nameof(part))]
    public T? Of<T>(T? part) where T : SceneObject =>
        part is not null && copies.TryGetValue(part, out var copy) ? (T)copy : part;

    internal void Add(SceneObject part, SceneObject copy) => copies.Add(part, copy);
}
