using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.UmbravokeExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Responses, the line of the chimes, and the other special summons.
public sealed partial class UmbravokeExecutor
{
    private static readonly int[] PrompterCosts = [UmbravokeUnderstudy, UmbravokePrompter, UmbravokeFairCopy, UmbravokeMarginalia, PointerOfRowanWood];

    private bool HasTwoChimes => OnField(GalewispIcicleChime) && OnField(GalewispWindowChime);

    private bool HasSummoningTrap => Bot.HasInSpellZone([UmbravokeLectern, UmbravokeRollCall]);

    /// <summary>A link of the opponent, and life to pay with.</summary>
    private bool Card40605147eff() => Bot.LifePoints > 1500 && Duel.LastChainPlayer == 1;

    /// <summary>A link of the opponent that does more than draw one card.</summary>
    private bool ChainEnemy() => !IsNegated && Util.GetLastChainCard()?.IsCode(BorrowedLantern) != true && Duel.LastChainPlayer == 1;

    /// <summary>A link of the opponent.</summary>
    private bool Card50954680eff()
    {
        if (Duel.LastChainPlayer != 1) return false;
        Card50954680_used = true;
        return true;
    }

    /// <summary>The opponent's turn.</summary>
    private bool Card23434538eff() => !IsNegated && IsEnemyTurn;

    /// <summary>In the bot's turn at once, in the opponent's as a response.</summary>
    private bool Card90036274eff() => Card.Location == CardLocation.MonsterZone && (IsOwnTurn || DefaultTrap());

    /// <summary>On the field in the opponent's turn; from the graveyard for Emberjaw.</summary>
    private bool Card16691074eff() => Card.Location == CardLocation.Grave ? ChooseIds(Emberjaw) : Card.Location == CardLocation.MonsterZone && IsEnemyTurn;

