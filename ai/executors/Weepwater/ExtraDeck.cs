using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.WeepwaterExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Synchro, xyz and link summons.
public sealed partial class WeepwaterExecutor
{
    /// <summary>True before the battle, except in the first turn. Some summons are left until after it.</summary>
    private bool IsBeforeBattle => Duel.Turn >= 2 && Duel.Phase < DuelPhase.Main2;

    /// <summary>The bot's only working Turnstile. It hinders the bot too, so it is the first material.</summary>
    private ClientCard? OwnTurnstile => FaceupMonsters.FindAll(card => card.IsCode(Turnstile) && !card.IsDisabled()) is [var only] ? only : null;

    private bool IsNewSpark(ClientCard card) => summonedSpark && card.Id == SparkThatFetchesItsFriends;

    private static bool IsKept(ClientCard card) => NotLinkMaterial.Contains(card.Id);

    private static bool IsKeptAndWorking(ClientCard card) => IsKept(card) && !card.IsDisabled();

    private bool SummonWith(List<ClientCard>? materials)
    {
        if (materials == null) return false;
        AI.SelectMaterials(materials);
        return RecordSpecialSummon();
    }

    /// <summary>True if the zone is free or its monster may be used as material.</summary>
    private bool IsAvailableZone(int seq)
    {
        if (seq >= 5 && Bot.MonsterZone[5..].Any(card => card is { Controller: 0 } && IsKept(card))) return false;
        if (Bot.MonsterZone[seq] is not { } card) return true;
        return card.Controller == 0 && card.IsFaceup() && (card.IsDisabled() || (!IsNewSpark(card) && !IsKept(card)));
    }

    private bool IsAvailableLinkZone()
    {
        var zone = LinkPlans.Zones(Bot).FirstOrDefault(IsAvailableZone, -1);
        monsterInLinkZone = zone < 0 ? null : Bot.MonsterZone[zone];
        return zone >= 0;
    }

    /// <summary>Summons the Dogcart with the bot's Turnstile as material.</summary>
    private bool DogcartSpSummon() =>
        OwnTurnstile is { } turnstile && SummonWith([.. CardsIdToClientCards([CherubWhoGivesTheNote], FaceupMonsters, uniqueId: true), turnstile]);

    /// <summary>Summons the Lady against a dangerous enemy monster. With <paramref name="filter"/> the bot's best monsters are not used as material.</summary>
    private bool SummonLady(bool filter)
    {
        if (Duel.Turn == 1 || BestAttacker(Enemy) == null || BestAttacker(Bot) == null || Enemy.MonsterZone.GetDangerousMonster() == null) return false;
        var own = WeakestFirst(FaceupMonsters)
            .Where(card => card.HasType(CardType.Effect) && card.LinkCount <= 2 && !IsNewSpark(card) && !(filter && IsKept(card)));
        return SummonWith(LinkPlans.WithEnemyMonster(Enemy, [.. own.OrderByDescending(card => card.Id == Turnstile)]));
    }

    private bool LadyWhoShutsTheMoorSpSummonUnderTurnstile() => HasActive(Turnstile) && SummonLady(filter: true);

    private bool LadyWhoShutsTheMoorSpSummonFirst() => SummonLady(filter: true);

    private bool LadyWhoShutsTheMoorSpSummon() => SummonLady(filter: false);

    private static ClientCard? BestAttacker(ClientField side) =>
        side.GetMonsters().Where(card => card.IsFaceup() && card.IsAttack()).MaxBy(card => card.Attack);

    /// <summary>Summons the Spark from the bot's Turnstile and a level 2 monster.</summary>
    private bool SparkThatFetchesItsFriendsSpSummonFirst()
    {
        if (OwnTurnstile is not { } turnstile || !IsAvailableLinkZone()) return false;
        var small = WeakestFirst(FaceupMonsters.Where(card => card.Level == 2 && card.Id != Turnstile));
        return small.Count > 0 && SummonWith([turnstile, .. small]);
    }

    /// <summary>Summons the Courier with the bot's Turnstile as material, if more summons can follow this turn.</summary>
    private bool CourierSpSummonUnderTurnstile()
    {
        var hasStarter = (!usedWellspring && Bot.HasInHand(Wellspring)) || (!trickleMilled && Bot.HasInHand(Trickle));
        if (AllActivated() || (Bot.GetMonsterCount() <= 2 && Bot.Hand.Count <= 2 && !hasStarter)) return false;
        var others = WeakestFirst(FaceupMonsters.Where(card => card != OwnTurnstile && !card.HasType(CardType.Link) && !IsKept(card)));
        return others.Count > 0 && OwnTurnstile is { } turnstile && IsAvailableLinkZone() && SummonWith([turnstile, .. others]);
    }

    /// <summary>Summons the Eel early beside a large fusion monster.</summary>
    private bool EelThatGuardsTheDrownedSpSummonFirst() => FaceupMonsters.Exists(card => card.Id is InFullSpate or WidowerOfTheWeir);

    /// <summary>Summons the monster after the battle.</summary>
    private bool EelThatGuardsTheDrownedSpSummon() => !IsBeforeBattle && RecordSpecialSummon();

    /// <summary>Summons the Spark from a level 2 monster, which it will revive, and another that can be spared.</summary>
    private bool SparkThatFetchesItsFriendsSpSummon()
    {
        var monsters = WeakestFirst(FaceupMonsters);
        if (!IsAvailableLinkZone() || monsters.Find(card => card.Level == 2) is not { } small) return false;
        var others = monsters.FindAll(card => card != small && (card == monsterInLinkZone || !IsKeptAndWorking(card)));
        if (others.Count == 0) return false;
        summonedSpark = true;
        return SummonWith(
        [
            small, .. others.Where(card => card == monsterInLinkZone), .. others.Where(card => card.Level < 3), .. others.OrderByDescending(card => card.Level),
        ]);
    }

