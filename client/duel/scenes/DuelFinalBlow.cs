using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Duel;

/// <summary>The text that stands while a lethal attack is pending.</summary>
public sealed class DuelFinalBlow : Component
{
    private const float ExitSeconds = 0.5f;

    private bool isLeaving;

    /// <summary>Fades the text out and then removes it.</summary>
    public void Dismiss()
    {
        if (isLeaving) return;
        isLeaving = true;
        foreach (var group in Node.GetInChildren<CanvasGroup>())
            Tween.Between(1f, 0f, ExitSeconds, opacity => group.Opacity = opacity).Eased(Ease.InCubic).For(group);
        Node.Destroy(ExitSeconds);
    }
}
