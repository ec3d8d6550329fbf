using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The panel that lists what the rules engine reports, such as errors in card scripts.</summary>
public sealed class DuelErrorLog : Component, IFlat
{
    private const int MaxLines = 50; // a broken script reports without end
    private const double ScrollSeconds = 0.1;
    private readonly Queue<string> lines = [];

    public Label text { get; set; } = null!;

    public ScrollArea scrollRect { get; set; } = null!;

    public void Show(string log)
    {
        lines.Enqueue("[KelCore Message]: " + log);
        if (lines.Count > MaxLines) lines.Dequeue();
        text.Text = string.Join('\n', lines);
        SetVisible(true);
        Tween.To(scrollRect, static area => area.VerticalPosition, static (area, position) => area.VerticalPosition = position, 0f, ScrollSeconds);
    }

    /// <summary>Forgets the lines of the last duel.</summary>
    public void Clear()
    {
        lines.Clear();
        Hide();
    }

    public void Hide() => SetVisible(false);

    private void SetVisible(bool visible)
    {
        var group = Node.Get<CanvasGroup>()!;
        (group.Opacity, group.CatchesPointer) = (visible ? 1 : 0, visible);
    }
}
