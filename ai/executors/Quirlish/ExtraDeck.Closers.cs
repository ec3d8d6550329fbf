using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.QuirlishExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The Link Monsters that end the combination, and their effects.
public sealed partial class QuirlishExecutor
{
    private static readonly int[] BigLinks = [DoormanOfTheSnug, LandlordCallingTime, ShepherdessOfHush, LocksmithWithTheLastKey];
    private static readonly int[] KeptFromSandglass = [.. BigLinks, BellForThePotboy, LostPropertyCart];

    /// <summary>Summons the Shepherdess if the Eggcup and the Cat are both on the field.</summary>
    private bool ShepherdessOfHushSpSummon() =>
        Controls(QuirlishQueenEggcup) && Controls(CatUnderTheSettle)
        && Mark(ref isBellBlocked, ChooseMaterials(
            PickLinkMatsMinCount(4, _ => true, 2, 2, [LostPropertyCart, LandlordCallingTime, LocksmithWithTheLastKey])));

    /// <summary>Summons the Doorman if the Sandglass, the Cat and the Bell are all on the field.</summary>
    private bool DoormanOfTheSnugSpSummon() =>
        Controls(QuirlishQueenSandglass) && Controls(CatUnderTheSettle) && Controls(BellForThePotboy)
        && ChooseMaterials(PickLinkMatsMinCount(4, _ => true, 2, 2, [.. KeptFromSandglass.Except([DoormanOfTheSnug])]));

    /// <summary>Summons the Landlord once both queens that he revives have been summoned.</summary>
    private bool LandlordCallingTimeSpSummon() =>
        Bot.HasInMonstersZoneOrInGraveyard(QuirlishQueenEggcup) && Bot.HasInMonstersZoneOrInGraveyard(QuirlishQueenInkpot)
        && LinkLandlord(5, [ShepherdessOfHush, DoormanOfTheSnug, LocksmithWithTheLastKey]);

    /// <summary>Summons the Landlord if nothing can be banished this turn and the Cart has revived the Hand down the Cushions.</summary>
    private bool LandlordCallingTimeSpSummonFromCart() =>
        enemyUsedKnockThatNobodyMade && Controls(LostPropertyCart) && Controls(HandDownTheCushions) && LinkLandlord(3, []);

    /// <summary>Summons the Landlord from one Link 3 monster and two others, if there is something for him to revive.</summary>
    private bool LandlordCallingTimeSpSummonFromLink3() =>
        Bot.GetMonsterCount() == 3 && Bot.GetMonsters().Count(card => IsLink(card) && card.LinkCount == 3) == 1
        && InGrave(QuirlishQueenEggcup, QuirlishQueenInkpot, LostPropertyCart) != null && LinkLandlord(3, []);

    private bool LinkLandlord(int maxCount, int[] avoidIds) =>
        Mark(ref summonedLandlord, ChooseMaterials(PickLinkMatsMinCount(5, IsEffectMonster, 3, maxCount, avoidIds)));

    /// <summary>Summons the Cart if nothing can be banished this turn and the bot has a monster to spare.</summary>
    private bool LostPropertyCartSpSummonWithoutBanishing() =>
        enemyUsedKnockThatNobodyMade && Bot.GetMonsterCount() > 2 && ChooseMaterials(PickLinkMatsMinCount(3, IsEffectMonster, 2, 2, []));

    /// <summary>Summons the Cart in place of the Bell, which is useless if nothing can be banished this turn.</summary>
    private bool LostPropertyCartSpSummonInPlaceOfBell()
    {
        if (!enemyUsedKnockThatNobodyMade || GetBell() is not { } bell
            || PickUnderlingForCart(bell) is not { } underling) return false;
        AI.SelectPlace(1 << bell.Sequence);
        return ChooseMaterials([bell, underling]);
    }

