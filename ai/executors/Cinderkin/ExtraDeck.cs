using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CinderkinExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Summons and effects of the extra deck.
public sealed partial class CinderkinExecutor
{
    private bool IsBeforeBattle => Duel.Phase == DuelPhase.Main1 && Duel.Turn > 1;

    /// <summary>The bot's face-up monsters up to this link rating, the weakest first.</summary>
    private List<ClientCard> Materials(int maxRating) => [.. FaceupMonsters.Where(card => card.LinkCount <= maxRating).OrderBy(card => card.Attack)];

    /// <summary>Always uses the attack trigger. In battle or when targeted, turns the enemy's strongest or the bot's weakest monster to defense.</summary>
    private bool ScytheTailOfTheLongMeadowEffect()
    {
        if (ActivateDescription == -1) return true;
        if (Duel.Phase is not (> DuelPhase.Main1 and < DuelPhase.Main2) && !Util.IsChainTarget(Card)) return false;
        return Choose(Enemy.GetMonsters().Where(CardQueries.CanBeTurned).MaxBy(card => card.Attack)
            ?? Bot.GetMonsters().Where(CardQueries.CanBeTurned).MinBy(card => card.Attack));
    }

    /// <summary>Activates the Hearthdog; recovers cards in a fixed order.</summary>
    private bool CinderkinHearthdogEffect()
    {
        usedHearthdog = true;
        return ChooseIds(CinderkinDoe, CinderkinHiss, CinderkinTantrum, CinderkinVixen, WrenBehindTheChimney, CinderkinHen,
            CinderkinHearthdog, CinderkinKitten, CinderkinChimneyLion, CinderkinHedgehog);
    }

    /// <summary>As link material, the Colt returns the best enemy monster. On the field it summons the Doe, and later the Lurcher or the Swift.</summary>
    private bool CinderkinColtEffect()
    {
        if (Card.Location != CardLocation.MonsterZone) return Choose(Util.GetBestEnemyMonster(false, true));
        usedColt = true;
        if (!summonedDoe)
        {
            AI.SelectCard(CinderkinDoe, CinderkinHedgehog);
            AI.SelectNextCard(CinderkinDoe);
            return true;
        }
        AI.SelectCard(CinderkinDoe);
        if (!IsInPlay(CinderkinLurcher)) AI.SelectNextCard(CinderkinLurcher);
        else if (!IsInPlay(CinderkinSwift) && CanBurySwift(true)) AI.SelectNextCard(CinderkinSwift);
        return true;
    }

    /// <summary>Link summons Scythe-Tail before the battle if there is enough material.</summary>
    private bool ScytheTailOfTheLongMeadowSpSummon()
    {
        var materials = Materials(2);
        var total = materials.Sum(LinkPlans.RatingOf);
        if (!IsBeforeBattle || usedColt || total < 4) return false;
        if (total > 4 && materials.Find(card => card.IsCode(CinderkinColt)) is { } colt) materials.Remove(colt);
        AI.SelectMaterials(materials);
        return true;
    }

    /// <summary>Link summons the Kitten to bring out the Doe, find the Inglenook or free a zone, and once a duel to start with a poor hand.</summary>
    private bool CinderkinKittenSpSummon()
    {
        if (usedHearthdog || usedColt) return false;
        var monsters = Bot.GetMonstersInMainZone().OrderByDescending(card => card.Level).ToList();
        var hasKitten = Bot.HasInMonstersZone(CinderkinKitten);
        var wakesDoe = Bot.HasInHand(CinderkinDoe) && !summonedDoe && !Bot.HasInGraveyard(CinderkinLurcher)
            && monsters.Count(card => card.Level == 3) < 2;
        var needsInglenook = Bot.HasInMonstersZone(CinderkinHearthdog) && !Bot.HasInSpellZoneOrInGraveyard(CinderkinInglenook)
            && !relinkedHearthdog;
        var opensZone = !hasKitten && monsters.Count > 2 && !Bot.GetMonstersInExtraZone().Exists(card => card.Owner == 0);
        if (!wakesDoe && !needsInglenook && !opensZone) return KittenStartsPoorHand();
        if (hasKitten && monsters.Count == 2) return false;
        AI.SelectMaterials(monsters);
        return true;
    }

