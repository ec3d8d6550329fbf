namespace Corvane3;

/// <summary>When a companion with several forms changes between them.</summary>
public enum PremiumMateBehavior
{
    BattlePhaseRoundTrip, ExtraDeckPermanent, LpThresholdPermanent, BattlePhaseAndDirectAttack, ExtraDeckOrEquipPermanent, TurnParity,
}
