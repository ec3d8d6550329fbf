using Corvane3.Engine.Scene;
using LumoSystem.UI;

namespace LumoSystem.Utility;

/// <summary>The tweens of a subtree, gathered once and driven by label. Except in <see cref="Play"/>, an empty label means all of them.</summary>
public sealed class TweenContainer
{
    private List<Tween> tweens = [];
    private Action? onPlayFinished;
    private string playingLabel = "";
    private bool playing;

    public void Setup(Node? target) => tweens = Tween.GetTweenTarget(target, children: true);

    public void AddTweens(IEnumerable<Tween?> more) => tweens = [.. tweens.Union(more.OfType<Tween>())];

    /// <param name="onFinished">Called once by <see cref="Update"/>, unless the play is stopped.</param>
    public void Play(string label, Action? onFinished = null, bool stop = true, string stopLabel = "")
    {
        if (stop) Stop(stopLabel);
        (onPlayFinished, playingLabel, playing) = (onFinished, label, true);
        foreach (var tween in Labeled(label).Where(tween => tween.label == label)) tween.Play();
    }

    public void Stop(string label = "")
    {
        Labeled(label).ForEach(tween => tween.Stop());
        if (label.Length == 0 || label == playingLabel) playing = false;
    }

    public bool IsPlaying(string label = "") => Labeled(label).Exists(tween => tween.IsPlaying());

    /// <summary>Called by the owner in every frame. True once, in the frame in which the tweens have ended.</summary>
    public bool Update()
    {
        if (!playing || IsPlaying(playingLabel)) return false;
        playing = false;
        InvokeOnPlayFinished();
        return true;
    }

    public void Immediate(string label = "") => Labeled(label).ForEach(tween => tween.End());

    public void CaptureFrom(string label = "") => Labeled(label).ForEach(tween => tween.ExecSetup());

    public void InvokeOnPlayFinished()
    {
        var finished = onPlayFinished;
        onPlayFinished = null;
        finished?.Invoke();
    }

    private List<Tween> Labeled(string label) => tweens.FindAll(tween => tween.Alive() && (label.Length == 0 || tween.label == label));
}
