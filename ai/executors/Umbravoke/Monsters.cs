using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.UmbravokeExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Responses, the combination of the Chimes, and the other special summons.
public sealed partial class UmbravokeExecutor
{
    private static readonly int[] PrompterDiscards = [UmbravokeUnderstudy, UmbravokePrompter, UmbravokeFairCopy, UmbravokeMarginalia, PointerOfRowanWood];

    private bool HasTwoChimes => OnField(GalewispIcicleChime) && OnField(GalewispWindowChime);

    private bool HasSummoningTrap => Bot.HasInSpellZone([UmbravokeLectern, UmbravokeRollCall]);

    /// <summary>Negates an effect of the opponent if the bot has the life points to pay.</summary>
    private bool TheQuietBellEffect() => Bot.LifePoints > 1500 && Duel.LastChainPlayer == 1;

    /// <summary>Negates an effect of the opponent, except one that only draws a card.</summary>
    private bool WrenBehindTheChimneyEffect() => !IsNegated && Util.GetLastChainCard()?.IsCode(BorrowedLantern) != true && Duel.LastChainPlayer == 1;

    /// <summary>Negates any effect of the opponent.</summary>
    private bool SlatewingEffect()
    {
        if (Duel.LastChainPlayer != 1) return false;
        usedSlatewing = true;
        return true;
    }

    /// <summary>Activates the Moth in the opponent's turn.</summary>
    private bool MothAtTheWindowEffect() => !IsNegated && IsEnemyTurn;

    /// <summary>Activates at once in the bot's own turn, and as a response in the opponent's.</summary>
    private bool GlasswingEffect() => Card.Location == CardLocation.MonsterZone && (IsOwnTurn || DefaultTrap());

    /// <summary>On the field it activates in the opponent's turn; in the graveyard it summons Emberjaw.</summary>
    private bool FrostjawEffect() => Card.Location == CardLocation.Grave ? ChooseIds(Emberjaw) : Card.Location == CardLocation.MonsterZone && IsEnemyTurn;