    private bool KittenStartsPoorHand()
    {
        if (HasOtherComboCard || !Bot.HasInHand(CinderkinHedgehog)) return false;
        if (Bot.HasInMonstersZone(CinderkinDoe) && Bot.HasInMonstersZone(CinderkinHearthdog))
        {
            AI.SelectMaterials(CinderkinDoe);
            return true;
        }
        if (summonedKitten) return false;
        summonedKitten = true;
        return true;
    }

    /// <summary>Link summons the Colt if its effect has not been used this turn.</summary>
    private bool CinderkinColtSpSummon()
    {
        if (usedColt) return false;
        AI.SelectMaterials(CinderkinHedgehog);
        return true;
    }

    /// <summary>Link summons the girl before the battle if the opponent's graveyard has a FIRE monster and the bot has monsters to spare.</summary>
    private bool GirlWhoBlowsOnTheEmbersSpSummon()
    {
        if (!IsBeforeBattle || !Enemy.Graveyard.Exists(card => card.Attribute == CardAttribute.Fire)) return false;
        var above = Bot.GetMonstersInExtraZone();
        if (above.Count > 0 && above.Count(card => card.Owner == 0 && card.IsCode(CinderkinColt, CinderkinKitten)) != 1) return false;
        return Materials(1).Count >= 3 && ChooseIds(CinderkinKitten);
    }

    /// <summary>Link summons the first Hearthdog always. Replaces it by a second one if that recovers a card or enables the Tantrum.</summary>
    private bool CinderkinHearthdogSpSummon()
    {
        if (Bot.HasInMonstersZone(CinderkinHearthdog)) return RelinkHearthdog();
        relinkedHearthdog = false;
        if (!Bot.HasInMonstersZone(CinderkinKitten)) return true;
        var keepsDoe = Bot.HasInMonstersZone(CinderkinColt) && Bot.HasInMonstersZone(CinderkinDoe);
        AI.SelectCard(keepsDoe ? [CinderkinKitten] : CinderkinHearthdogMaterials);
        AI.SelectNextCard(keepsDoe ? [CinderkinColt] : CinderkinHearthdogMaterials);
        hearthdogZone = SelectSetPlace();
        AI.SelectPlace(hearthdogZone);
        return true;
    }

    private bool RelinkHearthdog()
    {
        var winsCardBack = !usedInglenook && Bot.HasInGraveyard(CinderkinSpellsAndTraps);
        if (relinkedHearthdog || !(winsCardBack || Bot.HasInHandOrInSpellZone(CinderkinTantrum))) return false;
        AI.SelectOption(1);
        AI.SelectMaterials([CinderkinHearthdog, CinderkinKitten, CinderkinLurcher, CinderkinDoe]);
        AI.SelectPlace(hearthdogZone);
        relinkedHearthdog = true;
        return true;
    }

    /// <summary>Link summons the Chimney Lion before the battle against a floodgate and a monster that the bot cannot beat.</summary>
    private bool CinderkinChimneyLionSpSummon()
    {
        if (!IsBeforeBattle || (relinkedHearthdog && Bot.GetMonsterCount() < 4)) return false;
        if ((Util.GetBestEnemyMonster(true)?.GetDefensePower() ?? 0) < (Util.GetBestBotMonster(true)?.Attack ?? 0)) return false;
        var materials = Materials(1);
        if (!Enemy.GetSpells().Exists(card => card.IsFloodgate()) || materials.Count < 3) return false;
        AI.SelectMaterials(materials[..3]);
        return true;
    }
}
