using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.RadiantorMurkmaw.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class RadiantorMurkmaw
{
    // Rows that always agree, and rows that never do.
    private static bool Card98558751eff() => true;
    private static bool Card48424886eff() => true;
    private static bool Card80666118sp() => false;
    private static bool Card76547525sp() => false;
    private static bool Card74997493eff() => false;

    /// <summary>Negates any effect except the bot's own.</summary>
    private bool Card50954680eff() => Duel.LastChainPlayer != 0;

    /// <summary>Activates if the opponent has a monster.</summary>
    private bool Card80666118eff() => Choose(Util.GetBestEnemyMonster());

    /// <summary>Activates if the opponent has a monster to return.</summary>
    private bool Card33698022eff() => Choose(Util.GetBestEnemyMonster());

    /// <summary>Activates if the opponent has a monster with 2400 or more attack.</summary>
    private bool Card76547525eff() => Choose(Enemy.GetMonsters().FindLast(card => card.Attack >= 2400));

    /// <summary>Summons the Marshal if a Radiantor monster can be his material.</summary>
    private bool Card4779823sp() => Bot.HasInMonstersZone([RadiantorTrailblazer, RadiantorKnockerUp]) && ChooseIds(RadiantorTrailblazer, RadiantorKnockerUp);

    /// <summary>Activates the Marshal. On the field he needs a target and the life points to pay.</summary>
    private bool Card4779823eff() => Card.Location == CardLocation.Grave || (Bot.LifePoints > 1000 && !IsNegated && Choose(Util.GetBestEnemyCard()));

    /// <summary>Always activates: sends the Straw Beast to the graveyard, and after that the Paper Hawk.</summary>
    private bool Card20366274eff() => ChooseIds(Card3717252_used ? GloamrigPaperHawk : GloamrigStrawBeast);

    /// <summary>Activates the Hay Wain. On the field it needs a monster that is worth negating.</summary>
    private bool Card74822425eff() =>
        !IsInMonsterZone
            || (DefaultCard78474168() && ChooseIds(GloamrigStrawBeast, GloamrigTinLizard, GloamrigBesomHedgehog, GloamrigWickerDragon, GloamrigPaperHawk));

    /// <summary>Activates the Weir Dragon. On the field only if it is in danger and the opponent has no spells or traps.</summary>
    private bool Card42566602eff()
    {
        if (!IsInMonsterZone) return true;
        if (Util.GetBestEnemySpell() != null) return false;
        if (!Util.IsChainTarget(Card) && !(IsEnemyBattleStart && Util.IsOneEnemyBetterThanValue(2400, true))) return false;
        AI.SelectCard(Util.GetBestEnemyMonster());
        return true;
    }

    /// <summary>Activates the Owl. On the field it needs more than ten cards in the deck, and once destroyed, enemy cards to destroy.</summary>
    private bool Card30100551Effect()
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
    private bool Card50588353sp()
    {
        int[] materials = [OnionThatCameUpAgain, .. OnionPartners];
        if (Card50588353eff_used || Bot.HasInMonstersZone([.. Fusions, PianoTunersVan])) return false;
        if (Bot.GetCountCardInZone(FaceupMonsters, materials) < 2 || !Bot.HasInMonstersZone(OnionThatCameUpAgain, faceUp: true)) return false;
        AI.SelectCard(materials);
        AI.SelectNextCard(materials);
        return true;
    }

    /// <summary>Activates the Van. In the opponent's turn it waits for danger, or for a spell or trap to destroy.</summary>
    private bool Card50588353eff()
    {
        if (IsOwnTurn)
        {
            Card50588353eff_used = true;
            return ChooseIds(WillOTheDitch, OnionThatCameUpAgain, MushroomFromLastYear, GloamrigPaperHawk);
        }
        if (Enemy.HasInSpellZone(NightWithoutStars, faceUp: true) || Util.IsChainTarget(Card) || Util.GetProblematicEnemySpell() != null)
            return ChooseIds(ConjurorAtTheBackDoor);
        return IsEnemyBattleStart && Util.IsOneEnemyBetterThanValue(1500, true) && ChooseIds(ConjurorAtTheBackDoor)
            && SummonIn(Util.IsOneEnemyBetterThanValue(1900, true) ? CardPosition.FaceUpDefence : CardPosition.FaceUpAttack);
    }
}
