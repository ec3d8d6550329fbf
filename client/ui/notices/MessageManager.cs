using System.Collections.Concurrent;
using Corvane3.Duel.ArcanSharp;
using Corvane3.UI;

namespace Corvane3;

/// <summary>Brings notices to the screen, from whatever thread they come. Those that come before there is a screen wait for it.</summary>
public sealed class MessageManager : Manager
{
    private readonly ConcurrentQueue<(string Text, ToastLevel Level)> waiting = [];
    private Notices? notices;
    private volatile string? slot;

    /// <summary>A text that another thread leaves here is shown in the next frame, and gone then.</summary>
    [Contract] public static string? messageFromSubString
    {
        get => Program.Current?.message_.slot;
        set { if (Program.Current is { } program) program.message_.slot = value; }
    }

    /// <summary>Logs a text. It is shown only if the player wants to see everything, or if a setting of theirs asks for it.</summary>
    public static void Cast(string text, bool wanted = false) => Toasts.RouteUpstream(text, wanted);

    [Contract] public static void CastAlways(string text) => Notify.Say(text);

    /// <inheritdoc cref="Cast"/>
    public static void CastChat(string text, bool wanted = false) => Toasts.RouteChat(text, wanted);

    /// <summary>Shows which card was named in a duel.</summary>
    public static void CastCard(int code) => ShowSlideIn(CardsManager.Get(code).Name ?? "", ToastLevel.Info);

    public static void ShowSlideIn(string message, ToastLevel level) => Program.Current?.message_.waiting.Enqueue((message, level));

    /// <summary>The first few names as one text.</summary>
    internal static string Abridged(IReadOnlyList<string?> names) => string.Join(", ", names.Take(5)) + (names.Count > 5 ? $" … (+{names.Count - 5})" : "");

    public override void PerFrameFunction()
    {
        if (Interlocked.Exchange(ref slot, null) is { } text) ShowSlideIn(text, ToastLevel.Info);
        while (waiting.Count > ToastQueue.MaxVisible) waiting.TryDequeue(out _); // the later ones would push them out before they are seen
        while (waiting.TryDequeue(out var notice)) ToastStack.Show(notice.Text, Node, notice.Level);
    }

    protected override void OnCreated()
    {
        notices = DataFolder.Current.Notices;
        notices.Shown += Take;
    }

    protected override void OnDestroyed() => notices!.Shown -= Take;

    private void Take(string message, int level) => waiting.Enqueue((message, (ToastLevel)level));
}
