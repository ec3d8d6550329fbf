using Corvane3.Engine.Layout;

namespace Corvane3.Engine.Scene;

/// <summary>
/// A behavior or visual attached to a node. Its public members are its data: view files set them by name, and cloning copies them. Hooks
/// run on the main thread; an exception in one is logged and does not affect other components.
/// </summary>
public abstract partial class Component : SceneObject
{
    private bool enabled = true;
    private bool created;
    private bool wasSwitchedOff;
    private CancellationTokenSource? destroyed;
    private CancellationTokenSource? disabled;

    public Node Node { get; private set; } = null!;

    public Transform Transform => Node.Transform;

    public RectTransform? Rect => Node.Rect;

    /// <summary>Enables or disables this component without affecting its node.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (Node is not null) RefreshOn();
        }
    }

    /// <summary>True if the component was created and is enabled, and its node is active in a tree.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Canceled when the component is destroyed.</summary>
    public CancellationToken Destroyed => IsDestroyed ? new CancellationToken(true) : (destroyed ??= new()).Token;

    /// <summary>Canceled the next time the component or its node is disabled; already canceled while it is disabled.</summary>
    public CancellationToken Disabled => IsDestroyed || wasSwitchedOff ? new CancellationToken(true) : (disabled ??= new()).Token;

    /// <summary>Called once, when the node is active in a tree for the first time.</summary>
    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>Called once, before the first frame step, when everything created with this component has been created too.</summary>
    protected virtual void OnFirstFrame() { }

    protected virtual void OnFrame() { }

    /// <summary>Called in every frame after all frame steps, tweens and continuations, before layout.</summary>
    protected virtual void OnLateFrame() { }

    protected virtual void OnDisabled() { }

    /// <summary>Called only if <see cref="OnCreated"/> was. Objects that are destroyed along with this one are still usable.</summary>
    protected virtual void OnDestroyed() { }

    /// <summary>Called when the program quits.</summary>
    protected virtual void OnQuit() { }

    /// <summary>Destroys the component alone.</summary>
    public void DestroyNow()
    {
        if (IsDestroyed) return;
        enabled = false;
        if (Node is not null) RefreshOn();
        NotifyDestroyed();
        MarkDestroyed();
        Node?.Forget(this);
    }
}
