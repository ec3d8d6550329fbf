using Corvane3.Engine.Events;
using Corvane3.Loop;
using Corvane3.Pages;
using Corvane3.UI;

namespace Corvane3.Tools.Lab;

/// <summary>Answers what a page asks of the game with sample values.</summary>
public class LabBridge
{
    private ReactScrollTracker? tracker;

    internal PageRenderer Renderer { get; set; } = null!;

    /// <summary>Keys and pad begin where the page wants it.</summary>
    public void NotifyReady() => Renderer.FocusTarget?.Select(SelectionCause.Move);

    public void TrackScroll(string className, float rowPitch)
    {
        if (tracker is null) Renderer.Node.Tree!.Loop.On(FramePhase.Screens, (tracker = new ReactScrollTracker(Renderer)).Tick);
        tracker.Track(className, rowPitch);
    }

    public string TrF(string key, string fallback) => fallback;

    public void PlaySe(string label)
    {
    }
}
