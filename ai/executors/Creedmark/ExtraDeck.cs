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

    /// <summary>Activates the Dragon of the Choir Loft in the graveyard only.</summary>
    private bool DragonOfTheChoirLoftEffect()
    {
        if (Card.Location != CardLocation.Grave) return false;
        return ChooseIds(CreedmarkAbbess, CreedmarkNovice, CreedmarkParson, CreedmarkVerger);
    }

    /// <summary>Activates Korvath in Ashes if the deck has a monster that is useful now.</summary>
    private bool KorvathInAshesEffect()
    {
        const int addToHand = 0, summon = 1;
        if (IsNoviceAvailable) return Take(CreedmarkNovice, summon);
        if (IsInDeck(CreedmarkVerger))
        {
            if (!Bot.HasInHand(CreedmarkVerger) && !enemyUsedWaspInTheJam && HasFaceupCreedmark) return Take(CreedmarkVerger, addToHand);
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

    /// <summary>Activates the Aunt in the graveyard if there is an enemy card left to destroy.</summary>
    private bool AuntWhoSlamsTheDoorEffect()
    {
        if (Card.Location != CardLocation.Grave || GetNormalEnemyTargetList(true, true) is not [var best, ..] targets) return false;
        currentDestroyCardList.Add(best);
        return Choose(targets);
    }

    /// <summary>In the graveyard, the Abbess summons a useful monster if there is one. On the field she always negates the most urgent card.</summary>
    private bool CreedmarkAbbessEffect()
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
        ChooseFirst([CreedmarkNovice], _ => IsNoviceAvailable && !enemyUsedWaspInTheJam)
        || ChooseFirst([CreedmarkChurchwarden], id => IsInDeck(id))
        || ChooseFirst([CreedmarkVerger], id => Duel.Turn > 1 && Enemy.GetMonsterCount() == 0 && IsInDeck(id))
        || ChooseFirst([CreedmarkParson, CreedmarkNovice, CreedmarkVerger], id => VergerNeedsCompany && IsInDeck(id));

    /// <summary>Activates the Lodger in the graveyard; removes a dangerous enemy card there, or returns a card of which the bot has no copy left.</summary>
    private bool LodgerWhoIsNeverInEffect()
    {
        if (Card.Location != CardLocation.Grave || lodgerUses >= MaxLodgerUses || WouldBeNegated()) return false;
        var hasTarget = Choose(GetDangerousCardsInEnemyGrave())
            || ChooseFirst([BrassEagleFlown, AuntWhoSlamsTheDoor], IsLastExtraCopy)
            || ChooseFirst(MainCardsToRecycle, id => Bot.HasInGraveyard(id) && !IsInDeck(id))
            || ChooseFirst(ExtraCardsToRecycle, IsLastExtraCopy);
        if (hasTarget) lodgerUses++;
        return hasTarget;

        bool IsLastExtraCopy(int id) => Bot.HasInGraveyard(id) && !Bot.HasInExtra(id);
    }

    /// <summary>Always activates the Brass Eagle.</summary>
    private bool BrassEagleFlownEffect()
    {
        RecordUse();
        return true;
    }

    /// <summary>Activates the Crier; searches for a missing ritual card.</summary>
    private bool CrierWithACrackedBellEffect()
    {
        AI.SelectCard(GetMissingRitualCards());
        return true;
    }

    /// <summary>Summons the Storm on the bot's strongest monster if that is small or cannot beat the opponent's monsters.</summary>
    private bool StormThatComesForTheProudSpSummon()
    {
        if (FaceupMonsters.MaxBy(card => card.Attack) is not { Attack: < 3000 } material) return false;
        if (GetProblematicEnemyMonster(material.Attack) == null && !material.HasType(CardType.Link) && material.Level > 4) return false;
        AI.SelectMaterials(material);
        return true;
    }

    /// <summary>Activates the Storm if the opponent has a monster that cannot be beaten in battle.</summary>
    private bool StormThatComesForTheProudEffect()
    {
        if (WouldBeNegated()) return false;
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

    /// <summary>Summons the weakest monster of level 4 or lower as material for the Storm, after two summons from the opponent's extra deck.</summary>
    private bool SummonForStorm()
    {
        if (!Bot.HasInExtra(StormThatComesForTheProud) || FaceupMonsters.Count > 0 || extraSummonBanTurns > 0) return false;
        if (enemySpSummonFromExLastTurn < 2 && enemySpSummonFromExThisTurn < 2) return false;
        if ((Card.IsCode(CuckooInTheVestry) && !WouldBeNegated()) || Card.Level > 4) return false;
        var attack = Card.Data?.Attack ?? 0;
        return !Bot.Hand.Exists(card => card.IsMonster() && card.Level <= 4 && card.Data?.Attack < attack);
    }

    /// <summary>Link summons the Beetle so that the graveyard has an extra deck monster for the Parson.</summary>
    private bool BeetleInThePoorBoxSpSummon() => Bot.HasInHand(CreedmarkParson) && !HasExtraInGrave;

    /// <summary>Link summons the Mouse against set cards, or if the extra deck has no Hare left.</summary>
    private bool MouseThatKnowsTheTrapSpSummon() => Enemy.GetSpells().Exists(card => card.IsFacedown()) || !Bot.HasInExtra(HareInTheHearth);

    /// <summary>Activates the Mouse if the last effect is worth negating.</summary>
    private bool MouseThatKnowsTheTrapEffect() => ShouldNegateLastLink();

    /// <summary>Link summons the Hare with the Cuckoo, or with a small monster if a card in the hand needs an extra deck monster.</summary>
    private bool HareInTheHearthSpSummon()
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

    /// <summary>Always summons the Hare from the graveyard. Tributes it when the Verger does not need it, when it is threatened, or to protect.</summary>
    private bool HareInTheHearthEffect()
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
