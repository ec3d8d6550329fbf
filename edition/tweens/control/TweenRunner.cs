using Corvane3.Engine.Scene;
using LumoSystem.UI;

namespace LumoSystem.Utility;

/// <summary>Groups the tweens of its node by label, and plays a group.</summary>
public sealed class TweenRunner : Component
{
    public List<TweenGroup> m_TweenGroups { get; set; } = [];
    public string m_PlayLabel { get; set; } = "";

    public void TweenCollect(bool children = false) => m_TweenGroups =
    [
        .. Tween.GetTweenTarget(Node, children: children).GroupBy(tween => tween.label)
            .Select(group => new TweenGroup { m_Label = group.Key, m_Tweens = [.. group] }),
    ];

    public List<Tween> TryGetTweens(string label) => m_TweenGroups.Find(group => group.label == label)?.tweens ?? [];

    public void Evaluate(string label) => Present(label).ForEach(tween => tween.GotoAndPlay(0));

    public void PlayOverride(string label)
    {
        m_PlayLabel = label;
        Present(label).ForEach(tween => tween.Play());
    }

    private List<Tween> Present(string label) => TryGetTweens(label).FindAll(tween => tween.Alive());

    /// <summary>The tweens that share a label.</summary>
    public sealed class TweenGroup
    {
        public string m_Label { get; set; } = "";
        public List<Tween>? m_Tweens { get; set; }
        public string label => m_Label;
        public List<Tween>? tweens => m_Tweens;
    }
}
