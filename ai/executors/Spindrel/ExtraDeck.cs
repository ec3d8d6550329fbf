using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

// The link summons, and the effects of link monsters that are no Spindrels.
public sealed partial class SpindrelExecutor
{
    private const int BeadleAttack = 2400;

    private int BotPower => Util.GetBestBotMonster(true)?.Attack ?? 0;

    private int EnemyPower => Util.GetBestEnemyMonster(true)?.GetDefensePower() ?? 0;

    /// <summary>True against a deck that the Beadle is needed for, whatever is on the field.</summary>
    private bool FacesAerolance => Enemy.HasInGraveyard(CardId.AerolancePilot);

    private bool HasBlockingExtraMonster => Bot.GetMonstersInExtraZone().Exists(card => !card.HasType(CardType.Link));

    /// <summary>Records the summon of a monster that is no Spindrel, and pre-loads its zones, if any. Always true.</summary>
    private bool SummonOther(int zones = 0)
    {
        if (zones != 0) AI.SelectPlace(zones);
        summonedOther = true;
        return true;
    }

    /// <summary>Selects materials in order until they reach the rating. False if they do not.</summary>
    private bool LinkFrom(IEnumerable<ClientCard> candidates, int rating)
    {
        var materials = new List<ClientCard>();
        foreach (var card in candidates.Where(card => LinkPlans.RatingOf(card) <= 2))
        {
            materials.Add(card);
            if (materials.Sum(LinkPlans.RatingOf) < rating) continue;
            AI.SelectMaterials(materials);
            return SummonOther();
        }
        return false;
    }

    /// <summary>After the battle, turns a Money Spider into the Eye in a zone that points at an enemy monster.</summary>
    private bool EyeInTheKnotholeSpSummon()
    {
        if (Duel.Phase != DuelPhase.Main2) return false;
        foreach (var (enemyZone, ownZone) in new[] { (6, 1), (5, 3) })
        {
            var occupant = Bot.MonsterZone[ownZone];
            if (Enemy.MonsterZone[enemyZone]?.HasLinkMarker(CardLinkMarker.Top) != true || occupant?.IsCode(CardId.SpindrelMoneySpider) == false) continue;
            if (occupant != null) AI.SelectMaterials(occupant);
            else AI.SelectMaterials(CardId.SpindrelMoneySpider);
            return SummonOther(1 << ownZone);
        }
        if (ExtraZoneForEye() is not { } zone) return false;
        AI.SelectMaterials(CardId.SpindrelMoneySpider);
        return SummonOther(zone);
    }

    private int? ExtraZoneForEye() => (VictimOfEye(3, 6), VictimOfEye(1, 5)) switch
    {
        (null, not null) when Bot.MonsterZone[6] == null => RightExtraZone,
        (not null, null) when Bot.MonsterZone[5] == null => LeftExtraZone,
        ({ } left, { } right) when Bot.GetMonstersExtraZoneCount() == 0 =>
            (left.IsFloodgate() == right.IsFloodgate() ? left.GetDefensePower() < right.GetDefensePower() : right.IsFloodgate())
                ? RightExtraZone : LeftExtraZone,
        _ => null,
    };

    private ClientCard? VictimOfEye(int mainZone, int extraZone) =>
        Enemy.MonsterZone[extraZone] == null && Enemy.MonsterZone[mainZone] is { } card && card.IsFaceup()
        && CardQueries.CanBeTargeted(card, true, CardType.Monster) ? card : null;

    /// <summary>After the battle, sends a Money Spider to the graveyard for its search.</summary>
    private bool CinderlingOnTheCandleEndSpSummon() =>
        Bot.GetMonstersExtraZoneCount() == 0 && Util.IsTurn1OrMain2() && !spiderSearched && SummonOther(LeftExtraZone);

    /// <summary>Stops a harmful attack; revives itself in place of a Money Spider that has nothing left to do.</summary>
    private bool CinderlingOnTheCandleEndEffect()
    {
        if (Util.ChainContainsCard([CardId.CinderlingOnTheCandleEnd, CardId.SpindrelChangeling])) return false;
        if (IsEnemyTurn) return Card.Location == CardLocation.Grave ? ChooseIds(CardId.SpindrelMoneySpider) && SummonOther() : CandleStopsAttack();

        const int outerZones = Zones.z0 | Zones.z4;
        if ((SpiderWouldFindWeaver && Duel.Phase == DuelPhase.Main1) || Util.IsTurn1OrMain2())
            return ChooseIds(CardId.SpindrelMoneySpider) && SummonOther(outerZones);
        return IsBattlePhase && Enemy.GetMonsterCount() == 0 && spidersThatAttacked.Exists(card => card.Location == CardLocation.MonsterZone)
            && SummonOther(outerZones);
    }