    private ClientCard? PickUnderlingForCart(ClientCard bell)
    {
        var below = FaceupMonsters.FindAll(card =>
            IsUnderBell(bell, card) && card.HasType(CardType.Link | CardType.Effect) && !card.HasType(CardType.Token));
        return FirstOf(below, CatUnderTheSettle) ?? below.MaxBy(card => (IsLink(card), card.Attack));
    }

    /// <summary>Summons the Sandglass from the three cheapest effect monsters, one of them Quirlish, unless the board is good as it is.</summary>
    private bool QuirlishQueenSandglassSpSummon()
    {
        if (Controls(QuirlishQueenInkpot) && Controls(QuirlishQueenEggcup) && Controls(ShepherdessOfHush) && Bot.GetMonsterCount() < 5) return false;
        var ordered = FaceupMonsters.Where(IsEffectMonster)
            .OrderBy(card => KeptFromSandglass.Contains(card.Id)).ThenBy(IsLink).ThenBy(card => card.Attack).ToList();
        if (ordered.Count < 3 || ordered.Find(IsQuirlish) is not { } quirlish) return false;
        var materials = ordered[..3];
        if (!materials.Contains(quirlish)) materials[2] = quirlish;
        return LeavesZone(materials) && ChooseMaterials(materials);
    }

    /// <summary>Summons the Locksmith once the Landlord has been summoned and if the bot can attack this turn.</summary>
    private bool LocksmithWithTheLastKeySpSummon() =>
        !Bot.HasInExtra(LandlordCallingTime) && !(IsOwnTurn && Duel.Turn == 1)
        && ChooseMaterials(PickLinkMatsMinCount(4, IsEffectMonster, 2, 4, [LandlordCallingTime, DoormanOfTheSnug]));

    /// <summary>Summons the Night Porter early if the bot has only a Link 1 monster and another one.</summary>
    private bool NightPorterOfTheHaltSpSummonFirst()
    {
        if (!(Controls(SpiderInTheLedger) || Controls(MouseThatKnowsTheTrap)) || !HasTwoMonsters()) return false;
        var weakest = FaceupMonsters.Where(IsEffectMonster).OrderBy(card => card.Attack).Take(2).ToList();
        return Mark(ref hasOpened, weakest.Count == 2 && ChooseMaterials(weakest));
    }

    /// <summary>Summons the Night Porter if the bot could not summon one of its big Link Monsters.</summary>
    private bool NightPorterOfTheHaltSpSummon() =>
        !Bot.HasInMonstersZone(BigLinks) && HasTwoMonsters()
        && ChooseMaterials(PickLinkMatsMinCount(2, IsEffectMonster, 2, 2, [ShepherdessOfHush, LandlordCallingTime, LocksmithWithTheLastKey]));

    /// <summary>Activates the Cart if a Link Monster of rating 3 or less lies in the graveyard.</summary>
    private bool LostPropertyCartEffect()
    {
        var target = InGrave(BellForThePotboy, HandDownTheCushions, QuirlishQueenEggcup, QuirlishQueenInkpot)
            ?? Bot.Graveyard.Where(card => IsLink(card) && card.LinkCount < 4 && !card.IsCode(LostPropertyCart)).MaxBy(card => card.Attack);
        if (!IsUsableFrom(CardLocation.MonsterZone) || !Choose(target)) return false;
        avoidLinkedZones = false;
        return true;
    }

    /// <summary>Negates the opponent's effect if it is worth the tribute of another Link Monster.</summary>
    private bool LandlordCallingTimeEffectToNegate()
    {
        if (IsIdNegated || WouldBeNegated() || !ShouldNegateLastLink() || OnField(LandlordCallingTime)?.IsDisabled() != false) return false;
        if (!Bot.GetMonsters().Exists(card => IsLink(card) && !card.IsCode(LandlordCallingTime))) return false;
        return ChooseIds(BellForThePotboy, QuirlishQueenInkpot, LostPropertyCart, QuirlishQueenEggcup);
    }

