using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.UmbravokeExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The spells and traps that fetch and summon Ildreth.
public sealed partial class UmbravokeExecutor
{
    private static readonly int[] Readers = [Ildreth, UmbravokeReaderOnDragonback];

    /// <summary>True if the Reading Circle should banish an enemy monster at once, in the opponent's turn.</summary>
    private bool HasUrgentBanish =>
        IsEnemyTurn && Bot.HasInSpellZone(UmbravokeReadingCircle) && Enemy.HasInMonstersZone([WitchWhoTakesPartExchange, DoormanOfTheSnug]);

    /// <summary>Sets the first Lectern, or any from a full hand.</summary>
    private bool UmbravokeLecternSet() => Bot.Hand.Count > 6 || !Bot.HasInSpellZone(UmbravokeLectern);

    /// <summary>Sets the Roll Call if Ildreth is in the hand or will be soon, or if the hand is full.</summary>
    private bool UmbravokeRollCallSet() =>
        Bot.Hand.Count > 6 || Bot.HasInSpellZone(UmbravokeSecondEdition) || (Bot.HasInHand(Ildreth) && !Bot.HasInSpellZone(UmbravokeRollCall));

    /// <summary>Sets the Second Edition if there is a monster to tribute.</summary>
    private bool UmbravokeSecondEditionSet() => Bot.GetMonsterCount() > 1 || (Bot.GetMonsterCount() == 1 && !OnField(Slatewing, Glasswing, UmbravokeBookworm));

    /// <summary>Activates a second copy only with few life points. On the field it always banishes.</summary>
    private bool UmbravokeReadingCircleEffect()
    {
        if (Card.Location == CardLocation.Hand) return Bot.LifePoints <= 4000 || UniqueFaceupSpell();
        if (isSummoningIldreth) AI.SelectCard(Util.GetBestEnemyCard(false, true));
        isSummoningIldreth = false;
        return true;
    }

    /// <summary>Activates the Lectern to protect Ildreth, and summons her in the bot's main phase, before the opponent's battle and in the end phase.</summary>
    private bool UmbravokeLecternEffect()
    {
        if (Util.IsChainTarget(Card) && Bot.GetMonsterCount() == 0) return TurnUpOnly();
        var isSet = Card.IsFacedown();
        if (Util.ChainCountPlayer(0) > 0 || (isSet && Enemy.HasInSpellZone(HighWindOnWashingDay))) return false;
        if (isSet && (Duel.ChainTargets.Exists(card => card.IsCode(Readers)) || (Enemy.HasInSpellZone(NightWithoutStars) && OnField(Readers))))
            return TurnUpOnly();
        if (Bot.HasInGraveyard(UmbravokeReaderOnDragonback) && !OnField(UmbravokeReaderOnDragonback) && !facesUntargetable)
        {
            ChooseForLectern();
            return ChooseIds(UmbravokeReaderOnDragonback);
        }
        if (HasUrgentBanish) return ReviveIldreth();

        if (IsEnemyTurn && Duel.Phase == DuelPhase.BattleStart && Enemy.GetMonsterCount() > 0)
            return isSet && (OnField(UmbravokeBookworm) || OnField(Readers)) ? TurnUpOnly() : SummonIldreth();
        if (IsOwnTurn && Duel.Phase == DuelPhase.Main1)
            return (!Bot.HasInHand(UmbravokeReadingCircle) || Bot.HasInSpellZone(UmbravokeReadingCircle)) && SummonIldreth();
        if (Duel.Phase != DuelPhase.End) return false;
        if (isSet && OnField(UmbravokeBookworm)) return TurnUpOnly();
        SummonIldreth();
        return true;
    }

    private bool TurnUpOnly()
    {
        AI.SelectYesNo(false);
        return true;
    }

    /// <summary>Summons Ildreth from the graveyard, else from the hand. False if she is in neither.</summary>
    private bool SummonIldreth()
    {
        if (Bot.HasInGraveyard(Readers)) return ReviveIldreth();
        if (!Bot.HasInHand(Ildreth)) return false;
        PrepareLecternSummon();
        return ChooseIds(Ildreth);
    }