    /// <summary>Summons the Dame from the Cherub and one monster whose levels add up to 10.</summary>
    private bool DameOfTheGorseHuntSpSummon()
    {
        var others = FaceupMonsters.FindAll(card => !card.HasType(CardType.Synchro));
        if (Tuner(2) != null && others.Exists(card => card.Level == 8 && card.Id is not (Sundew or InFullSpate))) return RecordSpecialSummon();
        if (Tuner(5) is { } tuner && others.Exists(card => card.Level == 5))
            return SummonWith([tuner, .. FaceupMonsters.Where(card => card.Level == 5).OrderByDescending(card => card.Id == Turnstile)]);
        return Tuner(6) != null && others.Exists(card => card.Level == 4) && RecordSpecialSummon();
    }

    /// <summary>Summons the Dame after the battle from the Cherub and two level 4 monsters.</summary>
    private bool DameOfTheGorseHuntSpSummonLater()
    {
        var fours = FaceupMonsters.FindAll(card => card.Level == 4 && !card.IsTuner());
        return !IsBeforeBattle && fours.Count >= 2 && Tuner(2) is { } tuner && SummonWith([tuner, .. fours]);
    }

    private ClientCard? Tuner(int level) => FaceupMonsters.Find(card => card.IsCode(CherubWhoGivesTheNote) && card.Level == level);

    /// <summary>Summons the Courier after the battle, beside the Spark, if a larger link monster can follow.</summary>
    private bool CourierSpSummon()
    {
        if (IsBeforeBattle || !Bot.HasInMonstersZone(SparkThatFetchesItsFriends) || Bot.GetMonsterCount() < 3) return false;
        var materials = WeakestFirst(FaceupMonsters.Where(card => !card.HasType(CardType.Link) && !IsKeptAndWorking(card)));
        return HasLargeLinkLeft && IsAvailableLinkZone() && materials.Count > 1 && SummonWith(materials);
    }

    /// <summary>Activates the Courier to link into the largest monster that is useful and for which there is material.</summary>
    private bool CourierEffect()
    {
        if (Duel.LastChainPlayer == 0) return false;
        var spare = FaceupMonsters.FindAll(card => card != Card && !IsNewSpark(card));
        var fromExtra = spare.FindAll(card => card.IsExtraCard() && card.LinkCount < 3 && !IsKeptAndWorking(card));
        var weakest = spare.Where(card => !IsKept(card) && card.Id != Card.Id).MinBy(card => card.Attack);
        return TryLink(LadyWhoShutsTheMoor, fromExtra.Count >= 2 && MonsterForTheLady() is { } victim ? [.. fromExtra[..2], victim] : null)
            || TryLink(CrossroadsConstable, LinkPlans.TakeUntil(WeakestFirst(fromExtra), 2))
            || TryLink(BadDreamOfHooves, weakest != null && Bot.Hand.Count > 0 && EnemyTargets.Count > 0 ? [weakest] : null);

        bool TryLink(int monster, List<ClientCard>? others)
        {
            if (others == null || !Bot.HasInExtra(monster)) return false;
            AI.SelectCard(monster);
            AI.SelectMaterials([Card, .. others]);
            return true;
        }
    }

    /// <summary>Finds an enemy monster that neither battle nor a targeting effect will remove.</summary>
    private ClientCard? MonsterForTheLady()
    {
        if (BestAttacker(Enemy) is not { } theirs || BestAttacker(Bot) is not { } own) return null;
        return Enemy.MonsterZone.GetDangerousMonster()
            ?? (own.Attack < theirs.Attack && (theirs.IsShouldNotBeTarget() || theirs.Attack >= 2500) ? theirs : null);
    }

    /// <summary>Summons the Bad Dream if there is a target, a card to discard, and material with different names.</summary>
    private bool BadDreamOfHoovesSpSummon()
    {
        if (Bot.Hand.Count == 0 || !IsAvailableLinkZone() || EnemyTargets.Count == 0) return false;
        var spare = WeakestFirst(FaceupMonsters.Where(card => !IsNewSpark(card) && !IsKept(card) && !IsMere(card)).DistinctBy(card => card.Id));
        return SummonWith(LinkPlans.TakeUntil([.. spare.Where(card => card.LinkCount == 2).Take(1), .. spare.Where(card => card.LinkCount < 2)], 3));
    }

    /// <summary>Summons the Constable after the battle, from the Spark and the Courier, or the Bad Dream and another extra deck monster.</summary>
    private bool CrossroadsConstableSpSummon()
    {
        if (!IsAvailableLinkZone() || IsBeforeBattle) return false;
        var pair = CardsIdToClientCards([SparkThatFetchesItsFriends, Courier], FaceupMonsters, uniqueId: true);
        if (pair.Count == 2 && !summonedSpark) return SummonWith(pair);
        var partner = FaceupMonsters.Where(card => card.IsExtraCard() && card.LinkCount != 2 && card.Id != BadDreamOfHooves && !IsKeptAndWorking(card))
            .MinBy(card => card.Attack);
        return partner != null && FaceupMonsters.Find(card => card.Id == BadDreamOfHooves) is { } dream && SummonWith([partner, dream]);
    }
}
