using Corvane3.Engine.Scene;

namespace LumoSystem.UI;

/// <summary>Plays the tweens of one label for each kind of view transition.</summary>
public class TweenViewController : ViewController
{
    public const string k_SwapLabelAlphaFade = "AlphaFade", k_SwapLabelFlip = "Flip";

    private string? m_LastTweenLabel;

    public string? PushLabel { get; set; }
    public string? PopLabel { get; set; }
    public string? CoverLabel { get; set; }
    public string? UncoverLabel { get; set; }
    public string? SwapInLabel { get; set; }
    public string? SwapOutLabel { get; set; }

    protected virtual Node? m_TweenTarget => Node;

    public string? GetTransitionType2Label(TransitionType type) => type switch
    {
        TransitionType.Push => PushLabel,
        TransitionType.Pop => PopLabel,
        TransitionType.Cover => CoverLabel,
        TransitionType.Uncover => UncoverLabel,
        TransitionType.SwapIn => SwapInLabel,
        TransitionType.SwapOut => SwapOutLabel,
        _ => null,
    };

    public override void TransitionStart(TransitionType type)
    {
        if (GetTransitionType2Label(type) is not { Length: > 0 } label) return;
        m_LastTweenLabel = label;
        Tween.TargetPlayLabel(m_TweenTarget, label, children: true, wakeUp: true);
    }

    public override bool TransitionUpdate(TransitionType type) =>
        m_LastTweenLabel is null || !Tween.TargetIsPlaying(m_TweenTarget, m_LastTweenLabel, children: true);

    public void AddLabelSuffix(string suffix)
    {
        (PushLabel, PopLabel, CoverLabel) = (PushLabel + suffix, PopLabel + suffix, CoverLabel + suffix);
        (UncoverLabel, SwapInLabel, SwapOutLabel) = (UncoverLabel + suffix, SwapInLabel + suffix, SwapOutLabel + suffix);
    }
}