    /// <summary>Activates the Landlord if there is a queen to revive.</summary>
    private bool LandlordCallingTimeEffectToRevive()
    {
        if (IsIdNegated || !Controls(LandlordCallingTime) || !Bot.Graveyard.Exists(card => IsCyberse(card) && card.Attack == QueenAttack)) return false;
        return ChooseIds(QuirlishQueenEggcup, QuirlishQueenInkpot, LostPropertyCart);
    }

    /// <summary>Always activates, for either of the Locksmith's effects. A Link 3 monster in the graveyard is the target or the cost.</summary>
    private bool LocksmithWithTheLastKeyEffectFirst()
    {
        int[] codes = [QuirlishQueenSandglass, QuirlishQueenInkpot, QuirlishQueenEggcup, LostPropertyCart];
        AI.SelectCard(codes.Select(code => InGrave(code)).OfType<ClientCard>().ToList());
        return true;
    }

    /// <summary>Banishes the cheapest Link Monster to destroy a set card, a face-up one, or the strongest monster.</summary>
    private bool LocksmithWithTheLastKeyEffectToDestroy()
    {
        var costs = Bot.Graveyard.Concat(Bot.GetMonsters()).Where(card => IsLink(card) && card != Card)
            .OrderBy(card => card.IsOnField()).ThenBy(card => card.LinkCount).ThenBy(card => card.Attack).ToList();
        List<ClientCard> targets = [.. Enemy.GetSpells().OrderBy(card => card.IsFaceup()), .. StrongestFirst(Enemy.GetMonsters())];
        if (!IsEffect(1) || costs.Count == 0 || targets.Count == 0) return false;
        AI.SelectCard(costs);
        AI.SelectNextCard(targets);
        return true;
    }

    /// <summary>Returns a monster to the hand if the opponent has just summoned.</summary>
    private bool DoormanOfTheSnugEffect()
    {
        if (IsIdNegated || !IsEffect(0) || Duel.LastSummonPlayer != 1) return false;
        return Choose([.. GetMonsterListForTargetNegate().Union(StrongestFirst(Enemy.GetMonsters())).Where(card => card.IsFaceup())]);
    }

    /// <summary>The Night Porter banishes the best card when summoned, and later takes a monster out of danger.</summary>
    private bool NightPorterOfTheHaltEffect()
    {
        if (!MayBeEffect(0)) return IsEffect(1) && EscapeWithPorter();
        return Choose(
        [
            .. GetProblematicEnemyCardList(CardType.Monster),
            .. GetDangerousCardsInEnemyGrave(),
            .. GetNormalEnemyTargetList(CardType.Monster),
            .. StrongestFirst(Enemy.GetGraveyardMonsters()),
            .. Enemy.Graveyard.Where(card => !card.IsMonster()),
        ]);
    }

    private bool EscapeWithPorter()
    {
        var own = Bot.GetMonsters().Find(card => Duel.ChainTargets.Contains(card) && !escapeTargetList.Contains(card)) ?? OutmatchedAttacker();
        if (own == null) return false;
        var takesEnemy = Enemy.GetMonsterCount() > 0;
        var second = takesEnemy ? GetBestEnemyMonster(onlyFaceup: true) : Bot.GetMonsters().Where(card => card != own).MinBy(card => (card.Attack, card.Level));
        if (second == null) return false;
        (takesEnemy ? currentDestroyCardList : escapeTargetList).Add(second);
        escapeTargetList.Add(own);
        AI.SelectCard(own);
        AI.SelectNextCard(second);
        return true;
    }

    private ClientCard? OutmatchedAttacker()
    {
        var weakest = Bot.GetMonsters().Where(card => card.IsAttack()).MinBy(card => card.Attack);
        return IsEnemyTurn && weakest != null && Util.IsOneEnemyBetterThanValue(weakest.Attack, true) ? weakest : null;
    }
}
