using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Elements;

/// <summary>Kills the tweens of its subtree when the node is destroyed.</summary>
public sealed class TweenLifecycleCleaner : Component
{
    protected override void OnDestroyed() => TweenLifecycle.KillFor(Node);
}
