namespace LumoGame.Bg;

public partial class BgEffectSettingInner
{
    /// <summary>What happens to a mat, grave or stand. The name is also the animator trigger.</summary>
    public enum TriggerLabelDefine
    {
        None, StartToPhase1,
        Phase1ToDamagePhase1, DamagePhase1ToPhase1, DamagePhase1ToPhase2,
        Phase2ToDamagePhase2, DamagePhase2ToPhase2, DamagePhase2ToPhase3,
        Phase3ToDamagePhase3, DamagePhase3ToPhase3, DamagePhase3ToPhase4,
        Phase4ToDamagePhase4, DamagePhase4ToPhase4, DamagePhase4ToEnd,
        PhaseToDamagePhaseAll, DamagePhaseToPhaseAll, DamagePhaseToNextPhaseAll,
        EndWin, EndLose,
        TapPhase1, TapPhase2, TapPhase3, TapPhase4, TapAll,
        OtherSidePhase1ToDamagePhase1, OtherSideDamagePhase1ToPhase1, OtherSideDamagePhase1ToPhase2,
        OtherSidePhase2ToDamagePhase2, OtherSideDamagePhase2ToPhase2, OtherSideDamagePhase2ToPhase3,
        OtherSidePhase3ToDamagePhase3, OtherSideDamagePhase3ToPhase3, OtherSideDamagePhase3ToPhase4,
        OtherSidePhase4ToDamagePhase4, OtherSideDamagePhase4ToPhase4, OtherSideDamagePhase4ToEnd,
        OtherSidePhaseToDamagePhaseAll, OtherSideDamagePhaseToPhaseAll, OtherSideDamagePhaseToNextPhaseAll,
        StartToPhase1Extra,
    }

    /// <summary>When an effect plays. <see cref="None"/> plays at every trigger.</summary>
    public enum AnimationLabelDefine
    {
        None, Start,
        LoopPhase1, LoopPhase2, LoopPhase3, LoopPhase4, LoopAll,
        DamagePhase1, DamagePhase2, DamagePhase3, DamagePhase4, DamagePhaseAll,
        ToPhase2, ToPhase3, ToPhase4, ToEnd, ToPhaseAll,
        End, EndWin, EndLose,
        TapPhase1, TapPhase2, TapPhase3, TapPhase4, TapAll,
        KeepPhaseAll, DefineMax,
    }
}
