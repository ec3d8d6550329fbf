using ArcanSharp.KelWrapper.Enums;
using Kestrel.Bot;

namespace Auton.Game.AI;

public abstract partial class DefaultExecutor
{
    private static readonly int[] ChainedRemoval = [_CardId.HollowVigilBailiff, 73580471, 57774843, 72529749, 15693423, 90448279];

    /// <summary>Forbids what no table does, such as a second answer to the same attack.</summary>
    public override bool OnPreActivate(ClientCard card) =>
        Outlook.ObjectionTo(new Move(MoveKind.Activate, card, ActivateDescription), Heed.UsualTables) == null;

    private protected override Outlook Look() => new(Duel, AI.Memory) { IsNegated = DefaultCheckWhetherCardIsNegated, IsKindNegated = WillBeNegated };

    private protected bool WillBeNegated(ClientCard card) =>
        (card.IsSpell() && DefaultSpellWillBeNegated()) || (card.IsTrap() && DefaultTrapWillBeNegated())
        || (card.HasType(CardType.Spell | CardType.Trap) && !card.HasType(CardType.Field) && DefaultCheckWhetherSpellActivateWillBeNegated(card));

    /// <summary>Answers with random cards to the opponent's effect that costs the AI half of its extra deck. Null for all other prompts.</summary>
    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        var half = Bot.ExtraDeck.Count / 2;
        if (min != half || max != half || cancelable) return null;
        if (Duel.Player != 1 || Duel.Phase is not (DuelPhase.Main1 or DuelPhase.Main2)) return null;
        if (Duel.GetCurrentSolvingChainInfo() is not { ActivatePlayer: 1 }) return null;
        if (!cards.All(card => card.Controller == 0 && card.Location is CardLocation.Hand or CardLocation.Extra)) return null;

        var offered = cards.Where(card => card.Location == CardLocation.Extra).ToArray();
        if (offered.Length < min) return null;
        Program.Rand.Shuffle(offered);
        return Util.CheckSelectCount(offered, cards, min, max);
    }

    /// <summary>True if the card is negated, or will be as soon as it is used.</summary>
    protected bool DefaultCheckWhetherCardIsNegated(ClientCard? card)
    {
        if (card == null) return true;
        if (card.Data == null) return card.IsDisabled();
        if (DefaultCheckWhetherCardIdIsNegated(card.Data.Alias != 0 ? card.Data.Alias : card.Data.Id)) return true;
        return card.IsDisabled() && card.Location is CardLocation.MonsterZone or CardLocation.SpellZone;
    }

    protected bool DefaultCheckWhetherCardIdIsNegated(int cardId) =>
        card65681983Ids.Contains(cardId) || GetCard24224830IdCount(cardId) > 0;

    protected int GetCard24224830IdCount(int cardId) => card24224830IdCountMap.GetValueOrDefault(cardId);

    protected bool DefaultCheckAllAvailableSpellColumnNegated()
    {
        for (var column = 0; column < 5; column++)
            if (Bot.SpellZone[column] == null && !card10045474NegatedColumns.Contains(column)) return false;
        return true;
    }

    protected bool DefaultCheckWhetherSpellActivateWillBeNegated(ClientCard? card)
    {
        if (card == null) return false;
        return card.Location == CardLocation.SpellZone
            ? card10045474NegatedColumns.Contains(card.Sequence)
            : DefaultCheckAllAvailableSpellColumnNegated();
    }

    protected bool DefaultCheckWhetherBotCanSearch()
    {
        if (resolvedEffectIdList.Contains(_CardId.WaspInTheJam) || card4227096AffectedCount > 0) return false;
        if (Bot.HasInMonstersZone(71564252, true, faceUp: true) || Enemy.HasInMonstersZone(71564252, true, faceUp: true)) return false;
        if (Enemy.HasInMonstersZone(15291624)) return false;
        if (Bot.HasInSpellZone([1149109, 59305593], true, true)) return false;
        return !Enemy.HasInSpellZone([1149109, 59305593, 80320877], true, true);
    }

    protected bool DefaultCheckWhetherEnemyCanDraw() => !resolvedEffectIdList.Contains(_CardId.WaspInTheJam);

    protected bool DefaultSpellWillBeNegated() => IsKindNegatedBy(_CardId.ByOrderNoSpelling) || DefaultCheckWhetherCardIsNegated(Card);

    protected bool DefaultTrapWillBeNegated() => IsKindNegatedBy(_CardId.ByOrderNoSnares) || DefaultCheckWhetherCardIsNegated(Card);

    /// <summary>True if an Aeonward leaves the field by itself in this standby phase. What it does there needs no answer.</summary>
    protected bool IsLeavingAeonward(ClientCard card) =>
        Duel.Phase == DuelPhase.Standby && card.IsMonster() && card.HasSetcode(_Setcode.Aeonward);

    /// <summary>True if the open chain is about to hit the current card.</summary>
    protected bool DefaultOnBecomeTarget()
    {
        if (Util.IsChainTarget(Card) || Util.ChainContainsCard(ChainedRemoval)) return true;
        if (Card.Location == CardLocation.SpellZone)
            return Enemy.HasInSpellZone([_CardId.HighWindOnWashingDay, 2314238], true) || card14532163Option == 1;
        if (Card.Location != CardLocation.MonsterZone) return false;
        return Util.ChainContainsCard([_CardId.NightWithoutStars, _CardId.TheHillsChangePlaces])
            || Duel.CurrentChain.Exists(card => card.Controller == 1 && card.IsCode(_CardId.TheSkySplits))
            || (card14532163Option == 0 && Card.IsAttack());
    }

    /// <summary>Condition for rows that take any card: false if the card has a row of its own, or if the last chain link is the bot's own.</summary>
    protected bool DefaultDontChainMyself() =>
        Type != ExecutorType.Activate || (!IsNamedFor(ExecutorType.Activate) && Duel.LastChainPlayer != 0);

    private bool IsKindNegatedBy(int code) =>
        (Bot.HasInSpellZone(code, true, true) || Enemy.HasInSpellZone(code, true)) && !Util.ChainContainsCard(code);
}
