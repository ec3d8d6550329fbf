using Corvane3.Loop;

namespace Corvane3.Engine.Scene;

/// <summary>The base class of nodes, transforms and components, which can be destroyed while still referenced.</summary>
public abstract class SceneObject : ILifetime
{
    /// <summary>True once destroyed. Prefer <see cref="SceneObjects.Alive"/>, which also handles null.</summary>
    public bool IsDestroyed { get; private protected set; }

    bool ILifetime.IsAlive => !IsDestroyed;
}
