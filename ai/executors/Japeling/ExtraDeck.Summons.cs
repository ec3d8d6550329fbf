using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.JapelingExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Link summons and their materials, the tuners and the Egg.
public sealed partial class JapelingExecutor
{
    private static int ValueOf(ClientCard card) => getLinkMarker(card.Id);

    private static bool IsEgg(ClientCard card) => card.IsCode(GargantarEggStillWarm);

    private bool HasBossAbove => Bot.GetMonstersInExtraZone().Exists(card => ValueOf(card) == Boss);

    /// <summary>True if one direct attack of this strength would win the duel in the coming battle phase.</summary>
    private bool WouldFinish(int attack) => Enemy.GetMonsterCount() == 0 && Duel.Phase == DuelPhase.Main1 && Enemy.LifePoints <= attack;

    /// <summary>Pre-loads the first candidates as link materials. False if there are too few, or if their total attack exceeds the limit.</summary>
    private bool Link(IEnumerable<ClientCard> candidates, int count, int maxAttack = int.MaxValue)
    {
        var materials = candidates.Take(count).ToList();
        if (materials.Count < count || CardQueries.TotalAttack(materials) > maxAttack) return false;
        AI.SelectMaterials(materials);
        return true;
    }

    /// <summary>Link summons Crook-Neck against a large monster, or if its 3000 attack can win the duel.</summary>
    private bool CrookNeckSpSummon()
    {
        var threat = Util.GetProblematicEnemyMonster(2000);
        Logger.DebugWriteLine($"Monster for Crook-Neck: {threat?.Name ?? "none"}");
        if (threat == null && !WouldFinish(3000)) return false;
        var materials = Bot.GetMonstersInExtraZone().FindAll(card => ValueOf(card) <= 2);
        int Needed() => materials.Exists(card => ValueOf(card) == 2) ? 3 : 4;
        foreach (var card in WeakestFirst(Bot.GetMonstersInMainZone()).Where(card => ValueOf(card) <= 2))
        {
            if (!card.IsCode(ScarecrowToken, GargantarEggStillWarm)) materials.Add(card);
            if (materials.Count == Needed()) break;
        }
        return materials.Count == Needed() && Link(materials, materials.Count, WouldFinish(3000) ? 2999 : int.MaxValue);
    }

    /// <summary>Link summons Mother of Molehills with two small EARTH monsters. Against a large monster only as material for Crook-Neck.</summary>
    private bool MotherOfMolehillsSpSummon()
    {
        var leadsNowhere = !Bot.HasInExtra(CrookNeck) || Bot.HasInMonstersZone(MotherOfMolehills);
        if (leadsNowhere && Util.GetProblematicEnemyMonster(2000) != null) return false;
        return Link(Bot.GetMonsters().Where(card => card.HasAttribute(CardAttribute.Earth) && ValueOf(card) == 1), 2);
    }

    /// <summary>Link summons Bad Dream of Thatch against a floodgate, or if its 1900 attack can win the duel.</summary>
    private bool BadDreamOfThatchSpSummon()
    {
        if (Util.GetProblematicEnemySpell() == null)
            return WouldFinish(1900) && Link(WeakestFirst(Bot.GetMonsters()).Where(card => card.IsFaceup() && ValueOf(card) == 1), 2, 1900);
        var candidates = WeakestFirst(Bot.GetMonstersInMainZone()).Where(card => !IsEgg(card) || card.IsDisabled())
            .Concat(Bot.GetMonstersInExtraZone().Where(card => !IsEgg(card)));
        return Bot.Hand.Count > 0 && Link(candidates.Where(card => card.IsFaceup()).DistinctBy(card => card.Id), 2);
    }

    /// <summary>Link summons the Wyvern with four different small monsters whose own attacks would not win the duel.</summary>
    private bool FourRoadsWyvernSpSummon()
    {
        var candidates = Bot.GetMonstersInExtraZone().Concat(WeakestFirst(Bot.GetMonstersInMainZone()))
            .Where(card => card.IsFaceup() && card.Attack < 1900).DistinctBy(card => card.Id);
        if (!Link(candidates, 4, Enemy.GetMonsterCount() > 0 ? int.MaxValue : Enemy.LifePoints - 1)) return false;
        AI.SelectYesNo(true);
        wyvernHasFourMaterials = true;
        return true;
    }

    /// <summary>Link summons Piano Tuner's Van once a turn with a tuner and the weakest other monster.</summary>
    private bool PianoTunersVanSpSummon()
    {
        if (usedVan) return false;
        if (Bot.HasInMonstersZone(RookWithAFollowing) && Bot.HasInMonstersZone(FledglingToken)) return ChooseIds(RookWithAFollowing, FledglingToken);
        var faceup = FaceupMonsters;
        if (HasBossAbove || faceup.Find(card => card.IsCode(RookWithAFollowing, OnionThatCameUpAgain, WrenBehindTheChimney, WillOTheDitch)) is not { } tuner)
            return false;
        var partners = WeakestFirst(faceup).Where(card => card != tuner && ValueOf(card) <= 2 && !card.IsCode(GargantarEggStillWarm, PianoTunersVan));
        return Link(partners.Prepend(tuner), 2);
    }

