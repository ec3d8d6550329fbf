namespace Corvane3.Loop;

/// <summary>Something that can be destroyed while others still hold it. Its waits and tweens end with it.</summary>
public interface ILifetime
{
    bool IsAlive { get; }

    /// <summary>What it is a part of: a component's node, a node's parent. None at the top.</summary>
    ILifetime? Owner => null;
}
