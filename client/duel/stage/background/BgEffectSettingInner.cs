using Corvane3.Engine.Motion;
using Corvane3.Engine.Particles;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Utility;
using LumoSystem.ElementSystem;

namespace LumoGame.Bg;

/// <summary>One effect of a mat, grave or stand: when it plays, and for how long its node is active.</summary>
public partial class BgEffectSettingInner : ElementObject
{
    private const float DefaultActiveTime = 4;

    private Tween? countdown;

    public AnimationLabelDefine animationLabel { get; set; }

    /// <summary>Seconds; 0 means 4.</summary>
    public float activeTime { get; set; }

    /// <summary>Seconds between a card entering or leaving a pile and this effect.</summary>
    public float delay { get; set; }

    public bool playingOnlyActive { get; set; }

    public bool disableLowEndPlatform { get; set; }

    public bool enableLowEndPlatformOnly { get; set; }

    /// <summary>Defaults to the one on the same node, like <see cref="animator"/>.</summary>
    public ParticleSystem? particle { get => field ?? Node?.Get<ParticleSystem>(); set; }

    public Animator? animator { get => field ?? Node?.Get<Animator>(); set; }

    [NotCopied]
    public bool tapPlaying { get; private set; }

    private bool IsExcluded => DeviceInfo.OnMobile ? disableLowEndPlatform : enableLowEndPlatformOnly;

    internal void Play(TriggerLabelDefine trigger, bool staysActive = false)
    {
        if (IsExcluded) return;
        if (!animator.Alive()) Node.Active = false; // so that its components start over
        Node.Active = true;
        if (particle.Alive()) particle.Play();
        if (animator.Alive()) animator.SetTrigger($"{trigger}");
        tapPlaying |= trigger == TriggerLabelDefine.TapAll;
        countdown?.Kill();
        countdown = Tween.Wait(activeTime > 0 ? activeTime : DefaultActiveTime).For(this).OnComplete(() =>
        {
            tapPlaying = false;
            if (playingOnlyActive && !staysActive) Node.Active = false;
        });
    }

    /// <summary>Prepares the effect. Called by the manager, because a node that starts inactive is not initialized by itself.</summary>
    internal void Initialize()
    {
        if (IsExcluded) Node.Destroy();
        if (IsExcluded || playingOnlyActive) Node.Active = false;
    }
}
