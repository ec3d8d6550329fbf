using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using LumoSystem.UI;

namespace LumoSystem.Utility;

/// <summary>Plays the tweens of a subtree label after label.</summary>
public sealed class TweenConductor : Component
{
    private List<Tween>? tweens;
    private int currentLabelIndex;
    private string currentLabel = "";
    private bool hasStarted;

    public bool playOnStart { get; set; }
    public bool destroyOnFinished { get; set; }
    public Node? target { get; set; }
    public List<string> labelList { get; set; } = [];
    public Signal<string> onStarted { get; } = new();
    public Signal<string> onFinished { get; } = new();
    public Signal<TweenConductor> onCompleted { get; } = new();
    public bool playing { get; private set; }

    public static TweenConductor Create(Node owner, Node? target, IEnumerable<string>? labels,
        Action<string>? started = null, Action<string>? finished = null, Action? completed = null)
    {
        var conductor = new TweenConductor { target = target, labelList = [.. labels ?? []] };
        if (started is not null) conductor.onStarted.Add(started);
        if (finished is not null) conductor.onFinished.Add(finished);
        if (completed is not null) conductor.onCompleted.Add(_ => completed());
        owner.Add(conductor);
        return conductor;
    }

    /// <summary>Plays the labels in order. An empty list never completes.</summary>
    public void PlayStart()
    {
        (currentLabelIndex, playing) = (0, labelList.Count > 0);
        if (playing) Play(labelList[0]);
    }

    public void Play(string label)
    {
        currentLabel = label;
        Tween.TargetPlayLabel(target, label, children: true, wakeUp: true);
        onStarted.Raise(label);
    }

    /// <summary>Tweens that are added after the first call are not seen.</summary>
    public bool IsPlaying(string label) =>
        target.Alive() && (tweens ??= Tween.GetTweenTarget(target, children: true)).Exists(tween => tween.label == label && tween.IsPlaying());

    protected override void OnFrame()
    {
        if (!hasStarted && playOnStart) PlayStart();
        hasStarted = true;
        if (!playing || currentLabel.Length == 0 || IsPlaying(currentLabel)) return;
        onFinished.Raise(currentLabel);
        if (++currentLabelIndex < labelList.Count)
        {
            Play(labelList[currentLabelIndex]);
            return;
        }
        playing = false;
        onCompleted.Raise(this);
        if (destroyOnFinished) Node.Destroy();
    }

    protected override void OnDestroyed()
    {
        foreach (var tween in tweens ?? [])
            if (tween.Alive()) tween.Stop();
    }
}
