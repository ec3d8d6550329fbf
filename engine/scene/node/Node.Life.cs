namespace Corvane3.Engine.Scene;

public sealed partial class Node
{
    private bool dying;

    /// <summary>Destroys the subtree at the end of the frame, or after a delay in scaled seconds. A node outside any tree is destroyed at once.</summary>
    public void Destroy(float delay = 0)
    {
        if (Tree is null) DestroyNow();
        else Tree.ScheduleDestroy(this, delay);
    }

    /// <summary>Runs the disable hooks of the subtree, then the destroy hooks, and only then marks everything as destroyed.</summary>
    public void DestroyNow()
    {
        if (IsDestroyed || dying) return;
        if (Tree?.Root == this) throw new InvalidOperationException("The root goes with its tree.");
        MarkDying();
        active = false;
        RefreshActive();
        var all = CollectAll();
        foreach (var component in all) component.NotifyDestroyed();
        foreach (var component in all) component.MarkDestroyed();
        parent?.children.Remove(this);
        parent?.Rect?.ChildrenChanged();
        MarkDestroyed();
        parent = null;
    }

    /// <summary>Recomputes <see cref="ActiveInTree"/> for the subtree and runs the hooks of affected components.</summary>
    internal void RefreshActive()
    {
        var now = active && !dying && (parent?.ActiveInTree ?? Tree is not null);
        if (now != ActiveInTree) Switch(now);
    }

    private void Switch(bool now)
    {
        var changed = new List<Component>();
        MarkActive(now, changed);
        if (now)
            foreach (var component in changed) component.Create();
        foreach (var component in changed) component.RefreshOn();
    }

    private void MarkActive(bool now, List<Component> changed)
    {
        ActiveInTree = now;
        changed.AddRange(components);
        foreach (var child in children)
            if (child.active && child.ActiveInTree != now) child.MarkActive(now, changed);
    }

    private void MarkDying()
    {
        dying = true;
        foreach (var child in children) child.MarkDying();
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        Transform.MarkDestroyed();
        Tree = null;
        foreach (var child in children) child.MarkDestroyed();
    }

    internal List<Component> CollectAll()
    {
        var all = new List<Component>();
        Collect(all, inactive: true);
        return all;
    }
}
