using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Pages;

namespace Corvane3.Tools.Lab;

/// <summary>Sits on the root of a view, and of its clones, and tells <see cref="ViewCoverage"/> once it can be seen.</summary>
public sealed class ViewMark : Component
{
    private const float MinOpacity = 0.5f;

    public string Address { get; set; } = "";

    public ViewCoverage? Coverage { get; set; }

    private bool IsHiddenPage => Node.Get<UI.ServantUI>() is not null && Node.GetInChildren<PageRenderer>(inactive: true).Any(page => !page.IsShown);

    /// <summary>True if the view can be seen. Closed panels may stay active, but transparent.</summary>
    private bool IsVisible()
    {
        for (var above = Node; above is not null; above = above.Parent)
            if (above.Get<CanvasGroup>() is { Opacity: < MinOpacity }) return false;
        return true;
    }

    protected override void OnLateFrame()
    {
        if (IsHiddenPage || !IsVisible()) return;
        Coverage!.MarkShown(Address);
        Enabled = false;
    }
}
