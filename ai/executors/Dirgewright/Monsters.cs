using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.DirgewrightExecutor.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class DirgewrightExecutor
{
    private static readonly int[] FirstLinks = [PianoTunersVan, BadDreamOfThatch];

    /// <summary>True if the Hare needs one more monster for Bad Dream of Thatch.</summary>
    private bool HareWaits => Bot.HasInMonstersZone(HareInTheHearth) && Bot.HasInExtra(BadDreamOfThatch);

    private bool HasSmallCardInHand => Bot.Hand.Exists(card => card.Level < 5);

    /// <summary>Always summons the monster, and records that the normal summon is used.</summary>
    private bool RecordedSummon()
    {
        summoned = true;
        return true;
    }

    private bool JapelingBarkerSummon() => RecordedSummon();

    private bool KnightWhoDigsAheadSummon() => RecordedSummon();

    private bool RagAndBoltManSummon() => RecordedSummon();

    /// <summary>Summons Rocket in a Milk Churn if there is another monster for a link summon.</summary>
    private bool RocketInAMilkChurnSummon() => Bot.GetMonsterCount() > 0 && RecordedSummon();

    /// <summary>Summons the monster if the extra deck still has the link monsters for the combo that starts with one card.</summary>
    private bool OneCardComboSummon() => Bot.HasInExtra(HareInTheHearth) && Bot.HasInExtra(FirstLinks) && Bot.GetMonsterCount() < 3 && RecordedSummon();

    /// <summary>Summons the monster if there is another one for Bad Dream of Thatch.</summary>
    private bool LinkMaterialSummon() => Bot.HasInExtra(BadDreamOfThatch) && Bot.GetMonsterCount() is 1 or 2 && RecordedSummon();

    /// <summary>Summons the tuner if there is another monster for one of the first link monsters.</summary>
    private bool TunerSummon() => Bot.HasInExtra(FirstLinks) && Bot.GetMonsterCount() is 1 or 2 && RecordedSummon();

    /// <summary>Summons the Understudy if the Barker is on the field as a partner, or if a normal summon can still bring one.</summary>
    private bool JapelingUnderstudySpSummon() => Bot.HasInMonstersZone(JapelingBarker) ? Bot.HasInExtra(BadDreamOfThatch) : !summoned && HasSmallCardInHand;

    /// <summary>Always summons the monster.</summary>
    private static bool PallbearerInShoesSpSummon() => true;

    /// <summary>Summons the Bog Dragon if one of the first link monsters can still be made with it.</summary>
    private bool BogDragonThatTakesHalfEffect() => !IsNegated && Bot.GetMonsterCount() <= 2 && Bot.HasInExtra(FirstLinks);

    /// <summary>Activates the Barker; searches for the field spell.</summary>
    private bool JapelingBarkerEffect() => ChooseIds(JapelingFootlights);

    /// <summary>Activates the Knight; sends a monster with a graveyard effect.</summary>
    private bool KnightWhoDigsAheadEffect() => ChooseIds(BogDragonThatTakesHalf, DirgewrightHarper);

    /// <summary>Activates the Rag-and-Bolt Man; sends a monster with a graveyard effect.</summary>
    private bool RagAndBoltManEffect() => ChooseIds(RocketInAMilkChurn, DirgewrightHarper);

    /// <summary>Summons Rocket in a Milk Churn from the graveyard, unless it is negated.</summary>
    private bool RocketInAMilkChurnEffect() => !IsNegated && ChooseIds(HandCosts);

    /// <summary>Activates the Harper to summon the Drummer Boy, unless it is negated.</summary>
    private bool DirgewrightHarperEffect() => !IsNegated && ChooseIds(DirgewrightDrummerBoy);

    /// <summary>Activates the Long Horn to summon the Drummer Boy, unless it is negated.</summary>
    private bool DirgewrightLongHornEffect() => !IsNegated && ChooseIds(DirgewrightDrummerBoy);

    /// <summary>Activates the Pallbearer, unless he is negated; searches for the Coat if the Hare needs a partner, else for the next Pallbearer.</summary>
    private bool PallbearerInACloakEffect() => !IsNegated && ChooseIds(HareWaits ? CoatThatStoodUp : PallbearerInShoes);

    /// <summary>Activates the Pallbearer, unless he is negated; searches for the Coat if the Hare needs a partner, else for the Hush.</summary>
    private bool PallbearerInShoesEffect() => !IsNegated && ChooseIds(HareWaits ? CoatThatStoodUp : PallbearersHush);

    /// <summary>Activates the Sleepwalker if the graveyard lacks a useful Dirgewright monster.</summary>
    private bool DirgewrightSleepwalkerEffect()
    {
        if (IsNegated) return false;
        if (!Bot.HasInGraveyard(DirgewrightHarper))
        {
            AI.SelectCard(Util.GetBestBotMonster());
            AI.SelectNextCard(DirgewrightHarper);
            return true;
        }
        var sendsHorn = CanBury(DirgewrightLongHorn);
        if (!sendsHorn && !(CanBury(DirgewrightDrummerBoy) && OrganWaits)) return false;
        AI.SelectCard(DirgewrightChiefMourner);
        AI.SelectNextCard(sendsHorn ? DirgewrightLongHorn : DirgewrightDrummerBoy);
        return true;

        bool CanBury(int single) => !Bot.HasInGraveyard(single) && Bot.GetRemainingCount(single, 1) > 0;
    }

    /// <summary>True if the Organ is in the graveyard and has not been summoned this turn.</summary>
    private bool OrganWaits => Bot.HasInGraveyard(DirgewrightGreatOrgan) && !summonedOrgan;

    /// <summary>Activates the Drummer Boy if he leads to the Organ. On the opponent's turn, only against a threat or in the end phase.</summary>
    private bool DirgewrightDrummerBoyEffect()
    {
        if (IsNegated) return false;
        if (IsOwnTurn && Bot.HasInGraveyard(DirgewrightChiefMourner) && !Bot.HasInMonstersZone(DirgewrightChiefMourner)
            && Bot.HasInExtra(DirgewrightGreatOrgan) && !summonedOrgan)
            return ChooseIds(DirgewrightChiefMourner, DirgewrightGreatOrgan);
        if (!OrganWaits || (IsEnemyTurn && Util.GetProblematicEnemyCard() == null && Duel.Phase != DuelPhase.End)) return false;
        summonedOrgan = true;
        return ChooseIds(DirgewrightGreatOrgan, DirgewrightChiefMourner);
    }
}
