using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.DirgewrightExecutor.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class DirgewrightExecutor
{
    private static readonly int[] FirstLinks = [PianoTunersVan, BadDreamOfThatch];

    /// <summary>The Hare needs one more body for the Bad Dream.</summary>
    private bool HareWaits => Bot.HasInMonstersZone(HareInTheHearth) && Bot.HasInExtra(BadDreamOfThatch);

    private bool HasSmallCardInHand => Bot.Hand.Exists(card => card.Level < 5);

    /// <summary>Always; it only notes that the normal summon is spent.</summary>
    private bool OtherSummon()
    {
        NormalSummoned = true;
        return true;
    }

    private bool Card61283655Summon() => OtherSummon();

    private bool Card28985331Summon() => OtherSummon();

    private bool Card4334811Summon() => OtherSummon();

    /// <summary>It has a partner for a link.</summary>
    private bool Card9742784Summon() => Bot.GetMonsterCount() > 0 && OtherSummon();

    /// <summary>The links that follow from one card are still in the extra deck.</summary>
    private bool OneCardComboSummon() => Bot.HasInExtra(HareInTheHearth) && Bot.HasInExtra(FirstLinks) && Bot.GetMonsterCount() < 3 && OtherSummon();

    /// <summary>It has a partner for the Bad Dream.</summary>
    private bool LinkMaterialSummon() => Bot.HasInExtra(BadDreamOfThatch) && Bot.GetMonsterCount() is 1 or 2 && OtherSummon();

    /// <summary>It has a partner for either of the first links.</summary>
    private bool TunerSummon() => Bot.HasInExtra(FirstLinks) && Bot.GetMonsterCount() is 1 or 2 && OtherSummon();

    /// <summary>The Barker, or a normal summon still to come, would be its partner.</summary>
    private bool Card98169343Summon() => Bot.HasInMonstersZone(JapelingBarker) ? Bot.HasInExtra(BadDreamOfThatch) : !NormalSummoned && HasSmallCardInHand;

    /// <summary>Always.</summary>
    private static bool Card36426778Summon() => true;

    /// <summary>One of the first links can still be made of it.</summary>
    private bool Card5560911Summon() => !IsNegated && Bot.GetMonsterCount() <= 2 && Bot.HasInExtra(FirstLinks);

    /// <summary>Always: for the field spell.</summary>
    private bool Card61283655Effect() => ChooseIds(JapelingFootlights);

    /// <summary>Always: for a monster that works from the graveyard.</summary>
    private bool Card28985331Effect() => ChooseIds(BogDragonThatTakesHalf, DirgewrightHarper);

    /// <summary>Always: for a monster that works from the graveyard.</summary>
    private bool Card4334811Effect() => ChooseIds(RocketInAMilkChurn, DirgewrightHarper);

    /// <summary>Unless negated.</summary>
    private bool Card9742784Effect() => !IsNegated && ChooseIds(HandCosts);

    /// <summary>Unless negated: for the Drummer Boy.</summary>
    private bool Card57835716Effect() => !IsNegated && ChooseIds(DirgewrightDrummerBoy);

    /// <summary>Unless negated: for the Drummer Boy.</summary>
    private bool Card93920420Effect() => !IsNegated && ChooseIds(DirgewrightDrummerBoy);

    /// <summary>Unless negated: for the Coat if the Hare waits, else for the next bearer.</summary>
    private bool Card90432163Effect() => !IsNegated && ChooseIds(HareWaits ? CoatThatStoodUp : PallbearerInShoes);

    /// <summary>Unless negated: for the Coat if the Hare waits, else for the Hush.</summary>
    private bool Card36426778Effect() => !IsNegated && ChooseIds(HareWaits ? CoatThatStoodUp : PallbearersHush);

    /// <summary>The graveyard lacks a Dirgewright that would be of use.</summary>
    private bool Card4055337Effect()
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

    /// <summary>The Organ lies in the graveyard and has not sounded this turn.</summary>
    private bool OrganWaits => Bot.HasInGraveyard(DirgewrightGreatOrgan) && !Card93854893Summoned;

    /// <summary>It leads to the Organ: in the enemy's turn only against a threat, or at the very end.</summary>
    private bool Card21441617Effect()
    {
        if (IsNegated) return false;
        if (IsOwnTurn && Bot.HasInGraveyard(DirgewrightChiefMourner) && !Bot.HasInMonstersZone(DirgewrightChiefMourner)
            && Bot.HasInExtra(DirgewrightGreatOrgan) && !Card93854893Summoned)
            return ChooseIds(DirgewrightChiefMourner, DirgewrightGreatOrgan);
        if (!OrganWaits || (IsEnemyTurn && Util.GetProblematicEnemyCard() == null && Duel.Phase != DuelPhase.End)) return false;
        Card93854893Summoned = true;
        return ChooseIds(DirgewrightGreatOrgan, DirgewrightChiefMourner);
    }
}
