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

    /// <summary>It answers the enemy; a Will-o'-the-Ditch on the field goes before one in the hand.</summary>
    private bool Hand_act_eff()
    {
        var isSpare = Card.IsCode(WillOTheDitch) && Card.Location == CardLocation.Hand && Bot.HasInMonstersZone(WillOTheDitch);
        return !IsNegated && !isSpare && Duel.LastChainPlayer == 1;
    }

    /// <summary>The enemy's turn.</summary>
    private bool Card23434538() => !IsNegated && IsEnemyTurn;

    /// <summary>Always: it buries the Matron, or once she has done her part fetches the Widow.</summary>
    private bool Card44335251eff()
    {
        var fetches = Card41782653eff_used || Bot.GetRemainingCount(MurkmawMatron, 3) <= 0;
        AI.SelectOption(fetches ? 1 : 0);
        return ChooseIds(fetches ? HayKnifeWidow : MurkmawMatron);
    }

    /// <summary>Anywhere but on the field.</summary>
    private bool Card41782653eff()
    {
        if (IsInMonsterZone) return false;
        Card41782653eff_used = true;
        return true;
    }

    /// <summary>Always; its trade gives away what is useless.</summary>
    private bool Card48048590eff() => ActivateDescription != -1 || ChooseIds(Useless_List());

    /// <summary>With a thin deck it needs a free extra zone, and the Trailblazer or a pressing need.</summary>
    private bool Card95503687summon() => Bot.Deck.Count > 19
        || (Bot.GetMonstersInExtraZone().TrueForAll(card => card.HasType(CardType.Link))
            && (Bot.LifePoints <= 3000 || Bot.HasInGraveyard(RadiantorTrailblazer)));

    /// <summary>The Trailblazer lies in the graveyard.</summary>
    private bool Card95503687eff()
    {
        if (IsNegated || !Bot.HasInGraveyard(RadiantorTrailblazer)) return false;
        AI.SelectCard(Useless_List());
        AI.SelectNextCard(RadiantorTrailblazer);
        return true;
    }

    /// <summary>She has somebody to tuck in.</summary>
    private bool Card55623480summon() => Util.GetBestEnemyMonster(true, true) != null;

    /// <summary>From the graveyard only to win the duel, or not to lose it.</summary>
    private bool Card55623480eff()
    {
        if (IsInMonsterZone)
        {
            AI.SelectCard(Util.GetBestEnemyMonster(true, true));
            return true;
        }
        if (Util.ChainContainsCard(NurseWhoTucksEverybodyIn) || Duel.Phase != DuelPhase.BattleStart) return false;
        var decides = IsOwnTurn
            ? Enemy.BattlingMonster == null && Enemy.LifePoints <= 1850
            : Bot.BattlingMonster == null && Enemy_atk >= Bot.LifePoints;
        if (!decides) return false;
        AI.SelectCard(Bot.Graveyard.OrderByDescending(card => card.IsCode(Glowworm)).ThenBy(card => card.IsMonster()).ToList());
        AI.SelectNextCard(Util.GetBestEnemyMonster());
        return true;
    }

    /// <summary>It has a partner, and no fusion holds the extra zone.</summary>
    private bool Card67441435eff() =>
        !IsNegated && !HasInExtraZone(CardType.Fusion) && Bot.HasInMonstersZone(OnionPartners) && SummonIn(CardPosition.FaceUpDefence);

    /// <summary>She is not there yet. Either way the Tonic is not needed this turn.</summary>
    private bool Card18940556sp()
    {
        Card38179121used = true;
        if (HasFaceupWidow) return false;
        Card18940556_ss++;
        return true;
    }

    /// <summary>In the enemy's first main phase, or in the bot's against a monster too strong for her.</summary>
    private bool Card18940556eff()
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

    /// <summary>The Widow is not there to do the job.</summary>
    private bool Card55063751sp() => !Bot.HasInMonstersZone(HayKnifeWidow) && DefaultGargantarSpsummon();

    /// <summary>It follows the Drowned Fell, or goes ahead of the Burning Ling.</summary>
    private bool Card28674152sp() =>
        Enemy.HasInMonstersZone(GargantarOfTheDrownedFell)
            || (Bot.HasInHand(GargantarOfTheBurningLing) && !Bot.HasInMonstersZone(HayKnifeWidow) && DefaultGargantarSpsummon());

    /// <summary>The enemy has been given a smaller Gargantar.</summary>
    private bool Card93332803sp() => Enemy.HasInMonstersZone([GargantarOfTheDrownedFell, GargantarOfTheHollowHill]);

    /// <summary>Always; it only notes the use.</summary>
    private bool Card3717252eff()
    {
        Card3717252_used = true;
        return true;
    }

    /// <summary>Always; when flipped it revives a fusion.</summary>
    private bool Card37445295eff()
    {
        Card37445295_used = true;
        return !IsInMonsterZone || ChooseIds([.. Fusions, GloamrigTinLizard]);
    }

    /// <summary>Always: when flipped for a spell or trap, else for a monster.</summary>
    private bool Card4939890eff()
    {
        Card4939890_used = true;
        if (IsInMonsterZone) return ChooseIds(GloamrigBalingTwine, GloamrigChangeOfScene);
        if (!Util.ChainContainsCard(OldFriendsWhoDoNotSpeak)) return ChooseIds(GloamrigTinLizard, GloamrigWickerDragon);
        AI.SelectNextCard(GloamrigPaperHawk, GloamrigTinLizard, GloamrigWickerDragon);
        return true;
    }

    /// <summary>When flipped always; from the graveyard against a spell or trap.</summary>
    private bool Card77723643eff()
    {
        if (!IsInMonsterZone) return Choose(Util.GetBestEnemySpell());
        AI.SelectCard(Util.GetBestEnemyCard());
        return true;
    }

    /// <summary>When flipped it needs an enemy monster; from the graveyard it buries a Gloamrig that has not acted yet.</summary>
    private bool Card30328508eff()
    {
        if (IsInMonsterZone) return Choose(Util.GetBestEnemyMonster());
        Action<int> queue = Util.ChainContainsCard(OldFriendsWhoDoNotSpeak) ? AI.SelectNextCard : AI.SelectCard;
        if (Bot.HasInGraveyard(GloamrigBalingTwine) && !Bot.HasInHand(GloamrigBalingTwine)) queue(GloamrigBareFrame);
        if (!Card3717252_used) queue(GloamrigStrawBeast);
        else if (!Card37445295_used) queue(GloamrigPaperHawk);
        else if (!Card4939890_used) queue(GloamrigBesomHedgehog);
        return true;
    }
}
