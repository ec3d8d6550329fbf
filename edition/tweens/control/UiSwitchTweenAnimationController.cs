using Corvane3.Engine.Scene;

namespace LumoSystem.UI;

/// <summary>Shows, hides and chains a panel by labeled tweens.</summary>
public sealed class UiSwitchTweenAnimationController : Component
{
    public event Action? onShow;
    public event Action? onHide;
    public event Action<int>? onChain;

    /// <summary>Plays the three event labels whenever it is enabled.</summary>
    public bool activeControl { get; set; }
    public string labelShow { get; set; } = "";
    public string labelShow_Event { get; set; } = "";
    public string labelHide { get; set; } = "";
    public string labelHide_Event { get; set; } = "";
    public string labelChain { get; set; } = "";
    public string labelChain_Event { get; set; } = "";

    public void Show()
    {
        Node.Active = true;
        Play(labelShow);
        OnShow();
    }

    /// <summary>Plays the animation that hides the node. The node stays active.</summary>
    public void Hide()
    {
        Play(labelHide);
        OnHide();
    }

    public void Chain()
    {
        Play(labelChain);
        OnChain(0);
    }

    public void OnShow()
    {
        PlayEvent(labelShow_Event);
        onShow?.Invoke();
    }

    public void OnHide()
    {
        PlayEvent(labelHide_Event);
        onHide?.Invoke();
    }

    public void OnChain(int index)
    {
        PlayEvent(labelChain_Event);
        onChain?.Invoke(index);
    }

    public void RegistChainTween(bool playEvents)
    {
        if (!playEvents) return;
        foreach (var label in (ReadOnlySpan<string>)[labelShow_Event, labelHide_Event, labelChain_Event]) PlayEvent(label);
    }

    public void StopAllTween() => Tween.TargetStopLabel(Node, children: true);

    protected override void OnEnabled() => RegistChainTween(activeControl);

    protected override void OnDestroyed() => (onShow, onHide, onChain) = (null, null, null);

    private void Play(string label) => Tween.TargetPlayLabel(Node, label, children: true, wakeUp: true);

    private void PlayEvent(string label)
    {
        if (label.Length > 0) Play(label);
    }
}
