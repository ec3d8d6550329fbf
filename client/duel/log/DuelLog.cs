using System.Numerics;
using Corvane3.Duel;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The panel that lists what has happened in the duel, the newest entry last. It takes turns with the pile viewer at the right side.</summary>
public sealed class DuelLog : Component, IFlat
{
    private const float TransitionTime = 0.15f;

    /// <summary>No duel has so many. A server can tell of thousands of targets in a second, and the log then begins anew.</summary>
    private const int MaxEntries = 10_000;

    private readonly List<LogEntry> entries = [];

    public RectTransform Place { get; set; } = null!;

    /// <summary>There where the log covers the button that has opened it.</summary>
    public Node CloseButton { get; set; } = null!;

    /// <summary>What slides: the panel itself keeps its place in either layout.</summary>
    public RectTransform baseRect { get; set; } = null!;

    /// <summary>The group of the panel and, in the mobile layout, its backdrop.</summary>
    public CanvasGroup cg { get; set; } = null!;

    public FeedView Rows { get; set; } = null!;

    /// <summary>A hidden label with the style and width of a note's text.</summary>
    public Label Ruler { get; set; } = null!;

    public bool showing { get; private set; }

    public bool TakesPlaceOfButtons => showing && CloseButton.Active;

    public IReadOnlyList<LogEntry> Entries => entries;

    public void Show()
    {
        showing = cg.CatchesPointer = cg.Node.Active = true;
        CloseButton.Active = Node.Tree!.HasMobileLayout;
        FitToScreen();
        Sounds.PlaySE("SE_LOG_OPEN");
        Slide(0, 1);
        Rows.SnapToLatest();
    }

    public void Hide(bool silent)
    {
        if (!showing) return;
        showing = cg.CatchesPointer = false;
        if (!silent) Sounds.PlaySE("SE_LOG_CLOSE");
        Slide(baseRect.Width, 0).OnComplete(() => cg.Node.Active = false);
    }

    public void OnBGClick() => Hide(silent: false);

    public void ClearLog()
    {
        entries.Clear();
        Rows.Clear();
    }

    public void AddLog(LogEntry entry)
    {
        if (entries.Count == MaxEntries) ClearLog();
        entries.Add(entry);
        Rows.Add(LogRow.HeightOf(entry, Ruler), parent => LogRow.Make(entry, parent));
    }

    protected override void OnFrame()
    {
        if (showing) FitToScreen(); // the phone may be turned meanwhile
    }

    /// <summary>On a phone it is as high as the screen.</summary>
    private void FitToScreen() => Place.Scale = new Vector3(new Vector2(CloseButton.Active ? Rect!.Height / Place.Height : 1), 1);

    private Tween Slide(float x, float opacity)
    {
        Tween.KillTarget(baseRect);
        Tween.KillTarget(cg);
        baseRect.AnchoredXTo(x, TransitionTime).Eased(Ease.OutCubic).OnRealTime();
        return cg.FadeTo(opacity, TransitionTime).OnRealTime();
    }
}
