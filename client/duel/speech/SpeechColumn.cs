using Corvane3.Engine.Scene;
using Kestrel.Duel;

namespace Corvane3.UI;

/// <summary>Stacks one side's chat bubble and subtitles next to its plate. It lies below all panels and takes no clicks.</summary>
public sealed class SpeechColumn : Component, IFlat
{
    private const int MaxSubtitles = 2;

    private readonly List<ChatItemHandler> subtitles = [];
    private List<string> heard = [];
    private float? restingY;

    public DuelChatBubble Bubble { get; set; } = null!;

    /// <summary>The hidden prototype.</summary>
    public Node Subtitle { get; set; } = null!;

    /// <summary>Stands in the corner of the notices, and below them while there are any.</summary>
    public bool IsBelowNotices { get; set; }

    public void ShowSubtitle(string text, double seconds, int frame)
    {
        subtitles.RemoveAll(item => !item.Alive());
        if (subtitles.Count == MaxSubtitles)
        {
            subtitles[0].Node.Destroy();
            subtitles.RemoveAt(0);
        }
        foreach (var earlier in subtitles) earlier.BeGray();
        var node = Subtitle.Clone(Node);
        node.Active = true;
        subtitles.Add(node.Get<ChatItemHandler>()!);
        subtitles[^1].Show(text, seconds, frame);
        heard.Add(text);
    }

    /// <summary>The subtitles since the last call.</summary>
    public IReadOnlyList<string> TakeHeard()
    {
        (var taken, heard) = (heard, []);
        return taken;
    }

    public void ClearSubtitles()
    {
        foreach (var item in subtitles.Where(item => item.Alive())) item.Node.Destroy();
        subtitles.Clear();
    }

    protected override void OnLateFrame()
    {
        if (!IsBelowNotices) return;
        var y = restingY ??= Rect!.AnchoredPosition.Y;
        var depth = Program.instance.ToastQueue.Depth / Node.Parent!.Rect!.Scale.Y;
        Rect!.AnchoredPosition = Rect.AnchoredPosition with { Y = Math.Min(y, -depth) };
    }
}
