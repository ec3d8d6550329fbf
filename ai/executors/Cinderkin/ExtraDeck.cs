using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CinderkinExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Summons and effects of the extra deck.
public sealed partial class CinderkinExecutor
{
    private bool IsBeforeBattle => Duel.Phase == DuelPhase.Main1 && Duel.Turn > 1;

    /// <summary>The bot's face-up monsters up to this link rating, the weakest first.</summary>
    private List<ClientCard> Materials(int maxRating) =>
        [.. FaceupMonsters.Where(card => card.LinkCount <= maxRating).OrderBy(card => card.Attack)];

    /// <summary>Always uses the attack trigger. In battle or when targeted, turns the enemy's strongest or the bot's weakest monster to defense.</summary>
    private bool Card85289965_eff()
    {
        if (ActivateDescription == -1) return true;
        if (Duel.Phase is not (> DuelPhase.Main1 and < DuelPhase.Main2) && !Util.IsChainTarget(Card)) return false;
        return Choose(Enemy.GetMonsters().Where(CanTurn).MaxBy(card => card.Attack) ?? Bot.GetMonsters().Where(CanTurn).MinBy(card => card.Attack));

        static bool CanTurn(ClientCard card) => card.IsAttack() && !card.HasType(CardType.Link);
    }

    /// <summary>Activates the Hearthdog; recovers cards in a fixed order.</summary>
    private bool Card87871125_activate()
    {
        wasCard87871125ActivatedThisTurn = true;
        return ChooseIds(CinderkinDoe, CinderkinHiss, CinderkinTantrum, CinderkinVixen, WrenBehindTheChimney, CinderkinHen,
            CinderkinHearthdog, CinderkinKitten, CinderkinChimneyLion, CinderkinHedgehog);
    }

    /// <summary>As link material, the Colt returns the best enemy monster. On the field it summons the Doe, and later the Lurcher or the Swift.</summary>
    private bool Card87327776_activate()
    {
        if (Card.Location != CardLocation.MonsterZone) return Choose(Util.GetBestEnemyMonster(false, true));
        wasCard87327776Activated = true;
        if (!wasCard26889158SummonedThisTurn)
        {
            AI.SelectCard(CinderkinDoe, CinderkinHedgehog);
            AI.SelectNextCard(CinderkinDoe);
            return true;
        }
        AI.SelectCard(CinderkinDoe);
        if (!IsInPlay(CinderkinLurcher)) AI.SelectNextCard(CinderkinLurcher);
        else if (!IsInPlay(CinderkinSwift) && Card20618081ToGY(true)) AI.SelectNextCard(CinderkinSwift);
        return true;
    }

    /// <summary>Link summons Scythe-Tail before the battle if there is enough material.</summary>
    private bool Card85289965_ss()
    {
        var materials = Materials(2);
        var total = materials.Sum(LinkPlans.RatingOf);
        if (!IsBeforeBattle || wasCard87327776Activated || total < 4) return false;
        if (total > 4 && materials.Find(card => card.IsCode(CinderkinColt)) is { } colt) materials.Remove(colt);
        AI.SelectMaterials(materials);
        return true;
    }

    /// <summary>Link summons the Kitten to bring out the Doe, find the Inglenook or free a zone, and once a duel to start with a poor hand.</summary>
    private bool Card14812471_summon()
    {
        if (wasCard87871125ActivatedThisTurn || wasCard87327776Activated) return false;
        var monsters = Bot.GetMonstersInMainZone().OrderByDescending(card => card.Level).ToList();
        var hasKitten = Bot.HasInMonstersZone(CinderkinKitten);
        var wakesDoe = Bot.HasInHand(CinderkinDoe) && !wasCard26889158SummonedThisTurn && !Bot.HasInGraveyard(CinderkinLurcher)
            && monsters.Count(card => card.Level == 3) < 2;
        var needsInglenook = Bot.HasInMonstersZone(CinderkinHearthdog) && !Bot.HasInSpellZoneOrInGraveyard(CinderkinInglenook)
            && !wasCard87871125SummonedUsingItself;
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
        if (wasCard14812471SummonedThisTurn) return false;
        wasCard14812471SummonedThisTurn = true;
        return true;
    }

    /// <summary>Link summons the Colt if its effect has not been used this turn.</summary>
    private bool Card87327776_summon()
    {
        if (wasCard87327776Activated) return false;
        AI.SelectMaterials(CinderkinHedgehog);
        return true;
    }

    /// <summary>Link summons the girl before the battle if the opponent's graveyard has a FIRE monster and the bot has monsters to spare.</summary>
    private bool Card48815792_summon()
    {
        if (!IsBeforeBattle || !Enemy.Graveyard.Exists(card => card.Attribute == CardAttribute.Fire)) return false;
        var above = Bot.GetMonstersInExtraZone();
        if (above.Count > 0 && above.Count(card => card.Owner == 0 && card.IsCode(CinderkinColt, CinderkinKitten)) != 1) return false;
        return Materials(1).Count >= 3 && ChooseIds(CinderkinKitten);
    }

    /// <summary>Link summons the first Hearthdog always. Replaces it by a second one if that recovers a card or enables the Tantrum.</summary>
    private bool Card87871125_summon()
    {
        if (Bot.HasInMonstersZone(CinderkinHearthdog)) return RelinkHearthdog();
        wasCard87871125SummonedUsingItself = false;
        if (!Bot.HasInMonstersZone(CinderkinKitten)) return true;
        var keepsDoe = Bot.HasInMonstersZone(CinderkinColt) && Bot.HasInMonstersZone(CinderkinDoe);
        AI.SelectCard(keepsDoe ? [CinderkinKitten] : Card87871125Materials);
        AI.SelectNextCard(keepsDoe ? [CinderkinColt] : Card87871125Materials);
        card87871125Position = SelectSetPlace();
        AI.SelectPlace(card87871125Position);
        return true;
    }

    private bool RelinkHearthdog()
    {
        var winsCardBack = !wasFieldspellUsedThisTurn && Bot.HasInGraveyard(cinderkin_spellTrap);
        if (wasCard87871125SummonedUsingItself || !(winsCardBack || Bot.HasInHandOrInSpellZone(CinderkinTantrum))) return false;
        AI.SelectOption(1);
        AI.SelectMaterials([CinderkinHearthdog, CinderkinKitten, CinderkinLurcher, CinderkinDoe]);
        AI.SelectPlace(card87871125Position);
        wasCard87871125SummonedUsingItself = true;
        return true;
    }

    /// <summary>Link summons the Chimney Lion before the battle against a floodgate and a monster that the bot cannot beat.</summary>
    private bool Card41463181_summon()
    {
        if (!IsBeforeBattle || (wasCard87871125SummonedUsingItself && Bot.GetMonsterCount() < 4)) return false;
        if ((Util.GetBestEnemyMonster(true)?.GetDefensePower() ?? 0) < (Util.GetBestBotMonster(true)?.Attack ?? 0)) return false;
        var materials = Materials(1);
        if (!Enemy.GetSpells().Exists(card => card.IsFloodgate()) || materials.Count < 3) return false;
        AI.SelectMaterials(materials[..3]);
        return true;
    }
}