    /// <summary>Nothing stands in the way of the whole line.</summary>
    private bool Card43722862eff()
    {
        if (card94145021_used || card23434538_used || Card71007216eff_used || Enemy.HasInMonstersZone(GloamrigTurnstile)) return false;
        if (Bot.GetRemainingCount(GalewispWindowChime, 2) > 0) AI.SelectCard(GalewispWindowChime);
        else if (Bot.HasInHand(GalewispWindowChime)) AI.SelectCard(GalewispSleetChime);
        return SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Always: the third chime if the line is going well, else the first for next time.</summary>
    private bool Card71007216eff()
    {
        Card71007216eff_used = true;
        return ChooseIds(OnField(GalewispIcicleChime) && InEnemyGrave(WillOTheDitch) == card59438930_done ? GalewispSleetChime : GalewispIcicleChime);
    }

    /// <summary>The other two chimes are there.</summary>
    private bool Card70117860sp() => !card23434538_used && HasTwoChimes && SummonIn(CardPosition.FaceUpDefence);

    /// <summary>All three chimes are there; the smallest is kept for Slatewing.</summary>
    private bool Card14577226sp() =>
        !card23434538_used && HasTwoChimes && OnField(GalewispSleetChime)
        && ChooseIds(GalewispIcicleChime, GalewispWindowChime) && SummonIn(CardPosition.FaceUpAttack);

    /// <summary>Always, with the chime of the highest level.</summary>
    private bool Card14577226eff() => ChooseIds(GalewispWindowChime);

    /// <summary>The line ends at two chimes.</summary>
    private bool Card90036274sp() => HasTwoChimes && SummonIn(CardPosition.FaceUpAttack);

    /// <summary>The Winter Peal and the smallest chime are there.</summary>
    private bool Card50954680sp()
    {
        if (!OnField(GalewispSleetChime) || !OnField(GalewispWinterPeal)) return false;
        plan_A = true;
        return true;
    }

    /// <summary>Against a strong monster that cannot be targeted.</summary>
    private bool Card16691074sp() => plan_C;

    /// <summary>It is the one chime that is missing.</summary>
    private bool Card71007216summonfirst() => OnField(GalewispIcicleChime) && OnField(GalewispSleetChime) && !OnField(GalewispWindowChime);

    /// <summary>It is this turn's planned summon, and still has a partner or its search.</summary>
    private bool Card71007216summon()
    {
        if (card94145021_used || (!plan_A && Bot.HasInMonstersZoneOrInGraveyard(GalewispWindowChime))) return false;
        return Card71007216_summon && (!Card71007216eff_used || (OnField(GalewispIcicleChime) && !OnField(GalewispWindowChime)));
    }

    /// <summary>The hand has a card to discard, and the summon brings Ildreth nearer.</summary>
    private bool Card30603688sp() => PrompterCost() is { } cost && ChooseIds(cost) && SummonIn(CardPosition.FaceUpAttack);

    private int[]? PrompterCost()
    {
        if (Bot.HasInHand(Ildreth) && !Bot.HasInSpellZone(UmbravokeRollCall)) return Bot.GetRemainingCount(Ildreth, 3) > 0 ? [Ildreth] : null;
        if (Bot.HasInHand([AlmanacIndex, UmbravokeRedInk])) return [AlmanacIndex, UmbravokeRedInk];
        if (OnField(UmbravokePrompter)) return null;
        if (Bot.Hand.GetCardCount(PointerOfRowanWood) >= 2) return [PointerOfRowanWood];
        if (RollCallLacksIldreth && Bot.Hand.Count >= 3 && Bot.GetMonsterCount() == 0) return PrompterCosts;
        if (Bot.HasInHandOrInMonstersZoneOrInGraveyard(Ildreth) || (Holds(UmbravokeSecondEdition) && Bot.GetMonsterCount() > 0)) return null;
        return Bot.Hand.GetCardCount(UmbravokeRollCall) >= 2 ? [UmbravokeRollCall] : PrompterCosts;
    }

    /// <summary>Always searches; gives its bonus only to a monster that is losing its battle.</summary>
    private bool Card30603688eff()
    {
        if (Util.ChainContainsCard(UmbravokePrompter)) return false;
        if (Duel.Phase is < DuelPhase.BattleStart or > DuelPhase.Battle || ActivateDescription == -1) return true;
        return !Card.IsDisabled() && Bot.BattlingMonster?.Attack < Enemy.BattlingMonster?.Attack;
    }

    /// <summary>The opponent has a monster that Ildreth cannot beat, even with help.</summary>
    private bool Card80117527sp() => !plan_C && Util.IsOneEnemyBetterThanValue(2500) && !HasPrompter && SummonIn(CardPosition.FaceUpAttack);

    private bool Card22110647sp() => Card80117527sp();

    /// <summary>The opponent's best monster is at least as strong as Ildreth.</summary>
    private bool Card80117527eff() => Util.GetBestEnemyMonster(false, true) is { Attack: >= 2500 } target && PayAndTarget(Ildreth, target);

    /// <summary>Always makes its tokens, and throws one at the opponent's best card.</summary>
    private bool Card22110647eff()
    {
        if (ActivateDescription == AIUtil.GetStringId(PaperMillGoneAloft, 0)) return ChooseIds(Ildreth);
        return Util.GetBestEnemyCard(false, true) is { } target && PayAndTarget(LooseLeafToken, target);
    }

    private bool PayAndTarget(int cost, ClientCard target)
    {
        AI.SelectCard(cost);
        AI.SelectNextCard(target);
        return true;
    }

    /// <summary>Of two Page-Turners; after the battle also of one and a monster that a trap will replace.</summary>
    private bool Card71384012sp()
    {
        if (Bot.MonsterZone.GetCardCount(UmbravokePageTurner) >= 2) return ChooseIds(UmbravokePageTurner, UmbravokePageTurner);
        var hasPartner = (OnField(Ildreth) && (Bot.HasInSpellZone(UmbravokeLectern) || Bot.GetMonsterCount() >= 4))
            || (OnField(UmbravokePrompter) && HasSummoningTrap);
        return Duel.Phase == DuelPhase.Main2 && OnField(UmbravokePageTurner) && hasPartner && ChooseIds(UmbravokePageTurner, Ildreth);
    }

    /// <summary>Always.</summary>
    private bool Card71384012eff() => ChooseIds(UmbravokePageTurner, Ildreth, UmbravokePrompter);

    /// <summary>Puts the first Page-Turner into the graveyard, from where a trap lets her return.</summary>
    private bool Card1482001sp() =>
        !Bot.HasInSpellZone(UmbravokeSecondEdition) && OnField(UmbravokePageTurner) && !Bot.HasInGraveyard(UmbravokePageTurner) && HasSummoningTrap
        && ChooseIds(UmbravokePageTurner);
}
