using Corvane3.Loop;

namespace Corvane3.Engine.Scene;

/// <summary>What can be destroyed while others still hold it: nodes, their places and their components.</summary>
public abstract class SceneObject : ILifetime
{
    /// <summary>True once it is gone for good. Ask <see cref="SceneObjects.Alive"/>, which also covers null.</summary>
    public bool IsDestroyed { get; private protected set; }

    bool ILifetime.IsAlive => !IsDestroyed;

    ILifetime? ILifetime.Owner => OwnerOfLife;

    private protected abstract SceneObject? OwnerOfLife { get; }
}
