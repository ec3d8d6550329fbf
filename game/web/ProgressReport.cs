namespace Corvane3.Net;

/// <summary>Brings the newest progress to the thread that asked. Nothing is told after the end.</summary>
internal sealed class ProgressReport(Action<WebProgress> tell)
{
    private readonly SynchronizationContext? home = SynchronizationContext.Current;
    private readonly Lock gate = new();
    private WebProgress newest;
    private bool isUnderWay;
    private bool hasEnded;

    public void Report(WebProgress progress)
    {
        lock (gate)
        {
            newest = progress;
            if (isUnderWay) return;
            isUnderWay = true;
        }
        if (home == null) Tell();
        else home.Post(_ => Tell(), null);
    }

    public void End()
    {
        lock (gate) hasEnded = true;
    }

    private void Tell()
    {
        WebProgress progress;
        lock (gate)
        {
            isUnderWay = false;
            if (hasEnded) return;
            progress = newest;
        }
        tell(progress);
    }
}
