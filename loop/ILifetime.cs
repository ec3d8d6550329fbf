namespace Corvane3.Loop;

/// <summary>An object that can be destroyed while still referenced. Its waits and tweens end with it.</summary>
public interface ILifetime
{
    bool IsAlive { get; }
}
