using Corvane3.Engine.Scene;
using Kestrel.Duel;

namespace Corvane3.UI;

/// <summary>Stacks one side's chat bubble and subtitles next to its plate. It lies below all panels and takes no clicks.</summary>
public sealed class SpeechColumn : Component, IFlat
{
    private const int MaxSubtitles = 2;

    private readonly List<ChatItemHandler> subtitles = [];

    public DuelChatBubble Bubble { get; set; } = null!;

    /// <summary>The hidden prototype.</summary>
    public Node Subtitle { get; set; } = null!;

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
    }

    public void ClearSubtitles()
    {
        foreach (var item in subtitles.Where(item => item.Alive())) item.Node.Destroy();
        subtitles.Clear();
    }
}