    private bool CandleStopsAttack()
    {
        if ((Card.IsDisabled() && !Enemy.HasInSpellZone(BadLightForReading, notDisabled: true)) || Enemy.BattlingMonster is not { } foe) return false;
        return Bot.BattlingMonster is { } fighter ? fighter.GetDefensePower() < foe.Attack : !foe.IsCode(CardId.AerolanceCrosswind);
    }

    /// <summary>Summons the Wheel from two spare Spindrel monsters, if it can point at a third.</summary>
    private bool SpindrelGreatWheelSpSummon()
    {
        var materials = new List<ClientCard>();
        foreach (var card in WeakestMonstersFirst)
            if (materials.Count < 2 && IsFaceupSpindrel(card) && IsWheelMaterial(card, materials.Exists(taken => taken.Id == card.Id))) materials.Add(card);
        if (materials.Count < 2) return false;

        var (takesSpider, takesWheel) = (materials.ContainsCardWithId(CardId.SpindrelMoneySpider), materials.Exists(IsWheel));
        if (Duel.Phase < DuelPhase.Main2 && CardQueries.TotalAttack(materials) >= 1500 && (summoned || !(takesSpider || takesWheel))) return false;

        var searches = (takesSpider && !spiderSearched) || (takesWheel && !wheelSearched);
        var count = Bot.GetMonsters().Count(IsSpindrel);
        if (CanChangelingBeSummoned() && (Bot.HasInHand(CardId.SpindrelChangeling) || (searches && IsInDeck(CardId.SpindrelChangeling)))) count++;
        if (Bot.HasInHandOrInSpellZone(CardId.SpindrelDarning)) count++;
        if (count <= 2) return false;
        AI.SelectMaterials(materials);
        return true;
    }

    private bool IsWheelMaterial(ClientCard card, bool isSecondCopy) => card.Id switch
    {
        CardId.SpindrelMoneySpider => !(spiderSearched && isSecondCopy) && !(summoned && Duel.Phase != DuelPhase.Main2),
        CardId.SpindrelUnpicker => Bot.HasInGraveyard(card.Id) || !(unpickerRecycled && isSecondCopy),
        CardId.SpindrelGreatWheel =>
            !(wheelSearched && isSecondCopy) && !summoned && !Bot.HasInHand(CardId.SpindrelWeaver) && IsInDeck(CardId.SpindrelWeaver),
        _ => true,
    };

    /// <summary>Summons the Beadle if he beats the opponent's best monster and the bot's others do not.</summary>
    private bool BeadleWithThreeStavesSpSummon()
    {
        if (!FacesAerolance && (BotPower >= EnemyPower || EnemyPower > BeadleAttack)) return false;
        if (HasBlockingExtraMonster || (Enemy.HasInMonstersZone(CardId.AerolanceDrizzle) && Enemy.GetGraveyardSpells().Count > 8)) return false;
        return LinkFrom(Bot.GetMonsters().Where(card => card.IsCode(CardId.PianoTunersVan)).Union(WeakestMonstersFirst), 3);
    }

    /// <summary>Summons the Van as a step towards a link monster that beats the opponent's best.</summary>
    private bool PianoTunersVanSpSummon()
    {
        if (!FacesAerolance && (EnemyPower < BotPower || (EnemyPower > BeadleAttack && Bot.GetMonsterCount() < 3))) return false;
        if (HasBlockingExtraMonster) return false;
        var (tuners, small) = (WeakestMonstersFirst.Where(card => card.IsTuner()), WeakestMonstersFirst.Where(card => LinkPlans.RatingOf(card) <= 2));
        AI.SelectMaterials(tuners.Take(1).Union(small).Take(2).ToList());
        return SummonOther();
    }

    /// <summary>Summons the Scythe-Tail before the battle if the opponent's best monster is at least as strong as the bot's.</summary>
    private bool ScytheTailOfTheLongMeadowSpSummon() =>
        Duel.Phase == DuelPhase.Main1 && EnemyPower >= BotPower && !HasBlockingExtraMonster && LinkFrom(WeakestMonstersFirst.Where(card => card.IsFaceup()), 4);

    /// <summary>Always activates: the Van summons a tuner.</summary>
    private bool PianoTunersVanEffect() => ChooseIds(CardId.SpoilsportOnTheStile, CardId.WillOTheDitch, CardId.WrenBehindTheChimney);

    /// <summary>Negates any spell of the opponent.</summary>
    private bool BeadleWithThreeStavesEffect() => IsEffect(0) && Duel.LastChainPlayer != 0;

    /// <summary>Always weakens its opponent in battle. Gains the second attack in the battle phase, or before it is lost.</summary>
    private bool ScytheTailOfTheLongMeadowEffect() => ActivateDescription == -1
        || ((IsBattlePhase || Util.IsChainTarget(Card)) && Choose(StrongestEnemiesFirst.Concat(WeakestMonstersFirst).FirstOrDefault(CardQueries.CanBeTurned)));
}
