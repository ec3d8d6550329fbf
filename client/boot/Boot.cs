using Corvane3.Data;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Kestrel.Services;

namespace Corvane3;

/// <summary>
/// The first screen: it puts the data in place and tells how far the start has come. It covers everything until there is a menu.
/// </summary>
public sealed class Boot : Component, IFlat
{
    private const double DotSeconds = 0.33;
    private const float BarSpeed = 14;
    private const int MaxDots = 3;

    private string title = "";
    private int dots;
    private double dotTime;
    private float progress;
    private float shownProgress;
    private volatile Tuple<int, int>? counter; // a worker counts

    /// <summary>The part of the bar that is filled. Its parent is the groove.</summary>
    public RectTransform? progressBar { get; set; }

    public Label? text { get; set; }

    /// <summary>Says what the start is at. Nothing happens when the screen is gone.</summary>
    public static void SetStatus(string caption, float progress) => Program.Current?.BootScreen?.Show(caption, progress);

    public static void Retire(float delay)
    {
        if (Program.Current is not { BootScreen: { } screen } program) return;
        screen.Node.Destroy(delay);
        program.BootScreen = null;
    }

    /// <summary>Installs what is missing of the data. False when nothing had to be done.</summary>
    public async Task<bool> PrepareData()
    {
        var archives = new PackagedArchives(DataFolder.Current);
        var missing = archives.Missing;
        foreach (var name in missing) await Install(archives, name);
        InterString.Initialize();
        var isDue = AndroidDataSync.IsDue(Program.Version);
        if (isDue) await StartSteps.Try("AndroidDataSync", () => AndroidDataSync.SyncRoutine(Program.Version, Show));
        if (isDue) InterString.Initialize();
        return missing.Count > 0 || isDue;
    }

    internal void Show(string caption, float share)
    {
        (title, progress, counter) = (caption, Math.Clamp(share, 0, 1), null);
        Write();
    }

    /// <summary>The start waits for many frames, so none of them is held back.</summary>
    protected override void OnCreated() => Node.Tree!.Loop.FrameRate = 0;

    protected override void OnDestroyed() => Node.Tree!.Loop.FrameRate = DisplaySettings.FrameRate;

    protected override void OnFrame()
    {
        var seconds = Frame.Clock.RealDelta;
        if ((dotTime += seconds) > DotSeconds) (dotTime, dots) = (0, (dots + 1) % (MaxDots + 1));
        if (counter is var (done, total)) progress = (float)done / Math.Max(1, total);
        shownProgress += (progress - shownProgress) * Math.Min(1, (float)seconds * BarSpeed);
        if (progressBar is not null) progressBar.AnchorMax = progressBar.AnchorMax with { X = shownProgress };
        Write();
    }

    private async Task Install(PackagedArchives archives, string name)
    {
        // On the first start this archive is what brings the texts.
        Show(Loc.Text("Unpacking [?]", name + ".zip"), 0);
        var work = Task.Run(() => archives.Install(name, (done, total) => counter = Tuple.Create(done, total), Frame.Ending));
        while (!work.IsCompleted) await Frame.Next();
        if (await work is not { } problem) return;
        Show("Decompression failed: " + problem, 0);
        Notify.Problem(Loc.Text("Couldn't unpack [?]", $"{name}.zip: {problem}"));
    }

    private void Write()
    {
        if (text is null) return;
        text.Text = counter is var (done, total) ? $"{title} ({done}/{total})" : title + new string('.', dots);
    }
}
