using ArcanSharp.KelWrapper.Enums;
using Corvane3;

namespace Auton.Game.AI.Decks;

// Questions that many conditions ask: what would be negated, what is worth negating, and what is allowed.
public sealed partial class XerunetExecutor
{
    private const int BadLightForReading = 82732705;
    private const int OwletCountingVisitors = 42141493;
    private const int CricketCountingCallers = 84192580;
    private const int ToadCountingRisers = 87126721;
    private const int AeonwardSet = 74;

    private static readonly int[] NeverNegated = [58699500, 20343502, 25451383, 19403423];

    /// <summary>Cards that let the opponent draw for each special summon from these places.</summary>
    private static readonly (int Id, CardLocation From)[] DrawsBySummonOrigin =
    [
        (CricketCountingCallers, CardLocation.Hand),
        (OwletCountingVisitors, CardLocation.Deck | CardLocation.Extra),
        (ToadCountingRisers, CardLocation.Grave | CardLocation.Removed),
    ];

    /// <summary>The hints shown for traps that were activated from the hand, and the attributes whose effects they forbid.</summary>
    private static readonly (int Hint, CardAttribute Attributes)[] AttributeLocks =
    [
        (AIUtil.GetStringId(CardId.VorraneEviction, 3), CardAttribute.Earth | CardAttribute.Water | CardAttribute.Fire | CardAttribute.Wind),
        (AIUtil.GetStringId(CardId.NotInThisParish, 2), CardAttribute.Earth | CardAttribute.Wind | CardAttribute.Light),
        (AIUtil.GetStringId(CardId.VorraneInjunction, 2), CardAttribute.Water | CardAttribute.Fire | CardAttribute.Dark),
    ];

    protected override bool IsNegated => WouldBeNegated();

    private bool CanSearch => DefaultCheckWhetherBotCanSearch();

    private bool IsBattleOver => Duel.Turn == 1 || Duel.Phase >= DuelPhase.Main2;

    /// <summary>True if the current card's effect would be negated. A <paramref name="type"/> stands in for the card's own.</summary>
    private bool WouldBeNegated(bool disablecheck = true, bool toFieldCheck = false, CardType type = 0, bool ignore41 = false)
    {
        var kind = type != 0 ? type : Card.Type;
        if (toFieldCheck && (kind & (CardType.Spell | CardType.Trap)) != 0
            && (WouldSpellBeNegated(type.HasFlag(CardType.Counter)) || DefaultCheckWhetherSpellActivateWillBeNegated(Card))) return true;
        if (DefaultCheckWhetherCardIsNegated(Card)) return true;
        if (kind.HasFlag(CardType.Monster) && (toFieldCheck || Card.Location == CardLocation.MonsterZone))
        {
            if ((Card.IsDefense() || (toFieldCheck && type.HasFlag(CardType.Link))) && IsBadgerAsleep(ignore41)) return true;
            if (Enemy.HasInSpellZone(BadLightForReading, notDisabled: true, faceUp: true)) return true;
        }
        return disablecheck && Card.Location is CardLocation.SpellZone or CardLocation.MonsterZone && Card.IsDisabled() && Card.IsFaceup();
    }

    private bool WouldSpellBeNegated(bool isCounter) => Negation.HitsSpellOrTrap(Duel, Card, card10045474NegatedColumns, isCounter);

    private static bool IsBadgerNegating(ClientCard card, bool ignoreSelf41) => Negation.IsSleepingBadger(card) && (!ignoreSelf41 || card.Controller == 0);

    private bool IsBadgerAsleep(bool ignore41 = false) => Duel.Fields.Any(side => side.GetMonsters().Exists(card => IsBadgerNegating(card, ignore41)));

    /// <summary>True if a monster of this attribute could use its effects once it is on the field.</summary>
    private bool IsMonsterUsable(CardAttribute attribute, bool ignore41 = false) =>
        !WouldBeNegated(true, true, CardType.Monster, ignore41) && CanActivateMonsterEffect(attribute);

    private bool CanActivateMonsterEffect(CardAttribute attribute) =>
        !AttributeLocks.Any(row => (row.Attributes & attribute) != 0 && Bot.HintDescriptions.Contains(row.Hint));

    private bool ShouldNegateLastLink() => Util.GetLastChainCard() is { Controller: 1 } card && CheckCardShouldNegate(card);

    private bool CheckCardShouldNegate(ClientCard card)
    {
        if (IsNeverNegated(card) || card.IsCode(_CardId.MothAtTheWindow) || DrawsForSummonOrigin(card)) return false;
        if (card.IsMonster() && card.Location == CardLocation.MonsterZone && card.IsDefense() && IsBadgerAsleep()) return false;
        var column = card.Controller == 1 ? SpellZones.Facing(card.Sequence) : card.Sequence;
        return !(card.Location == CardLocation.SpellZone && card10045474NegatedColumns.Contains(column));
    }

