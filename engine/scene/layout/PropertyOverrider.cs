using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Layout;

/// <summary>
/// Writes one of two sets of values into a component beside it: for the desktop's layout or for the mobile one. It does so
/// when it is created, and again whenever the tree is told of another layout.
/// </summary>
public abstract class PropertyOverrider : Component
{
    /// <summary>The user's choice of layout counts; else the device alone.</summary>
    public bool decideByUser { get; set; } = true;

    public virtual void DefaultOverride()
    {
    }

    public virtual void MobileOverride()
    {
    }

    public virtual void Override()
    {
        if (Node.Tree is not { } tree) return;
        if (decideByUser ? tree.HasMobileLayout : tree.IsOnMobileDevice) MobileOverride();
        else DefaultOverride();
    }

    protected override void OnCreated() => Override();
}
