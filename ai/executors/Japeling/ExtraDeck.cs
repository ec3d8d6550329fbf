using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.JapelingExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Effects of the extra deck monsters, and of the cards that lead to them.
public sealed partial class JapelingExecutor
{
    private static readonly int[] Sleepers =
    [
        CrookNeck, KestrelAboveTheWeather, DragonInThePromptBox, CriticInTheFrontRow, OldManOfTheMoss,
        WillOTheDitch, JapelingUnderstudy, JapelingHeckler, JapelingBarker, JapelingFireEater,
    ];

    /// <summary>Summons the strongest extra deck monster with the trap if there is a zone for it, else a monster from the deck.</summary>
    private bool LetSleepingThingsLieEffect()
    {
        var hasZone = Bot.ExtraDeck.Count > 0 && Enemy.GetMonstersExtraZoneCount() < 2 && !HasBossAbove;
        var isSecond = Util.ChainContainsCard(LetSleepingThingsLie);
        if (hasZone)
        {
            var facesAerolance = Enemy.HasInGraveyard(KnownCards.Aerolances) || Enemy.HasInSpellZone(KnownCards.Aerolances);
            if (!isSecond && facesAerolance && Bot.HasInExtra(OldManOfTheMoss)) return ChooseIds(OldManOfTheMoss);
            Choose(Bot.ExtraDeck.Where(card => !isSecond || ValueOf(card) != Boss).MaxBy(card => card.Attack));
            if (!isSecond) return true;
        }
        if (isSecond)
        {
            if (!hasZone) AI.SelectCard(Sleepers);
            AI.SelectNextCard(Sleepers);
            AI.SelectThirdCard(Sleepers);
            return true;
        }
        if (!IsInDeck(WillOTheDitch)) return ChooseIds(Sleepers);
        AI.SelectPosition(CardPosition.FaceUpDefence);
        return ChooseIds(WillOTheDitch);
    }

    /// <summary>Always summons a tuner with the Dragon's trigger. Negates a problem card, or a card on the field that uses its effect.</summary>
    private bool DragonInThePromptBoxEffect()
    {
        if (ActivateDescription == -1) return ChooseIds(WillOTheDitch, ConjurorAtTheBackDoor, OnionThatCameUpAgain, WrenBehindTheChimney, RookWithAFollowing);
        if (Enemy.HasInMonstersZone(WillOTheDitch) && Enemy.GetHandCount() > 1) return false;
        if (Choose(Util.GetProblematicEnemyCard())) return true;
        return Duel.LastChainPlayer == 1 && Util.GetLastChainCard() is { Location: CardLocation.SpellZone or CardLocation.MonsterZone } last
            && last.IsFaceup() && Choose(last);
    }

    /// <summary>Activates the Old Man when the last chain link is the enemy's.</summary>
    private bool OldManOfTheMossEffect() => Duel.LastChainPlayer == 1 && ChooseIds(Useless_List());

    /// <summary>Always activates the Conjuror; targets a floodgate first.</summary>
    private bool ConjurorAtTheBackDoorEffect()
    {
        var floodgate = Util.GetProblematicEnemySpell();
        if (Card.Location == CardLocation.MonsterZone) AI.SelectCard(Enemy.GetSpells().OrderBy(card => card != floodgate).ToList());
        return true;
    }

    /// <summary>Always activates the Onion; summons it in defense position.</summary>
    private bool OnionThatCameUpAgainEffect()
    {
        usedOnion = true;
        return SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Activates Candle-End, but not in response to itself.</summary>
    private bool CinderlingOnTheCandleEndEffect() => !IsOwnLastLink(CinderlingOnTheCandleEnd) && ChooseIds(OnionThatCameUpAgain, FledglingToken);

    /// <summary>Activates Mother of Molehills; recovers a monster in a fixed order.</summary>
    private bool MotherOfMolehillsEffect() => ChooseIds(MothAtTheWindow, MotherOfMolehills, FourRoadsWyvern);

    /// <summary>Summons a tuner with Piano Tuner's Van. On the enemy's turn, replaces it by the Conjuror if it is threatened or he is needed.</summary>
    private bool PianoTunersVanEffect()
    {
        if (IsOwnTurn)
        {
            usedVan = true;
            return ChooseIds(OnionThatCameUpAgain, WillOTheDitch, WrenBehindTheChimney);
        }
        if (Util.IsChainTarget(Card) || Util.GetProblematicEnemySpell() != null) return true;
        if (Duel.Phase != DuelPhase.BattleStart || !Util.IsOneEnemyBetterThanValue(1500, true)) return false;
        return SummonIn(Util.IsOneEnemyBetterThanValue(1900, true) ? CardPosition.FaceUpDefence : CardPosition.FaceUpAttack);
    }

    /// <summary>Activates Bad Dream of Thatch against a floodgate, or else a random card that is not locked.</summary>
    private bool BadDreamOfThatchEffect()
    {
        AI.SelectCard(Useless_List());
        IEnumerable<ClientCard> targets = Util.GetProblematicEnemySpell() is { } floodgate
            ? [floodgate]
            : Shuffles.Fair(Enemy.GetSpells()).Where(card => (card != lockedCard || card.IsFaceup()) && CardQueries.IsOpenToMonsters(card));
        foreach (var target in targets) AI.SelectNextCard(target);
        return true;
    }

    /// <summary>Activates Bad Dream of Hooves against a problem card; if that cannot be targeted, against another card.</summary>
    private bool BadDreamOfHoovesEffect()
    {
        if (Util.GetProblematicEnemyCard() is not { } threat) return false;
        AI.SelectCard(Useless_List());
        ClientCard[] ranked = [threat, .. Enemy.GetMonstersInExtraZone(), .. Enemy.GetMonstersInMainZone(), .. Enemy.GetSpells()];
        var targets = ranked.Distinct().Where(CardQueries.IsOpenToMonsters).ToList();
        if (targets.Count > 0) AI.SelectNextCard(targets);
        return targets.Count > 0;
    }

    /// <summary>Draws with the Wyvern after a summon with four materials. Later summons a small Japeling monster or a useful tuner.</summary>
    private bool FourRoadsWyvernEffect()
    {
        if (wyvernHasFourMaterials)
        {
            wyvernHasFourMaterials = false;
            return ChooseIds(Useless_List());
        }
        return ActivateDescription == AIUtil.GetStringId(FourRoadsWyvern, 1)
            && Choose(Bot.Hand.Find(card => card.IsCode(JapelingHeckler, JapelingFireEater)
                || (card.IsCode(WrenBehindTheChimney, WillOTheDitch) && CanSummonTunerForVan(card))));
    }

    /// <summary>Takes the monster that Crook-Neck attacks unless the damage would win the duel. Weakens a monster that threatens the bot's weakest.</summary>
    private bool CrookNeckEffect()
    {
        if (ActivateDescription == -1) return !(Enemy.BattlingMonster is { } foe && foe.IsAttack() && Card.Attack - foe.Attack >= Enemy.LifePoints);
        return Util.GetBestEnemyMonster(true) is { } best && best.IsFaceup() && Bot.GetMonsters().GetLowestAttackMonster() is { } weakest
            && best.Attack >= weakest.RealPower && Choose(best);
    }

    /// <summary>Banishes the monster that the Egg battles unless the damage would win the duel.</summary>
    private bool GargantarEggStillWarmEffect() => TrapDeckRules.EggBanishesFoe(Bot, Enemy);
}
