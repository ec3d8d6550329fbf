using Corvane3;

namespace Kestrel.Characters;

/// <summary>The numbers by which voice files name the events of a duel.</summary>
public static class VoiceController
{
    public enum Category
    {
        Null, BeforeDuel, DuelStart, TurnStart, Draw, DestinyDraw, BeforeCardEffect, CardEffect, MainMagicTrap, MainMonsterEffect,
        BeforeSummon, Summon, None, MainMonsterSummon, BattleStart, BeforeAttackNormal, BeforeAttackFinish, Attack, DirectAttack, MainMonsterAttack,
        CardSet, TurnEnd, Damage, FinishDamage, CostDamage, BigDamage, AfterDamage, AfterBigDamage, Win, Lose,
        Taunt, Surprise, Title, Skill, Chat, CharaChange, SwitchToPartner, BeforeMainSummon, RidingDuelStart, CoinTossOfMagicTrap,
        CoinTossOfMonster, BeforeDimensionDuel, DimensionDuelStart, Transformation, ActionDuelStart, ActionCard, BeforeMainReincarnationSummon,
        MainMonsterReincarnationSummon, BlitzformStart, RidingBlitzformStart,
    }

    public enum SummonSub { Normal, Guard, Special, Release, Advance, Fusion, Ritual, Sync, Xyz, Pendulum, Link, Maximum, HastelFusion }

    public enum CardSetSub { MagicTrap, Monster }

    public enum CardEffectSub
    {
        FromHand, Magic, QuickPlayMagic, PermanentMagic, EquipMagic, RitualMagic, Trap, PermanentTrap, CounterTrap, Reverse,
        MonsterEffect, FieldMagic, General, PendulumScale, PendulumEffect,
    }

    [Contract]
    public enum MainMonsterSub { Default, Maximum }

    [Contract]
    public enum BlitzformStartSub { Beginning, Main, Max }

    [Contract]
    public enum NormalEffectState { Default, FromHand, Reverse, PendulumScale }
}
