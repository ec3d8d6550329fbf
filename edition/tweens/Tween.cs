using Corvane3.Engine.Events;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;

namespace LumoSystem.UI;

/// <summary>
/// Takes one property of its node from a start to an end, as the edition's assets describe it. Tweens with one label are
/// played together, which is how a view of the edition comes and goes.
/// </summary>
public abstract partial class Tween : Component
{
    /// <summary>The longest time that one frame may add, in seconds.</summary>
    public const float FRAMERATE_LIMIT = 0.05f;

    private float setupWaitCount;
    private float timeDelta;
    private float crntTime;
    private bool isCaptured;
    private bool isExecFinished;

    public enum Style { Once, Loop, PingPong, PingPongLoop, SyncLoop, SyncPingPongLoop }

    public string label { get; set; } = "";
    public Easing easing { get; set; }
    public Style style { get; set; }
    public float duration { get; set; }
    public float setupWait { get; set; }
    public float startDelay { get; set; }
    public bool ignoreTimeScale { get; set; }
    public Signal<Tween> onFinished { get; } = new();

    /// <summary>The whole node goes when the tween has finished.</summary>
    public bool callOnFinishedDestroy { get; set; }

    /// <summary>The course of a tween with an easing of its own.</summary>
    public Curve? curve { get; set; }

    public bool IsFinished => isExecFinished;

    /// <summary>Starts anew, after its waits.</summary>
    public void Play()
    {
        setupWaitCount = setupWait + startDelay;
        if (setupWaitCount <= 0) ExecSetup();
        ResetWithTimeDelta();
        isExecFinished = false;
        Enabled = true;
    }

    public void Pause() => Enabled = false;

    public void Stop()
    {
        Enabled = false;
        isExecFinished = true;
    }

    /// <summary>Jumps to the end value and finishes.</summary>
    public void End()
    {
        if (isExecFinished) return;
        ExecSetup();
        OnSetValue(GetEasing(1));
        Finish();
    }

    /// <summary>Goes back to the start value, which it reads anew, and rests there.</summary>
    public void Reset()
    {
        isExecFinished = false;
        ResetWithTimeDelta();
        Capture();
        OnSetValue(GetEasing(0));
        Enabled = false;
    }

    public void ResetWithTimeDelta() => timeDelta = crntTime = 0;

    public void GotoAndPlay(float time)
    {
        ExecSetup();
        timeDelta = time;
        isExecFinished = false;
        Enabled = true;
        ExecPlay(time);
    }

    public void GotoAndPause(float time)
    {
        ExecSetup();
        timeDelta = time;
        ExecPlay(time);
        Enabled = false;
    }

    /// <summary>Reads what it starts from, unless it has done so.</summary>
    public void ExecSetup()
    {
        if (!isCaptured) Capture();
    }

    /// <summary>Shows how things are at a time.</summary>
    public void ExecPlay(float time, bool force = false)
    {
        crntTime = time;
        if (style == Style.Loop && time >= duration) ResetWithTimeDelta(); // what it went too far is dropped
        OnSetValue(GetEasing(Shape(duration > 0 ? time / duration : 1)));
        if ((style == Style.Once && time >= duration) || (style == Style.PingPong && time >= 2 * duration)) Finish();
    }

    /// <summary>True while the tween plays. A label must be the tween's own; on request, the node must be active too.</summary>
    public bool IsPlaying(string label = "", bool onlyIfActive = false) =>
        (label.Length == 0 || label == this.label) && (!onlyIfActive || Node.ActiveInTree) && !isExecFinished && Enabled;

    public void PlayLabel(string label) => TargetPlayLabel(Node, label);

    public void DestroySelf() => Node.Destroy();

    public virtual void CaptureAwake()
    {
    }

    /// <summary>Reads what the tween starts from.</summary>
    public virtual void CaptureFrom()
    {
    }

    /// <summary>Shows a share of the way, which some easings lead beyond 0 and 1.</summary>
    public abstract void OnSetValue(float value);

    protected override void OnCreated() => CaptureAwake();

    protected override void OnFrame()
    {
        if (isExecFinished) return;
        var clock = Node.Tree!.Loop.Clock;
        var seconds = (float)(ignoreTimeScale ? clock.RealDelta : clock.Delta);
        if (setupWaitCount > 0)
        {
            setupWaitCount -= seconds;
            return;
        }
        ExecSetup();
        timeDelta += MathF.Min(seconds, FRAMERATE_LIMIT);
        ExecPlay(timeDelta);
    }

    protected override void OnDestroyed() => isExecFinished = true;

    private void Capture()
    {
        CaptureFrom();
        isCaptured = true;
    }

    private void Finish()
    {
        isExecFinished = true;
        Enabled = false;
        onFinished.Raise(this);
        if (callOnFinishedDestroy) Node.Destroy();
    }

    private float Shape(float progress) => style switch
    {
        Style.Once => Math.Clamp(progress, 0, 1),
        Style.Loop or Style.SyncLoop => progress % 1,
        Style.PingPong or Style.PingPongLoop or Style.SyncPingPongLoop => 1 - MathF.Abs(progress - 2 * MathF.Floor(progress / 2) - 1),
        _ => progress,
    };
}
