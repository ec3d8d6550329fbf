using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.CreedmarkExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The monsters of the extra deck, most of which act from the graveyard.
public sealed partial class CreedmarkExecutor
{
    private const int MaxLodgerUses = 6;

    private static readonly int[] MainCardsToRecycle =
        [CreedmarkRollOfTheDeparted, CreedmarkUnveiling, CreedmarkSaint, CreedmarkPenance, CreedmarkNovice, CreedmarkVerger, CreedmarkJumbleSale];

    private static readonly int[] ExtraCardsToRecycle =
        [StormThatComesForTheProud, KorvathInAshes, CrierWithACrackedBell, CreedmarkAbbess, MouseThatKnowsTheTrap, HareInTheHearth, BeetleInThePoorBox];

    /// <summary>In the graveyard.</summary>
    private bool Card24915933Activate()
    {
        if (Card.Location != CardLocation.Grave) return false;
        return ChooseIds(CreedmarkAbbess, CreedmarkNovice, CreedmarkParson, CreedmarkVerger);
    }

    /// <summary>The deck holds a monster that is of use now.</summary>
    private bool Card41373230Activate()
    {
        const int addToHand = 0, summon = 1;
        if (IsNoviceAvailable) return Take(CreedmarkNovice, summon);
        if (IsInDeck(CreedmarkVerger))
        {
            if (!Bot.HasInHand(CreedmarkVerger) && !enemyActivateCard94145021 && HasFaceupCreedmark) return Take(CreedmarkVerger, addToHand);
            if (IsEnemyTurn && Enemy.GetMonsterCount() == 0) return Take(CreedmarkVerger, summon);
        }
        return IsInDeck(CreedmarkParson) && Take(CreedmarkParson, summon);

        bool Take(int id, int option)
        {
            AI.SelectOption(option);
            AI.SelectCard(id);
            return true;
        }
    }

    /// <summary>In the graveyard, with a card left to destroy.</summary>
    private bool Card80532587Activate()
    {
        if (Card.Location != CardLocation.Grave || GetNormalEnemyTargetList(true, true, true) is not [var best, ..] targets) return false;
        currentDestroyCardList.Add(best);
        return Choose(targets);
    }

    /// <summary>In the graveyard for a monster that is of use; on the field always, negating the most pressing card.</summary>
    private bool Card53971455Activate()
    {
        if (Card.Location == CardLocation.Grave) return ChooseAbbessSummon();
        if (Card.Location != CardLocation.MonsterZone) return false;
        List<ClientCard> targets =
        [
            .. Duel.CurrentChain.Where(card =>
                card is { Controller: 1, Location: CardLocation.MonsterZone or CardLocation.SpellZone } && !currentNegateMonsterList.Contains(card)),
            .. GetProblematicEnemyCardList(),
            .. ShuffleCardList(Enemy.GetSpells().Where(card => card.IsFaceup())),
            .. ShuffleCardList(FaceupEnemies),
        ];
        currentNegateMonsterList.AddRange(targets.Take(1));
        NegateOneOf(targets);
        return true;
    }

    private bool ChooseAbbessSummon() =>
        ChooseFirst([CreedmarkNovice], _ => IsNoviceAvailable && !enemyActivateCard94145021)
        || ChooseFirst([CreedmarkChurchwarden], id => IsInDeck(id))
        || ChooseFirst([CreedmarkVerger], id => Duel.Turn > 1 && Enemy.GetMonsterCount() == 0 && IsInDeck(id))
        || ChooseFirst([CreedmarkParson, CreedmarkNovice, CreedmarkVerger], id => VergerNeedsCompany && IsInDeck(id));

    /// <summary>In the graveyard: takes a dangerous card out of the opponent's, or puts back one of which the bot has run out.</summary>
    private bool Card74586817Activate()
    {
        if (Card.Location != CardLocation.Grave || card74586817ActivateCount >= MaxLodgerUses || CheckWhetherNegated()) return false;
        var hasTarget = Choose(GetDangerousCardinEnemyGrave(true))
            || ChooseFirst([BrassEagleFlown, AuntWhoSlamsTheDoor], IsLastExtraCopy)
            || ChooseFirst(MainCardsToRecycle, id => Bot.HasInGraveyard(id) && !IsInDeck(id))
            || ChooseFirst(ExtraCardsToRecycle, IsLastExtraCopy);
        if (hasTarget) card74586817ActivateCount++;
        return hasTarget;

        bool IsLastExtraCopy(int id) => Bot.HasInGraveyard(id) && !Bot.HasInExtra(id);
    }

    /// <summary>Always.</summary>
    private bool Card11765832Activate()
    {
        RecordUse();
        return true;
    }

