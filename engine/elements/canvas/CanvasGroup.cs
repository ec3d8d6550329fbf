using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Elements;

/// <summary>Fades a subtree as one, lets the pointer through it or locks its controls.</summary>
public sealed class CanvasGroup : Component, IFlat
{
    private float opacity = 1;
    private bool interactable = true;
    private bool ignoresParents;

    public float Opacity
    {
        get => opacity;
        set
        {
            if (opacity == value) return;
            opacity = value;
            Node?.Tree?.Repaint();
        }
    }

    /// <summary>If false, the pointer meets nothing in this subtree.</summary>
    public bool CatchesPointer { get; set; } = true;

    /// <summary>If false, every control of the subtree shows itself as disabled.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value) return;
            interactable = value;
            RefreshControls();
        }
    }

    /// <summary>What groups above say about the pointer and the controls does not count here. Their opacity does.</summary>
    public bool IgnoresParents
    {
        get => ignoresParents;
        set
        {
            if (ignoresParents == value) return;
            ignoresParents = value;
            RefreshControls();
        }
    }

    /// <summary>Whether all groups from the node upwards leave its controls free.</summary>
    internal static bool Allow(Node node)
    {
        for (var above = node; above is not null; above = above.Parent)
        {
            if (above.Rect?.CanvasGroup is not { } group) continue;
            if (!group.interactable) return false;
            if (group.ignoresParents) return true;
        }
        return true;
    }

    protected override void OnEnabled()
    {
        Rect!.CanvasGroup = this;
        Changed();
    }

    protected override void OnDisabled()
    {
        Rect!.CanvasGroup = null;
        Changed();
    }

    private void Changed()
    {
        Node.Tree?.Repaint();
        if (!interactable || ignoresParents) RefreshControls();
    }

    private void RefreshControls()
    {
        if (Node is null) return;
        foreach (var control in Node.GetInChildren<Control>()) control.RefreshState();
    }
}
