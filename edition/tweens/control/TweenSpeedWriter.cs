using Corvane3.Engine.Scene;

namespace LumoSystem.UI;

/// <summary>Scales the durations of its node's tweens to a speed, always from those that it first found.</summary>
public sealed class TweenSpeedWriter : Component
{
    private List<(Tween Tween, float Duration)>? originals;

    /// <summary>Empty for all tweens.</summary>
    public string m_Label { get; set; } = "";
    public float m_Speed { get; set; } = 1;

    public static void TargetWriteSpeed(Node? target, float speed = 1, string label = "", bool children = false)
    {
        if (!target.Alive()) return;
        if (children)
            foreach (var writer in target.GetInChildren<TweenSpeedWriter>(inactive: true)) writer.WriteSpeed(speed);
        InnerTargetWriteSpeed(target, speed, label);
    }

    /// <summary>Tweens that also belong to the node's own writer are scaled twice.</summary>
    public static void InnerTargetWriteSpeed(Node? target, float speed = 1, string label = "")
    {
        if (!target.Alive()) return;
        target.Get<TweenSpeedWriter>()?.WriteSpeed(speed);
        if (speed > 0) Tween.GetTweenTarget(target, label).ForEach(tween => tween.duration /= speed);
    }

    public void Initialize(string? label = null) => originals ??= Tween.GetTweenTarget(Node, label ?? m_Label).ConvertAll(tween => (tween, tween.duration));

    /// <summary>Sets the tweens' speed. A speed of 0 or below restores the durations.</summary>
    public void WriteSpeed(float speed = 1)
    {
        Initialize();
        m_Speed = speed;
        foreach (var (tween, duration) in originals!) tween.duration = speed > 0 ? duration / speed : duration;
    }
}