    private bool ReviveIldreth()
    {
        PrepareLecternSummon();
        AI.SelectCard(Bot.Graveyard.FindAll(card => card.IsCode(Ildreth)));
        return true;
    }

    private void PrepareLecternSummon()
    {
        isSummoningIldreth = usedLectern = true;
        ChooseForLectern();
    }

    private void ChooseForLectern() => AI.SelectPosition(CardPosition.FaceUpAttack);

    /// <summary>Negates from the graveyard. Summons before it is lost, in the bot's turn, or if the Reading Circle has a target.</summary>
    private bool UmbravokeRollCallEffect()
    {
        if (Card.Location == CardLocation.Grave && Duel.LastChainPlayer == 1 && Choose(Enemy.GetSpells().Find(card => card == Util.GetLastChainCard())))
            return true;
        if (Util.IsChainTarget(Card)) return CallTheRoll();
        if (DefaultOnBecomeTarget() && !Bot.HasInSpellZone(UmbravokeLectern, faceUp: true))
        {
            PrepareRollCall();
            return true;
        }
        if (Card.Location != CardLocation.SpellZone) return false;
        if ((IsOwnTurn && !enemyUsedMoth && Bot.HasInHand(Ildreth)) || HasUrgentBanish) return CallTheRoll();
        return Enemy.GetFieldCount() > 0 && Duel.Phase is DuelPhase.End or DuelPhase.BattleStart && !enemyUsedMoth && CallTheRoll();
    }

    private bool CallTheRoll()
    {
        PrepareRollCall();
        return UniqueFaceupSpell();
    }

    private void PrepareRollCall()
    {
        AI.SelectPlace(Zones.z0 | Zones.z4);
        AI.SelectCard(Ildreth);
        AI.SelectNextCard(UmbravokePrompter, Ildreth, UmbravokeUnderstudy);
        isSummoningIldreth = true;
    }

    /// <summary>Activates if a monster is used up or about to be lost.</summary>
    private bool UmbravokeSecondEditionEffect()
    {
        if (enemyUsedWasp || Duel.LastChainPlayer == 0 || !ChooseSecondEditionTribute()) return false;
        AI.SelectNextCard(Ildreth, Ildreth);
        return true;
    }

    private bool ChooseSecondEditionTribute()
    {
        if (!usedLectern && Bot.HasInSpellZone(UmbravokeLectern, faceUp: true) && OnField(UmbravokePageTurner)) return ChooseIds(UmbravokePageTurner);
        if (IsEnemyTurn) return ChooseSpareSpellcaster();
        if (InEnemyGrave(WillOTheDitch) != wispsSeen && Duel.CurrentChain is [_, .., { Id: 0 }]) return ChooseIds(UmbravokePageTurner);
        var target = Bot.GetMonsters().Find(Util.IsChainTarget);
        return !(target?.IsCode(GalewispWindowChime, GalewispIcicleChime) == true && HasTwoChimes) && Choose(target);
    }

    private bool ChooseSpareSpellcaster()
    {
        if (OnField(UmbravokePageTurner, AlmanacBoy)) return ChooseIds(UmbravokePageTurner, AlmanacBoy);
        if (OnField(GalewispWindowChime)) return ChooseIds(GalewispWindowChime);
        if (OnField(GalewispIcicleChime)) return ChooseIds(GalewispIcicleChime);
        if (OnField(GalewispSleetChime)) return ChooseIds(GalewispSleetChime);
        if (OnField(UmbravokePrompter) && Bot.HasInSpellZone([UmbravokeLectern, UmbravokeRollCall])) return ChooseIds(UmbravokePrompter);
        var hasCopies = Bot.GetRemainingCount(Ildreth, 3) > 1 || Bot.HasInGraveyard(Ildreth);
        return hasCopies && Bot.HasInSpellZone(UmbravokeRollCall) && OnField(Ildreth, UmbravokePrompter) && !Bot.HasInHand(Ildreth)
            && ChooseIds(Ildreth, UmbravokePrompter);
    }

    /// <summary>Always activates the Fair Copy.</summary>
    private bool UmbravokeFairCopyEffect() => true;

    /// <summary>Activates if the opponent has at least two spells and traps.</summary>
    private bool UmbravokeRedInkEffect() => DefaultCard18144506First();
}
