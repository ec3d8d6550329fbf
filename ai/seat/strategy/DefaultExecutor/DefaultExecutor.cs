using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

/// <summary>
/// The standard behavior that every deck builds on: battles, positions, the memory of what is negated or locked, and ready conditions for common cards.
/// Its own five rows stand first in every table.
/// </summary>
public abstract partial class DefaultExecutor : Executor
{
    /// <summary>For each monster's code, a test of which other monsters it protects from attacks.</summary>
    protected readonly Dictionary<int, Func<ClientCard, bool>> DefenderProtectRule = new(DefenderRules.Protection);

    /// <summary>For each monster's code, a test of whether it cannot be attacked, given all monsters of its side.</summary>
    protected readonly Dictionary<int, Func<ClientCard, List<ClientCard>, bool>> DefenderInvisbleRule = new(DefenderRules.Invisibility);

    protected DefaultExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, _CardId.CrossroadsBonfire, DefaultCard67616300);
        AddExecutor(ExecutorType.Activate, _CardId.TheOldDroveRoad, DefaultCard49568943);
        AddExecutor(ExecutorType.Activate, _CardId.TheMoorAtMidnight, DefaultCard75952542);
        AddExecutor(ExecutorType.Activate, _CardId.HurdleAtTheLychGate);
        AddExecutor(ExecutorType.SpellSet, DefaultSetForCard53765052);
    }

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions) =>
        NamedCard.Get(cardId) is { Attack: 0 } ? CardPosition.FaceUpDefence : 0;

    /// <summary>Sets a small monster face-down if it would stand alone against stronger ones.</summary>
    public override bool OnSelectMonsterSummonOrSet(ClientCard card) =>
        card.Level <= 4 && !Bot.GetMonsters().Exists(monster => monster.IsFaceup())
        && Util.IsAllEnemyBetterThanValue(card.Attack, true);
}
