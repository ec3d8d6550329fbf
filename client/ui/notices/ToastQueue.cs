using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>The notices on screen, the oldest on top, and those that came before there was a place for them.</summary>
public sealed class ToastQueue
{
    internal const int MaxVisible = 2;

    private const float MarginTop = 150;
    private const float MarginFoot = 16;
    private const float MarginRight = 24;
    private const float Gap = 12;
    private const int MaxPending = 8;

    private readonly List<Toast> live = [];
    private readonly List<(string Message, ToastLevel Level)> pending = [];

    /// <summary>Called with true when a notice comes and with false when it has gone: what lies behind is blurred meanwhile.</summary>
    public Action<bool>? Blur { get; set; }

    /// <summary>How far notices keep from the right edge, at the foot of the screen. Set by a screen that has its tools where they usually are.</summary>
    public float? FootInset { get; set; }

    internal IReadOnlyList<Toast> Live => live;

    /// <summary>How far the notices reach down from the upper edge.</summary>
    internal float Depth => live.Count == 0 ? 0 : MarginTop + live.Sum(toast => toast.Height + Gap);

    public void Show(string message, Node? parent, ToastLevel level)
    {
        if (string.IsNullOrEmpty(message)) return;
        if (!parent.Alive())
        {
            if (pending.Count < MaxPending) pending.Add((message, level));
            return;
        }
        var waiting = pending.ToArray();
        pending.Clear();
        foreach (var (early, itsLevel) in waiting) Show(early, parent, itsLevel);
        while (live.Count >= MaxVisible) live[0].Dismiss(immediate: true);
        var toast = parent.AddView("Toast").Get<Toast>()!;
        toast.Build(this, message, level);
        live.Add(toast);
        Reflow();
        toast.SlideIn();
    }

    internal float RestingX => -(FootInset ?? MarginRight);

    /// <summary>Where a new notice has its upper edge, down from that of the screen.</summary>
    internal float StartOf(Toast toast) => FootInset is null ? -MarginTop : MarginFoot + toast.Height - toast.Node.Parent!.Rect!.Height;

    internal void Forget(Toast toast)
    {
        if (live.Remove(toast)) Reflow();
    }

    private void Reflow()
    {
        if (live.Count == 0) return;
        var y = StartOf(live[^1]);
        if (FootInset is not null) y += live.SkipLast(1).Sum(toast => toast.Height + Gap); // they pile up
        foreach (var toast in live)
        {
            toast.MoveTo(y);
            y -= toast.Height + Gap;
        }
    }
}