    /// <summary>Always, for a missing ritual piece.</summary>
    private bool Card79606837Activate()
    {
        AI.SelectCard(GetNeedSearchRitualCardIdList());
        return true;
    }

    /// <summary>The bot's strongest monster is small, or no match for the opponent's.</summary>
    private bool Card93039339SpSummon()
    {
        if (FaceupMonsters.MaxBy(card => card.Attack) is not { Attack: < 3000 } material) return false;
        if (GetProblematicEnemyMonster(material.Attack) == null && !material.HasType(CardType.Link) && material.Level > 4) return false;
        AI.SelectMaterials(material);
        return true;
    }

    /// <summary>The opponent has a monster that battle will not solve.</summary>
    private bool Card93039339Activate()
    {
        if (CheckWhetherNegated()) return false;
        var monsters = StrongestFirst(Enemy.GetMonsters().Except(currentDestroyCardList));
        var faceup = monsters.FindAll(card => card.IsFaceup());
        List<ClientCard> threats =
        [
            .. faceup.Where(CardExtension.IsFloodgate),
            .. faceup.Where(CardExtension.IsMonsterDangerous),
            .. faceup.Where(CardExtension.IsMonsterInvincible),
            .. monsters.Where(card => card.IsAttack() && card.GetDefensePower() >= Util.GetBestAttack(Bot)),
            .. monsters.Where(card => Duel.Phase >= DuelPhase.Main2 && card.HasType(ExtraTypes | CardType.SpSummon)),
        ];
        if (threats.Count == 0) return false;
        var targets = threats.Union(StrongestFirst(FaceupEnemies)).Union(ShuffleCardList(FacedownMonsters(Enemy)))
            .Union(ShuffleCardList(FacedownMonsters(Bot))).Union(WeakestFirst(FaceupMonsters));
        AI.SelectCard(Card.Overlays);
        AI.SelectNextCard(targets.ToList());
        return true;
    }

    /// <summary>The weakest small monster of the hand, as material for the Storm after two summons from the opponent's extra deck.</summary>
    private bool SummonForCard93039339Check()
    {
        if (!Bot.HasInExtra(StormThatComesForTheProud) || FaceupMonsters.Count > 0 || banSpSummonFromExTurn > 0) return false;
        if (enemySpSummonFromExLastTurn < 2 && enemySpSummonFromExThisTurn < 2) return false;
        if ((Card.IsCode(CuckooInTheVestry) && !CheckWhetherNegated()) || Card.Level > 4) return false;
        var attack = Card.Data?.Attack ?? 0;
        return !Bot.Hand.Exists(card => card.IsMonster() && card.Level <= 4 && card.Data?.Attack < attack);
    }

    /// <summary>Puts a link monster into the graveyard for the Parson.</summary>
    private bool Card2220237SpSummon() => Bot.HasInHand(CreedmarkParson) && !HasExtraInGrave;

    /// <summary>Against set cards, or when the Hare is gone.</summary>
    private bool Card24842059SpSummon() => Enemy.GetSpells().Exists(card => card.IsFacedown()) || !Bot.HasInExtra(HareInTheHearth);

    /// <summary>The trap is worth negating.</summary>
    private bool Card24842059Activate() => CheckLastChainShouldNegated();

    /// <summary>With the Cuckoo, or with a small monster when a card in the hand needs an extra deck monster.</summary>
    private bool Card60303245SpSummon()
    {
        if (Bot.HasInMonstersZone(CuckooInTheVestry, faceUp: true))
        {
            AI.SelectMaterials(CuckooInTheVestry);
            return true;
        }
        if (!Bot.HasInHand([CreedmarkNovice, CreedmarkParson, AlmsFromTheCrypt])) return false;
        var material = WeakestFirst(FaceupMonsters.Where(card => card.Attack <= 1000 && !card.HasType(ExtraTypes | CardType.Ritual)));
        if (material.Count > 0) AI.SelectMaterials(material);
        return material.Count > 0;
    }

    /// <summary>Returns whenever it can. Leaves when the Verger no longer needs it, when it is threatened, or to protect a target.</summary>
    private bool Card60303245Activate()
    {
        if (Card.Location == CardLocation.Grave) return true;
        var isSpare = IsEnemyTurn && (!Bot.HasInHand(CreedmarkVerger) || WasUsed(CreedmarkVerger));
        if (isSpare || DefaultOnBecomeTarget() || (Bot.UnderAttack && Bot.BattlingMonster == Card))
        {
            AI.SelectCard(Util.GetBestBotMonster());
            return true;
        }
        if (Util.ChainContainsCard(SermonThatEmptiesThePews)) return false;
        return Choose(
            StrongestFirst(FaceupMonsters.Where(card => card != Card)).Concat(FacedownMonsters(Bot)).FirstOrDefault(Util.IsChainTarget));
    }
}