    /// <summary>True if a chain link is worth negating, judged by where its card was when it was activated.</summary>
    public bool CheckCardShouldNegate(ChainInfo? link)
    {
        if (link?.RelatedCard is not { } card || IsNeverNegated(card) || (IsEnemyTurn && DrawsForSummonOrigin(card))) return false;
        return !(card.IsMonster() && link.HasLocation(CardLocation.MonsterZone) && link.HasPosition(CardPosition.Defence) && IsBadgerAsleep());
    }

    private bool IsNeverNegated(ClientCard card) =>
        (card.IsMonster() && card.HasSetcode(AeonwardSet) && Duel.Phase == DuelPhase.Standby)
        || NeverNegated.Contains(card.Id)
        || (card.HasSetcode(_Setcode.Set286) && card.Location == CardLocation.Hand)
        || DefaultCheckWhetherCardIsNegated(card) || card.IsDisabled();

    private static bool DrawsForSummonOrigin(ClientCard card) => DrawsBySummonOrigin.Any(row => card.IsCode(row.Id));

    private bool IsAhead() => GetProblematicEnemyMonster(0, false, true, 0) == null && (IsOwnTurn || Bot.GetMonsterCount() > 0);

    private bool ShouldStopSummoning() =>
        IsAhead() && enemyResolvedEffectIdList.Contains(_CardId.MothAtTheWindow) && DefaultCheckWhetherEnemyCanDraw() && IsBattleOver;

    private bool ShouldStopSummoning(CardLocation loc) =>
        ShouldStopSummoning() || (DefaultCheckWhetherEnemyCanDraw() && IsBattleOver && CountDrawsByOrigin(loc) > 0);

    /// <summary>Returns how many cards the opponent draws for a special summon from this location.</summary>
    private int GetSpecialSummonDrawCount(CardLocation loc) =>
        DefaultCheckWhetherEnemyCanDraw() ? (enemyResolvedEffectIdList.Contains(_CardId.MothAtTheWindow) ? 1 : 0) + CountDrawsByOrigin(loc) : 0;

    private int CountDrawsByOrigin(CardLocation loc) =>
        DrawsBySummonOrigin.Where(row => (row.From & loc) != 0).Sum(row => enemyResolvedEffectIdList.Count(id => id == row.Id));

    [Contract] public bool CheckWhetherCanSummon() => IsOwnTurn && Duel.Phase < DuelPhase.End && summonCount > 0;

    private bool WouldBeBanished() => sextonOnStrikeCount > 0 || CardQueries.IsGraveyardLocked(Duel);

    private int CompareUsableAttack(ClientCard a, ClientCard b)
    {
        var order = UsableAttack(a).CompareTo(UsableAttack(b));
        return order != 0 ? order : CardContainer.CompareCardLevel(a, b);

        int UsableAttack(ClientCard card) => card.IsDefense() && summonThisTurn.Contains(card) ? 0 : card.Attack;
    }

    /// <summary>
    /// Returns the best power among the bot's monsters, -1 without any. <paramref name="onlyATK"/> ignores defenders that cannot turn this turn.
    /// </summary>
    private int GetBotBestPower(bool onlyATK) => Bot.GetMonsters()
        .Where(card => !onlyATK || card.IsAttack() || (IsOwnTurn && !summonThisTurn.Contains(card)))
        .Select(card => card.GetDefensePower()).DefaultIfEmpty(-1).Max();

    private bool HasFaceup(params int[] ids) => FaceupMonsters.Any(card => card.IsCode(ids));

    private bool HasSet(int id) => Bot.GetSpells().Exists(card => card.IsFacedown() && card.IsCode(id));

    private bool HasOwnLink(params int[] ids) => Duel.CurrentChain.Exists(card => card.Controller == 0 && card.IsCode(ids));

    private static bool IsContinuousTrap(ClientCard card) => card.HasType(CardType.Continuous) && card.IsTrap();

    private bool HasOtherContinuousTrap(ClientCard card) =>
        Bot.Hand.Concat(Bot.GetSpells()).Concat(Bot.GetMonsters()).Any(other => other != card && IsContinuousTrap(other));

    /// <summary>True if the Cave-In has, or will soon have, a card to reveal or a normal monster.</summary>
    private bool CanPayForCaveIn(ClientCard? except = null) =>
        Bot.HasInHand([CardId.DeepseamWhelp, CardId.DeepseamShaft, CardId.DeepseamSleeper])
        || HasFaceup([.. TrapMonsters, CardId.DeepseamSleeper])
        || Bot.GetSpells().Exists(card => card != except && card.IsCode(TrapMonsters) && (card.IsFacedown() || Duel.CurrentChain.Contains(card)));
}
