using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.IronroninExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The effects of the extra deck's monsters.
public sealed partial class IronroninExecutor
{
    private bool LodgerEffect()
    {
        usedLodger = true;
        return true;
    }

    /// <summary>Link summons Bad Dream of Hooves with the Courier if there is a card to discard and one to remove.</summary>
    private bool CourierEffect()
    {
        if (Duel.LastChainPlayer == 0 || !Bot.HasInExtra(BadDream)) return false;
        var candidates = FaceupMonsters.FindAll(card => IsSpare(card) && !card.IsCode(Tinker));
        var targets = usedNightRange ? EnemyField : Enemy.GetMonsters();
        if (Bot.Hand.Count == 0 || !targets.Any(CanTarget) || candidates.Count == 0) return false;
        var partner = candidates.Find(IsLeftover);
        AI.SelectCard(BadDream);
        AI.SelectMaterials(partner == null ? [Card] : [Card, partner]);
        badDreamIsRemoving = true;
        return partner != null;
    }

    private bool NightRangeEffect()
    {
        if (badDreamIsRemoving || !Enemy.GetSpells().Any(CanTarget)) return false;
        AI.SelectCard(Enemy.GetSpells());
        usedNightRange = true;
        return true;
    }

    private bool BadDreamEffect()
    {
        badDreamIsRemoving = false;
        return Bot.Hand.Count > 0 && EnemyField.Any(CanTarget) && Pick(CheapestHandCard);
    }

    /// <summary>Always activates the Great Range. To survive, it gives up a card in the spell zones before a monster.</summary>
    private bool GreatRangeEffect()
    {
        if (ActivateDescription != SystemText.ReplaceDestruction) return true;
        var price = Bot.GetSpells().FindAll(IsIronronin);
        if (price.Count == 0) price = Bot.GetMonsters().FindAll(card => IsIronronin(card) && IsSpare(card));
        if (price.Count > 0) AI.SelectCard(price);
        return true;
    }

    private bool RummagerEffect()
    {
        if (ActivateDescription != AIUtil.GetStringId(Rummager, 1)) return false;
        usedRummager = true;
        return Pick(ScrapDray);
    }

    /// <summary>Activates the Mangle; searches for the first starter that has not been used.</summary>
    private bool MangleEffect()
    {
        if (Card.Location != CardLocation.MonsterZone) return false;
        if (NeedsEggTimer) return Pick(EggTimer);
        if (!Bot.HasInHandOrInSpellZone(Kettle) && !usedKettle) return Pick(Kettle);
        return Pick(Bot.HasInHand(Stovepipe) || (summoned && !FaceupMonsters.Any(IsIronronin)) ? NoCard : Stovepipe);
    }

    /// <summary>Discards a cheap card with the Tinker for a monster from the graveyard, and records whether a second Tinker should follow.</summary>
    private bool TinkerEffect()
    {
        var scuttles = Bot.Hand.Concat(Bot.Graveyard).Concat(Bot.GetMonsters()).Concat(Bot.GetSpells()).GetCardCount(CoalScuttle);
        var (cost, target) = scuttles == 2 && Bot.HasInHand(CoalScuttle) && !usedCoalScuttle
            ? (CoalScuttle, CoalScuttle)
            : (CheapestHandCard, TinkerTarget());
        AI.SelectCard(cost);
        AI.SelectNextCard(target);
        if (target == Stovepipe && LacksOnlyASearch()) hasEnoughTinkers = false;
        usedTinker = true;
        return true;
    }

    private int TinkerTarget()
    {
        if (Bot.HasInGraveyard(Stovepipe)) return Bot.HasInGraveyard(CoalScuttle) && !usedCoalScuttle ? CoalScuttle : Stovepipe;
        return FirstOf(Bot.HasInGraveyard, Controls(Stovepipe) ? [GreatRange, NightRange, EggTimer, Kettle] : [GreatRange, NightRange]);
    }

    /// <summary>True if a starter is still unused this turn, but none of those is available.</summary>
    private bool LacksOnlyASearch()
    {
        (bool IsUsed, bool IsAtHand)[] starters =
        [
            (usedKettle, Bot.HasInHandOrInSpellZone(Kettle)),
            (usedEggTimer, Bot.HasInHand(EggTimer)),
            (usedBellows, Bot.HasInHandOrInSpellZone(Bellows)),
            (usedOldBoiler, Bot.HasInSpellZone(OldBoiler)),
        ];
        return starters.Any(starter => !starter.IsUsed) && starters.All(starter => starter.IsUsed || !starter.IsAtHand);
    }

    /// <summary>Negates the opponent with the Traction Engine, or summons a tuner: for a level 10 monster while the Dame is left, then for level 12.</summary>
    private bool TractionEngineEffect()
    {
        if (Duel.LastChainPlayer == 1 && ActivateDescription == AIUtil.GetStringId(TractionEngine, 1)) return true;
        if (ActivateDescription != AIUtil.GetStringId(TractionEngine, 0)) return false;
        var tuner = FirstOf(Bot.HasInGraveyard, EggTimer, LampBoy);
        if (tuner == EggTimer && !Bot.HasInExtra(DameOfTheGorseHunt) && Bot.HasInExtra(GreatRange)) timerRaisesLevel = true;
        return Pick(tuner);
    }

    private bool TackleDragonEffect()
    {
        if (Duel.LastChainPlayer != 1) AI.SelectCard(LinkMonsters);
        return true;
    }

    /// <summary>Destroys the worst threat with the Dame and negates the opponent's effects. Never uses her last effect, which replaces her.</summary>
    private bool DameOfTheGorseHuntEffect()
    {
        if (ActivateDescription != AIUtil.GetStringId(DameOfTheGorseHunt, 0))
            return ActivateDescription == AIUtil.GetStringId(DameOfTheGorseHunt, 1) && Duel.LastChainPlayer == 1;
        var targets = (Util.GetProblematicEnemyMonster(0, true) ?? Util.GetBestEnemySpell(true)) is { } threat ? [threat] : EnemyField.FindAll(CanTarget);
        if (targets.Count > 0) AI.SelectCard(targets);
        return targets.Count > 0;
    }

    /// <summary>Summons the Egg Timer with the Spark. On the opponent's turn it prefers the Courier, and needs enough enemy cards.</summary>
    private bool SparkEffect()
    {
        if (IsEnemyTurn && Enemy.GetMonsterCount() == 0 && Enemy.GetSpellCount() < 3) return false;
        timerRaisesLevel = true;
        var hasCourier = IsEnemyTurn && Bot.HasInGraveyard(Courier);
        if (hasCourier && Bot.HasInExtra(BadDream)) return Pick(Courier);
        AI.SelectCard(EggTimer);
        if (IsEnemyTurn) AI.SelectPosition(CardPosition.FaceUpDefence);
        return hasCourier || Bot.HasInGraveyard(EggTimer);
    }
}
