namespace Corvane3;

/// <summary>Records every notice and hands those to be seen to the screen. Any thread may call.</summary>
public sealed class Notices(DataFolder folder)
{
    /// <summary>Shows a text on screen, at the level that the toast's look depends on. May be called on any thread.</summary>
    public event Action<string, int>? Shown;

    public NoticeLog Log { get; } = new(folder);

    public bool UpstreamSlideIn { get; set; }

    public bool Chat { get; set; }

    public bool Problems { get; set; } = true;

    public bool ForkInfo { get; set; }

    /// <param name="wanted">A setting of the player asks for this text, so it shows whatever the switch says.</param>
    public void RouteUpstream(string message, bool wanted = false) => Route("upstream", message, wanted || UpstreamSlideIn, ToastLevel.Info);

    /// <inheritdoc cref="RouteUpstream"/>
    public void RouteChat(string message, bool wanted = false) => Route("chat", message, wanted || Chat, ToastLevel.Info);

    public void Say(string message) => Route("fork", message, ForkInfo, ToastLevel.Info);

    public void Done(string message) => Route("fork", message, true, ToastLevel.Info);

    public void Warn(string message) => Route("fork", message, true, ToastLevel.Warning);

    public void Problem(string message) => Route("fork", message, Problems, ToastLevel.Problem);

    private void Route(string source, string message, bool shown, ToastLevel level)
    {
        if (message.Length == 0) return;
        Log.Record(source, message, shown, level);
        if (shown) Shown?.Invoke(message, (int)level);
    }
}
