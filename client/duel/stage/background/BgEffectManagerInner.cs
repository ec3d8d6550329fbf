using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;
using Corvane3;
using LumoSystem.ElementSystem;
using Label = LumoGame.Bg.BgEffectSettingInner.AnimationLabelDefine;
using Trigger = LumoGame.Bg.BgEffectSettingInner.TriggerLabelDefine;

namespace LumoGame.Bg;

/// <summary>Turns a trigger into sounds, an animator trigger and the effects below it. Belongs on the root of a mat, grave or stand.</summary>
public class BgEffectManagerInner : ElementObjectManager
{
    private const float AdditionalVolume = 0.6f;

    private static readonly Dictionary<Trigger, Label> animationEventParams = new()
    {
        [Trigger.StartToPhase1] = Label.Start,
        [Trigger.Phase1ToDamagePhase1] = Label.DamagePhase1,
        [Trigger.DamagePhase1ToPhase1] = Label.LoopPhase1,
        [Trigger.DamagePhase1ToPhase2] = Label.ToPhase2,
        [Trigger.Phase2ToDamagePhase2] = Label.DamagePhase2,
        [Trigger.DamagePhase2ToPhase2] = Label.LoopPhase2,
        [Trigger.DamagePhase2ToPhase3] = Label.ToPhase3,
        [Trigger.Phase3ToDamagePhase3] = Label.DamagePhase3,
        [Trigger.DamagePhase3ToPhase3] = Label.LoopPhase3,
        [Trigger.DamagePhase3ToPhase4] = Label.ToPhase4,
        [Trigger.Phase4ToDamagePhase4] = Label.DamagePhase4,
        [Trigger.DamagePhase4ToPhase4] = Label.LoopPhase4,
        [Trigger.DamagePhase4ToEnd] = Label.ToEnd,
        [Trigger.PhaseToDamagePhaseAll] = Label.DamagePhaseAll,
        [Trigger.DamagePhaseToPhaseAll] = Label.ToPhaseAll,
        [Trigger.DamagePhaseToNextPhaseAll] = Label.KeepPhaseAll,
        [Trigger.EndWin] = Label.EndWin,
        [Trigger.EndLose] = Label.EndLose,
        [Trigger.TapPhase1] = Label.TapPhase1,
        [Trigger.TapPhase2] = Label.TapPhase2,
        [Trigger.TapPhase3] = Label.TapPhase3,
        [Trigger.TapPhase4] = Label.TapPhase4,
        [Trigger.TapAll] = Label.TapAll,
    };

    private List<BgEffectSettingInner> triggerSettings = [];

    public List<BgEffectAdditionalSe> additionalSeList { get; set; } = [];

    /// <summary>The tap effect with this node name stays active after its tap.</summary>
    public string lastingTapName { get; set; } = "";

    /// <summary>How the labels of this mat's sounds begin, by the number in a name such as "Mat_012_near". Null for a shorter name.</summary>
    public string? SoundPrefix => Node.Name.Length < 7 ? null : $"SE_FIELD_MAT{Node.Name[4..7]}";

    public void PlayAnimatorTrigger(Trigger trigger, string seLabel = "")
    {
        if (seLabel.Length > 0) Sounds.PlaySE(seLabel);
        foreach (var sound in additionalSeList.Where(sound => sound.animationName == $"{trigger}"))
            Tween.Wait(sound.time).For(this).OnComplete(() => Sounds.PlaySE(sound.seLabel, AdditionalVolume));
        Node.Get<Animator>()?.SetTrigger($"{trigger}");
        foreach (var setting in SettingsOf(Label.None)) setting.Play(trigger);
        if (!animationEventParams.TryGetValue(trigger, out var label)) return;
        foreach (var setting in SettingsOf(label)) setting.Play(trigger);
    }

    [Contract] public void PlayAnimatorTriggerDelay(Trigger trigger, float delay, string seLabel = "") =>
        Tween.Wait(delay).For(this).OnComplete(() => PlayAnimatorTrigger(trigger, seLabel));

    public bool IsTapPlaying() => SettingsOf(Label.TapAll).Any(setting => setting.tapPlaying);

    public void PlayTapAnimation()
    {
        if (IsTapPlaying()) return;
        foreach (var setting in SettingsOf(Label.TapAll)) setting.Play(Trigger.TapAll, staysActive: setting.Node.Name == lastingTapName);
        if (SoundPrefix is not { } prefix) return;
        var ofBothSides = $"{prefix}_TAP";
        Sounds.PlaySE(Sounds.Has(ofBothSides) ? ofBothSides
            : $"{ofBothSides}_{(Node.Name.Contains("near", StringComparison.OrdinalIgnoreCase) ? "P" : "R")}");
    }

    protected override void OnCreated()
    {
        triggerSettings = [.. Node.GetInChildren<BgEffectSettingInner>(inactive: true)];
        foreach (var setting in triggerSettings) setting.Initialize();
    }

    private IEnumerable<BgEffectSettingInner> SettingsOf(Label label) => triggerSettings.Where(setting => setting.Alive() && setting.animationLabel == label);
}