    /// <summary>Link summons the Usher if its 1100 attack can win the duel, or below a link monster that points down.</summary>
    private bool UsherWithALongHookSpSummon()
    {
        if (Util.IsTurn1OrMain2() || Bot.GetMonstersInExtraZone().Exists(card => ValueOf(card) >= 4)) return false;
        if (Enemy.GetMonsterCount() == 0 && Enemy.LifePoints <= 1100 && Duel.Phase < DuelPhase.Battle)
            return Link(Bot.GetMonsters().Where(card => ValueOf(card) <= 2), 2, 1100);
        return Bot.GetMonstersInExtraZone().FindLast(card => card.Controller == 0)?.HasLinkMarker(CardLinkMarker.Bottom) == true
            && Link(Bot.GetMonstersInMainZone().Where(card => !IsEgg(card)), 2);
    }

    /// <summary>Link summons Candle-End with any level 1 monster except the Egg.</summary>
    private bool CinderlingOnTheCandleEndSpSummon() =>
        Choose(Bot.GetMonsters().Find(card => card.Level == 1 && !card.IsCode(GargantarEggStillWarm, CinderlingOnTheCandleEnd, SpiderInTheLedger)));

    /// <summary>Link summons Bad Dream of Hooves against a problem card, or if its 2200 attack can win the duel.</summary>
    private bool BadDreamOfHoovesSpSummon()
    {
        var small = WeakestFirst(Bot.GetMonsters()).Where(card => ValueOf(card) <= 2);
        if (Util.GetProblematicEnemyCard() is not { } threat)
            return WouldFinish(2200) && LinkThree(small.Where(card => card.IsFaceup() || ValueOf(card) == 2), 2200);
        var isEggUseless = threat.IsMonsterHasPreventActivationEffectInBattle();
        return Bot.Hand.Count > 0
            && LinkThree(small.Where(card => card.IsFaceup() && (isEggUseless || !IsEgg(card))).DistinctBy(card => card.Id), int.MaxValue);
    }

    private bool LinkThree(IEnumerable<ClientCard> candidates, int maxAttack)
    {
        List<ClientCard> materials = [];
        foreach (var card in candidates)
        {
            materials.Add(card);
            if (materials.Sum(ValueOf) >= 3) return Link(materials, materials.Count, maxAttack);
        }
        return false;
    }

    /// <summary>Summons the Rook or its token in defense position.</summary>
    private bool RookInDefense() => SummonIn(CardPosition.FaceUpDefence);

    /// <summary>Summons the Egg before a battle. Banishes a spare field spell, extra deck cards and if necessary the bot's spells for it.</summary>
    private bool GargantarEggStillWarmSpSummon()
    {
        if (Util.GetProblematicEnemyMonster() == null && Bot.ExtraDeck.Count < 5) return false;
        if (MainZoneCount == 5 || Util.IsTurn1OrMain2()) return false;
        AI.SelectPosition(CardPosition.FaceUpAttack);
        List<ClientCard> costs = [.. Bot.ExtraDeck];
        if (Bot.GetFieldSpellCard() is { } field && (!field.IsCode(JapelingFootlights) || Bot.HasInHand(JapelingFootlights))) costs.Insert(0, field);
        if (costs.Count < 5) Logger.DebugWriteLine("The Egg has used up the extra deck.");
        costs = [.. costs.Union(Bot.GetSpells()).Take(5)];
        if (costs.Count == 5) AI.SelectMaterials(costs, HintMsg.Remove);
        return costs.Count == 5;
    }

    /// <summary>Summons the Onion if its effect can still be used, or any tuner that allows a link summon of Piano Tuner's Van.</summary>
    private bool TunerSummon() =>
        ((Card.IsCode(OnionThatCameUpAgain) && Bot.HasInExtra(PianoTunersVan) && !usedOnion) || CanSummonTunerForVan(Card)) && TakeNormalSummon();

    /// <summary>True if the tuner has a partner for Piano Tuner's Van, and is not the last Wren in the hand.</summary>
    private bool CanSummonTunerForVan(ClientCard tuner)
    {
        if (usedVan || Bot.HasInMonstersZone(PianoTunersVan) || !Bot.HasInExtra(PianoTunersVan)) return false;
        if (tuner.IsCode(WillOTheDitch) && !IsInDeck(WillOTheDitch)) return false;
        return Bot.Hand.GetCardCount(tuner.Id) >= (tuner.IsCode(WrenBehindTheChimney) ? 2 : 1)
            && Bot.GetMonsters().Exists(card => !IsEgg(card) && ValueOf(card) < 3);
    }
}