    /// <summary>Activates the Icicle Chime if nothing stops the combination of the three Chimes.</summary>
    private bool GalewispIcicleChimeEffect()
    {
        if (enemyUsedWasp || enemyUsedMoth || usedWindowChime || Enemy.HasInMonstersZone(GloamrigTurnstile)) return false;
        if (Bot.GetRemainingCount(GalewispWindowChime, 2) > 0) AI.SelectCard(GalewispWindowChime);
        else if (Bot.HasInHand(GalewispWindowChime)) AI.SelectCard(GalewispSleetChime);
        return SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Always searches: for the third Chime if the combination works, else for the first one for next time.</summary>
    private bool GalewispWindowChimeEffect()
    {
        usedWindowChime = true;
        return ChooseIds(OnField(GalewispIcicleChime) && InEnemyGrave(WillOTheDitch) == wispsSeen ? GalewispSleetChime : GalewispIcicleChime);
    }

    /// <summary>Summons the third Chime if the other two are on the field.</summary>
    private bool GalewispSleetChimeEffect() => !enemyUsedMoth && HasTwoChimes && SummonIn(CardPosition.FaceUpDefence);

    /// <summary>Summons the Winter Peal if all three Chimes are on the field. The smallest is kept for Slatewing.</summary>
    private bool GalewispWinterPealSpSummon() =>
        !enemyUsedMoth && HasTwoChimes && OnField(GalewispSleetChime)
        && ChooseIds(GalewispIcicleChime, GalewispWindowChime) && SummonIn(CardPosition.FaceUpAttack);

    /// <summary>Always activates, for the Chime of the highest level.</summary>
    private bool GalewispWinterPealEffect() => ChooseIds(GalewispWindowChime);

    /// <summary>Summons Glasswing if only two Chimes are on the field.</summary>
    private bool GlasswingSpSummon() => HasTwoChimes && SummonIn(CardPosition.FaceUpAttack);

    /// <summary>Summons Slatewing from the Winter Peal and the smallest Chime.</summary>
    private bool SlatewingSpSummon()
    {
        if (!OnField(GalewispSleetChime) || !OnField(GalewispWinterPeal)) return false;
        summonedSlatewing = true;
        return true;
    }

    /// <summary>Summons Frostjaw against a strong monster that cannot be targeted.</summary>
    private bool FrostjawSpSummon() => facesUntargetable;

    /// <summary>Summons the Window Chime if it is the only one that is missing.</summary>
    private bool GalewispWindowChimeSummonFirst() => OnField(GalewispIcicleChime) && OnField(GalewispSleetChime) && !OnField(GalewispWindowChime);

    /// <summary>Summons the Window Chime if it is the planned summon of this turn and still has a partner or its search.</summary>
    private bool GalewispWindowChimeSummon()
    {
        if (enemyUsedWasp || (!summonedSlatewing && Bot.HasInMonstersZoneOrInGraveyard(GalewispWindowChime))) return false;
        return plansWindowChime && (!usedWindowChime || (OnField(GalewispIcicleChime) && !OnField(GalewispWindowChime)));
    }

    /// <summary>Summons the Prompter if there is a card to discard and the summon helps to get Ildreth.</summary>
    private bool UmbravokePrompterSpSummon() => PrompterCost() is { } cost && ChooseIds(cost) && SummonIn(CardPosition.FaceUpAttack);

    private int[]? PrompterCost()
    {
        if (Bot.HasInHand(Ildreth) && !Bot.HasInSpellZone(UmbravokeRollCall)) return Bot.GetRemainingCount(Ildreth, 3) > 0 ? [Ildreth] : null;
        if (Bot.HasInHand([AlmanacIndex, UmbravokeRedInk])) return [AlmanacIndex, UmbravokeRedInk];
        if (OnField(UmbravokePrompter)) return null;
        if (Bot.Hand.GetCardCount(PointerOfRowanWood) >= 2) return [PointerOfRowanWood];
        if (RollCallLacksIldreth && Bot.Hand.Count >= 3 && Bot.GetMonsterCount() == 0) return PrompterDiscards;
        if (Bot.HasInHandOrInMonstersZoneOrInGraveyard(Ildreth) || (Holds(UmbravokeSecondEdition) && Bot.GetMonsterCount() > 0)) return null;
        return Bot.Hand.GetCardCount(UmbravokeRollCall) >= 2 ? [UmbravokeRollCall] : PrompterDiscards;
    }

    /// <summary>Always searches; gives its bonus only to a monster that would lose its battle.</summary>
    private bool UmbravokePrompterEffect()
    {
        if (Util.ChainContainsCard(UmbravokePrompter)) return false;
        if (Duel.Phase is < DuelPhase.BattleStart or > DuelPhase.Battle || ActivateDescription == -1) return true;
        return !Card.IsDisabled() && Bot.BattlingMonster?.Attack < Enemy.BattlingMonster?.Attack;
    }

    /// <summary>Summons the Proofreader against a monster that Ildreth cannot beat, even with help.</summary>
    private bool UmbravokeProofreaderSpSummon() =>
        !facesUntargetable && Util.IsOneEnemyBetterThanValue(2500) && !HasPrompter && SummonIn(CardPosition.FaceUpAttack);

    private bool PaperMillGoneAloftSpSummon() => UmbravokeProofreaderSpSummon();

    /// <summary>Activates if the opponent's best monster is at least as strong as Ildreth.</summary>
    private bool UmbravokeProofreaderEffect() => Util.GetBestEnemyMonster(false, true) is { Attack: >= 2500 } target && PayAndTarget(Ildreth, target);

    /// <summary>Always makes its tokens, and tributes one to destroy the opponent's best card.</summary>
    private bool PaperMillGoneAloftEffect()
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

    /// <summary>Links two Page-Turners; after the battle also one and a monster that a trap will replace.</summary>
    private bool UmbravokeLibrarianSpSummon()
    {
        if (Bot.MonsterZone.GetCardCount(UmbravokePageTurner) >= 2) return ChooseIds(UmbravokePageTurner, UmbravokePageTurner);
        var hasPartner = (OnField(Ildreth) && (Bot.HasInSpellZone(UmbravokeLectern) || Bot.GetMonsterCount() >= 4))
            || (OnField(UmbravokePrompter) && HasSummoningTrap);
        return Duel.Phase == DuelPhase.Main2 && OnField(UmbravokePageTurner) && hasPartner && ChooseIds(UmbravokePageTurner, Ildreth);
    }

    /// <summary>Always activates: returns a spellcaster to the hand.</summary>
    private bool UmbravokeLibrarianEffect() => ChooseIds(UmbravokePageTurner, Ildreth, UmbravokePrompter);

    /// <summary>Links the first Page-Turner into the Bookworm, so that a trap can return her from the graveyard.</summary>
    private bool UmbravokeBookwormSpSummon() =>
        !Bot.HasInSpellZone(UmbravokeSecondEdition) && OnField(UmbravokePageTurner) && !Bot.HasInGraveyard(UmbravokePageTurner) && HasSummoningTrap
        && ChooseIds(UmbravokePageTurner);
}
