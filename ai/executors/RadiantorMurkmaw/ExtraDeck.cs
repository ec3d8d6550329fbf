using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.RadiantorMurkmaw.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class RadiantorMurkmaw
{
    // Rows that always agree, and rows that never do.
    private static bool ConjurorAtTheBackDoorEffect() => true;
    private static bool GloamrigGuyOnTheBonfireEffect() => true;
    private static bool FalcryneForgewingSpSummon() => false;
    private static bool WyvernWhoCantAbideShowOffsSpSummon() => false;
    private static bool FourRoadsWyvernEffect() => false;

    /// <summary>Negates any effect except the bot's own.</summary>
    private bool SlatewingEffect() => Duel.LastChainPlayer != 0;

    /// <summary>Activates if the opponent has a monster.</summary>
    private bool FalcryneForgewingEffect() => Choose(Util.GetBestEnemyMonster());

    /// <summary>Activates if the opponent has a monster to return.</summary>
    private bool BriarDragonByMoonlightEffect() => Choose(Util.GetBestEnemyMonster());

    /// <summary>Activates if the opponent has a monster with 2400 or more attack.</summary>
    private bool WyvernWhoCantAbideShowOffsEffect() => Choose(Enemy.GetMonsters().FindLast(card => card.Attack >= 2400));

    /// <summary>Summons the Marshal if a Radiantor monster can be his material.</summary>
    private bool RadiantorMarshalSpSummon() =>
        Bot.HasInMonstersZone([RadiantorTrailblazer, RadiantorKnockerUp]) && ChooseIds(RadiantorTrailblazer, RadiantorKnockerUp);

    /// <summary>Activates the Marshal. On the field he needs a target and the life points to pay.</summary>
    private bool RadiantorMarshalEffect() => Card.Location == CardLocation.Grave || (Bot.LifePoints > 1000 && !IsNegated && Choose(Util.GetBestEnemyCard()));

    /// <summary>Always activates: sends the Straw Beast to the graveyard, and after that the Paper Hawk.</summary>
    private bool OldFriendsWhoDoNotSpeakEffect() => ChooseIds(usedStrawBeast ? GloamrigPaperHawk : GloamrigStrawBeast);

    /// <summary>Activates the Hay Wain. On the field it needs a monster that is worth negating.</summary>
    private bool GloamrigHayWainEffect() =>
        !IsInMonsterZone
            || (DefaultCard78474168() && ChooseIds(GloamrigStrawBeast, GloamrigTinLizard, GloamrigBesomHedgehog, GloamrigWickerDragon, GloamrigPaperHawk));

    /// <summary>Activates the Weir Dragon. On the field only if it is in danger and the opponent has no spells or traps.</summary>
    private bool WeirDragonEffect()
    {
        if (!IsInMonsterZone) return true;
        if (Util.GetBestEnemySpell() != null) return false;
        if (!Util.IsChainTarget(Card) && !(IsEnemyBattleStart && Util.IsOneEnemyBetterThanValue(2400, true))) return false;
        AI.SelectCard(Util.GetBestEnemyMonster());
        return true;
    }

    /// <summary>Activates the Owl. On the field it needs more than ten cards in the deck, and once destroyed, enemy cards to destroy.</summary>
    private bool RadiantorOwlEffect()
    {
        if (IsInMonsterZone) return Bot.Deck.Count > 10;
        ClientCard?[] ranked = [Util.GetBestEnemyMonster(), Util.GetBestEnemySpell(), .. Enemy.GetMonsters(), .. Enemy.GetSpells()];
        var targets = ranked.OfType<ClientCard>().Distinct().Take(3).ToList();
        if (targets.Count == 0) return false;
        AI.SelectCard(0);
        AI.SelectNextCard(targets);
        return true;
    }

    /// <summary>Summons the Van if the Onion has a partner and no fusion monster is on the field.</summary>
    private bool PianoTunersVanSpSummon()
    {
        int[] materials = [OnionThatCameUpAgain, .. OnionPartners];
        if (usedVan || Bot.HasInMonstersZone([.. Fusions, PianoTunersVan])) return false;
        if (Bot.GetCountCardInZone(FaceupMonsters, materials) < 2 || !Bot.HasInMonstersZone(OnionThatCameUpAgain, faceUp: true)) return false;
        AI.SelectCard(materials);
        AI.SelectNextCard(materials);
        return true;
    }

    /// <summary>Activates the Van. In the opponent's turn it waits for danger, or for a spell or trap to destroy.</summary>
    private bool PianoTunersVanEffect()
    {
        if (IsOwnTurn)
        {
            usedVan = true;
            return ChooseIds(WillOTheDitch, OnionThatCameUpAgain, MushroomFromLastYear, GloamrigPaperHawk);
        }
        if (Enemy.HasInSpellZone(NightWithoutStars, faceUp: true) || Util.IsChainTarget(Card) || Util.GetProblematicEnemySpell() != null)
            return ChooseIds(ConjurorAtTheBackDoor);
        return IsEnemyBattleStart && Util.IsOneEnemyBetterThanValue(1500, true) && ChooseIds(ConjurorAtTheBackDoor)
            && SummonIn(Util.IsOneEnemyBetterThanValue(1900, true) ? CardPosition.FaceUpDefence : CardPosition.FaceUpAttack);
    }
}
