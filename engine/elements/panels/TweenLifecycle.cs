using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Elements;

/// <summary>Ends tweens before they outlive what they move. A killed tween stops where it stands and tells nobody that it is done.</summary>
public static class TweenLifecycle
{
    public static void Kill(Tween? tween)
    {
        if (tween is { IsActive: true }) tween.Kill();
    }

    public static void KillTarget(SceneObject? target)
    {
        if (target.Alive()) Tween.KillTarget(target);
    }

    /// <summary>Kills the tweens of the root and of every rectangle, group and graphic below it, inactive ones too.</summary>
    public static void KillFor(Node? root)
    {
        if (!root.Alive()) return;
        Tween.KillTarget(root);
        foreach (var node in root.Subtree())
        {
            KillTarget(node.Rect);
            foreach (var component in node.Components)
                if (component is CanvasGroup or Graphic) KillTarget(component);
        }
    }

    public static void KillAndClear(List<Tween>? tweens)
    {
        if (tweens is null) return;
        foreach (var tween in tweens) Kill(tween);
        tweens.Clear();
    }

    /// <summary>Ties the tweens of a subtree to the life of its root.</summary>
    [Contract] public static void AttachKillOnDestroy(Node? root)
    {
        if (root.Alive()) root.GetOrAdd<TweenLifecycleCleaner>();
    }
}
