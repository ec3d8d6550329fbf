using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.RadiantorMurkmaw.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class RadiantorMurkmaw
{
    private static readonly int[] WidowVictims =
    [
        MurkmawMatron, GloamrigStrawBeast, GloamrigTinLizard, GloamrigBesomHedgehog, GloamrigWickerDragon, GloamrigPaperHawk, OnionThatCameUpAgain,
        MushroomFromLastYear, NurseWhoTucksEverybodyIn, RadiantorPedlar, GargantarOfTheBurningLing, GargantarOfTheDrownedFell,
        GargantarOfTheHollowHill, Glowworm, GloamrigBareFrame, MurkmawEggThief, RadiantorTrailblazer, RadiantorKnockerUp, WrenBehindTheChimney,
        WillOTheDitch, MothAtTheWindow,
    ];

    private static readonly int[] OnionPartners =
        [NurseWhoTucksEverybodyIn, RadiantorPedlar, MurkmawEggThief, Glowworm, RadiantorKnockerUp, RadiantorTrailblazer];

    private bool HasFaceupWidow => Bot.HasInMonstersZone(HayKnifeWidow, faceUp: true);

    /// <summary>Answers the opponent's effects. A Will-o'-the-Ditch on the field is used before one in the hand.</summary>
    private bool HandTrapEffect()
    {
        var isSpare = Card.IsCode(WillOTheDitch) && Card.Location == CardLocation.Hand && Bot.HasInMonstersZone(WillOTheDitch);
        return !IsNegated && !isSpare && Duel.LastChainPlayer == 1;
    }

    /// <summary>Activates the Moth in the opponent's turn.</summary>
    private bool MothAtTheWindowEffect() => !IsNegated && IsEnemyTurn;

    /// <summary>Always activates: sends the Matron to the graveyard, or once her effect was used, fetches the Widow.</summary>
    private bool MurkmawEggThiefEffect()
    {
        var fetches = usedMatron || Bot.GetRemainingCount(MurkmawMatron, 3) <= 0;
        AI.SelectOption(fetches ? 1 : 0);
        return ChooseIds(fetches ? HayKnifeWidow : MurkmawMatron);
    }

    /// <summary>Activates the Matron anywhere but on the field.</summary>
    private bool MurkmawMatronEffect()
    {
        if (IsInMonsterZone) return false;
        usedMatron = true;
        return true;
    }

    /// <summary>Always activates. The card that the Pedlar trades in is a useless one.</summary>
    private bool RadiantorPedlarEffect() => ActivateDescription != -1 || ChooseIds(UselessCards());

    /// <summary>Summons the Knocker-Up. With a small deck he needs a free extra zone, and the Trailblazer or low life points.</summary>
    private bool RadiantorKnockerUpSummon() => Bot.Deck.Count > 19
        || (Bot.GetMonstersInExtraZone().TrueForAll(card => card.HasType(CardType.Link))
            && (Bot.LifePoints <= 3000 || Bot.HasInGraveyard(RadiantorTrailblazer)));

    /// <summary>Activates the Knocker-Up if the Trailblazer lies in the graveyard.</summary>
    private bool RadiantorKnockerUpEffect()
    {
        if (IsNegated || !Bot.HasInGraveyard(RadiantorTrailblazer)) return false;
        AI.SelectCard(UselessCards());
        AI.SelectNextCard(RadiantorTrailblazer);
        return true;
    }

    /// <summary>Summons the Nurse if the opponent has a face-up monster that she can turn face-down.</summary>
    private bool NurseWhoTucksEverybodyInSummon() => Util.GetBestEnemyMonster(true, true) != null;

    /// <summary>Activates the Nurse. In the graveyard only to win the duel, or not to lose it.</summary>
    private bool NurseWhoTucksEverybodyInEffect()
    {
        if (IsInMonsterZone)
        {
            AI.SelectCard(Util.GetBestEnemyMonster(true, true));
            return true;
        }
        if (Util.ChainContainsCard(NurseWhoTucksEverybodyIn) || Duel.Phase != DuelPhase.BattleStart) return false;
        var decides = IsOwnTurn
            ? Enemy.BattlingMonster == null && Enemy.LifePoints <= 1850
            : Bot.BattlingMonster == null && enemyAttackAtPhaseStart >= Bot.LifePoints;
        if (!decides) return false;
        AI.SelectCard(Bot.Graveyard.OrderByDescending(card => card.IsCode(Glowworm)).ThenBy(card => card.IsMonster()).ToList());
        AI.SelectNextCard(Util.GetBestEnemyMonster());
        return true;
    }

    /// <summary>Revives the Onion if it has a partner and no fusion monster holds the extra zone.</summary>
    private bool OnionThatCameUpAgainEffect() =>
        !IsNegated && !HasInExtraZone(CardType.Fusion) && Bot.HasInMonstersZone(OnionPartners) && SummonIn(CardPosition.FaceUpDefence);

    /// <summary>Summons the Widow if none is on the field. Either way the Tonic is not needed this turn.</summary>
    private bool HayKnifeWidowSpSummon()
    {
        usedTonic = true;
        if (HasFaceupWidow) return false;
        widowSummons++;
        return true;
    }

    /// <summary>Activates the Widow in the opponent's first main phase, or in the bot's against a monster too strong for her.</summary>
    private bool HayKnifeWidowEffect()
    {
        if (Duel.Phase == DuelPhase.BattleStart)
        {
            AI.SelectYesNo(true);
            return true;
        }
        if (Duel.Phase != DuelPhase.Main1) return false;
        if (IsOwnTurn && !Enemy.GetMonsters().Exists(card => card.Attack > 2500) && Enemy.MonsterZone.GetDangerousMonster() == null) return false;
        return Bot.HasInHandOrHasInMonstersZone(WidowVictims) && ChooseIds(WidowVictims);
    }

    /// <summary>Summons the Gargantar to the opponent's field if the Widow is not there to remove the monster.</summary>
    private bool GargantarOfTheDrownedFellSpSummon() => !Bot.HasInMonstersZone(HayKnifeWidow) && DefaultGargantarSpsummon();

    /// <summary>Summons this Gargantar after that of the Drowned Fell, or before that of the Burning Ling.</summary>
    private bool GargantarOfTheHollowHillSpSummon() =>
        Enemy.HasInMonstersZone(GargantarOfTheDrownedFell)
            || (Bot.HasInHand(GargantarOfTheBurningLing) && !Bot.HasInMonstersZone(HayKnifeWidow) && DefaultGargantarSpsummon());

    /// <summary>Summons the Gargantar if the opponent was given a smaller one.</summary>
    private bool GargantarOfTheBurningLingSpSummon() => Enemy.HasInMonstersZone([GargantarOfTheDrownedFell, GargantarOfTheHollowHill]);

    /// <summary>Always activates, and records the use.</summary>
    private bool GloamrigStrawBeastEffect()
    {
        usedStrawBeast = true;
        return true;
    }

    /// <summary>Always activates; when flipped, the Paper Hawk revives a fusion monster.</summary>
    private bool GloamrigPaperHawkEffect()
    {
        usedPaperHawk = true;
        return !IsInMonsterZone || ChooseIds([.. Fusions, GloamrigTinLizard]);
    }

    /// <summary>Whether the Old Friends still wait in the chain for the answer that was left for them. In the Damage Step they ask for none.</summary>
    private bool FollowsOldFriends => Util.ChainContainsCard(OldFriendsWhoDoNotSpeak) && AI.HaveSelectedCards();

    /// <summary>Always activates: when flipped it fetches a spell or trap, else a monster.</summary>
    private bool GloamrigBesomHedgehogEffect()
    {
        usedBesomHedgehog = true;
        if (IsInMonsterZone) return ChooseIds(GloamrigBalingTwine, GloamrigChangeOfScene);
        if (!FollowsOldFriends) return ChooseIds(GloamrigTinLizard, GloamrigWickerDragon);
        AI.SelectNextCard(GloamrigPaperHawk, GloamrigTinLizard, GloamrigWickerDragon);
        return true;
    }

    /// <summary>Always activates when flipped; in the graveyard only to destroy a spell or trap.</summary>
    private bool GloamrigWickerDragonEffect()
    {
        if (!IsInMonsterZone) return Choose(Util.GetBestEnemySpell());
        AI.SelectCard(Util.GetBestEnemyCard());
        return true;
    }

    /// <summary>When flipped it destroys an enemy monster; in the graveyard it sends a Gloamrig card after it that was not used yet.</summary>
    private bool GloamrigTinLizardEffect()
    {
        if (IsInMonsterZone) return Choose(Util.GetBestEnemyMonster());
        Action<int> queue = FollowsOldFriends ? AI.SelectNextCard : AI.SelectCard;
        if (Bot.HasInGraveyard(GloamrigBalingTwine) && !Bot.HasInHand(GloamrigBalingTwine)) queue(GloamrigBareFrame);
        if (!usedStrawBeast) queue(GloamrigStrawBeast);
        else if (!usedPaperHawk) queue(GloamrigPaperHawk);
        else if (!usedBesomHedgehog) queue(GloamrigBesomHedgehog);
        return true;
    }
}
