using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>The notices on screen, the oldest on top, and those that came before there was a place for them.</summary>
public sealed class ToastQueue
{
    internal const float MarginTop = 150;
    private const float Gap = 12;
    private const int MaxVisible = 2;
    private const int MaxPending = 8;

    private readonly List<Toast> live = [];
    private readonly List<(string Message, ToastLevel Level)> pending = [];

    /// <summary>Called with true when a notice comes and with false when it has gone: what lies behind is blurred meanwhile.</summary>
    public Action<bool>? Blur { get; set; }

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
        var toast = Program.instance.Library.Make("Toast", parent).Get<Toast>()!;
        toast.Build(this, message, level);
        live.Add(toast);
        Reflow();
        toast.SlideIn();
    }

    internal void Forget(Toast toast)
    {
        if (live.Remove(toast)) Reflow();
    }

    private void Reflow()
    {
        var y = -MarginTop;
        foreach (var toast in live)
        {
            toast.MoveTo(y);
            y -= toast.Height + Gap;
        }
    }
}
