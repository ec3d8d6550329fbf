using Corvane3.UI;
using Trigger = LumoGame.Bg.BgEffectSettingInner.TriggerLabelDefine;

namespace Corvane3.Duel;

/// <summary>Takes each mat through four phases of wear as its player's life points fall, and to its end state. The companion reacts with it.</summary>
internal sealed class MatDamage(DuelStage stage)
{
    private const int LastPhase = 4;

    /// <summary>One row for each step from phase 1 to phase 4.</summary>
    private static readonly (float LifeShare, Trigger Own, Trigger Other)[] Steps =
    [
        (0.75f, Trigger.DamagePhase1ToPhase2, Trigger.OtherSideDamagePhase1ToPhase2),
        (0.5f, Trigger.DamagePhase2ToPhase3, Trigger.OtherSideDamagePhase2ToPhase3),
        (0.25f, Trigger.DamagePhase3ToPhase4, Trigger.OtherSideDamagePhase3ToPhase4),
    ];

    private readonly int[] phases = new int[2];

    /// <summary>0 before the duel, then 1 to 4.</summary>
    public int PhaseOf(int side) => phases[side];

    /// <summary>Puts both mats into phase 1, if they are not. A replay that goes back also needs the companions as they were.</summary>
    public void Start()
    {
        if ((phases is [1, 1] && !stage.Session.IsJumping) || stage.Sides.Count == 0) return;
        if (phases is not [0, 0]) Restart();
        Array.Fill(phases, 1);
        foreach (var side in stage.Sides)
        {
            Play(side, Trigger.StartToPhase1);
            side.Mate.Enter();
        }
    }

    /// <summary>Switches the mats off and on, which puts back all that their animations have changed.</summary>
    public void Restart()
    {
        Array.Fill(phases, 0);
        foreach (var side in stage.Sides)
        {
            side.Mat.Node.Active = false;
            side.Mat.Node.Active = true;
        }
    }

    /// <summary>
    /// Shows a side's damage by its life points. A large loss passes several phases at once, with the sound of the last; rising life points never go back.
    /// </summary>
    public void Update(int side, bool first)
    {
        if (stage.Sides.Count == 0) return;
        var own = stage.Sides[side];
        own.Mat.PlayAnimatorTrigger(Trigger.PhaseToDamagePhaseAll);
        if (!first) own.Mate.Play(Mate.MateAction.GetDamage);
        var state = stage.State.Sides[side];
        var worn = 1 + Steps.Count(step => state.FullLife * step.LifeShare > state.Life);
        while (phases[side] is > 0 and var phase && phase < worn)
        {
            phases[side]++;
            Play(own, Steps[phase - 1].Own, phases[side] == worn ? $"_PHASE{phase}_P" : null);
            stage.Sides[1 - side].Mat.PlayAnimatorTrigger(Steps[phase - 1].Other);
            if (phases[side] == LastPhase) AudioManager.PlayBgmClimax();
        }
    }

    public void ShowEnd(KelCore.DuelResult result)
    {
        if (result is not (KelCore.DuelResult.Win or KelCore.DuelResult.Lose or KelCore.DuelResult.Draw)) return;
        foreach (var (side, own) in stage.Sides.Index())
        {
            if (result == (side == 0 ? KelCore.DuelResult.Win : KelCore.DuelResult.Lose))
            {
                own.Mat.PlayAnimatorTrigger(Trigger.EndWin);
                own.Mate.Play(Mate.MateAction.Victory);
                continue;
            }
            foreach (var step in Steps.Skip(Math.Max(0, phases[side] - 1))) own.Mat.PlayAnimatorTrigger(step.Own);
            phases[side] = LastPhase;
            Play(own, Trigger.DamagePhase4ToEnd, side == 0 ? "_PHASE4_P" : "_PHASE4_R");
            own.Mat.PlayAnimatorTrigger(Trigger.EndLose);
            own.Mate.Play(Mate.MateAction.Defeat);
        }
    }

    private static void Play(StageSide side, Trigger trigger, string? sound = null)
    {
        side.Mat.PlayAnimatorTrigger(trigger, sound is not null && side.Mat.SoundPrefix is { } prefix ? prefix + sound : "");
        side.Grave.PlayAnimatorTrigger(trigger);
        side.Stand?.PlayAnimatorTrigger(trigger);
    }
}
