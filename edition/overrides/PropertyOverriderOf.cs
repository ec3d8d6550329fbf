using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Layout;

/// <summary>An overrider that writes to the first component of one type on its own node. Without one it does nothing.</summary>
public abstract class PropertyOverriderOf<TTarget> : PropertyOverrider
    where TTarget : Component
{
    public override void DefaultOverride() => Write(mobile: false);

    public override void MobileOverride() => Write(mobile: true);

    protected abstract void Write(TTarget target, bool mobile);

    private void Write(bool mobile)
    {
        if (Node.Get<TTarget>() is { } target) Write(target, mobile);
    }
}
