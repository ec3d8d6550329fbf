using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.EdgeauraExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Summons from the extra deck.
public sealed partial class EdgeauraExecutor
{
    /// <summary>True if the monster may be used as material: a synchro monster only while it is negated.</summary>
    private static bool IsExpendable(ClientCard card) => !IsSynchro(card) || card.IsDisabled();

    private List<ClientCard> GetSynchroMaterial(int level, bool needWyrmNonTuner)
    {
        var monsters = WeakestFirst(FaceupMonsters.Where(HasLevel));
        var others = monsters.FindAll(card => !card.IsTuner() && IsExpendable(card) && (!needWyrmNonTuner || IsWyrm(card)));
        foreach (var tuner in monsters.Where(card => card.IsTuner()))
            if (others.Find(card => card.Level + tuner.Level == level) is { } other) return [tuner, other];
        return [];
    }

    /// <summary>Pre-loads two materials for a level 8 synchro summon. Prefers monsters that have used their effect.</summary>
    private void SelectLevel8SynchroMaterial(bool needWyrmNonTuner, bool needWaterNonTuner)
    {
        var monsters = WeakestFirst(FaceupMonsters.Where(card => card.Level < 8));
        var others = monsters.FindAll(card =>
            !card.IsTuner() && (!needWyrmNonTuner || IsWyrm(card)) && (!needWaterNonTuner || card.HasAttribute(CardAttribute.Water)));
        foreach (var tuner in monsters.Where(card => card.IsTuner()))
        {
            var spent = tuner.Level == 4 ? Spent(EdgeauraWhetter) ?? (needWaterNonTuner ? null : Spent(EdgeauraGrinder)) : null;
            if ((spent ?? others.Find(card => card.Level + tuner.Level == 8)) is not { } other) continue;
            AI.SelectMaterials([tuner, other]);
            return;
        }

        ClientCard? Spent(int id) => WasUsed(id) ? others.Find(card => card.IsCode(id)) : null;
    }

    private bool UseLevel8Wyrms()
    {
        SelectLevel8SynchroMaterial(true, false);
        return true;
    }

    /// <summary>Summons Calcurion Proof against Harrowbill decks if no extra monster zone is taken by the bot.</summary>
    private bool CalcurionProofSpSummon()
    {
        List<ClientCard> seen = [.. Enemy.GetMonsters(), .. Enemy.GetSpells(), .. Enemy.Graveyard, .. Enemy.Banished];
        if (Bot.GetMonstersExtraZoneCount() > 0 || !seen.Exists(card => card.HasSetcode(SetcodeHarrowbill))) return false;
        AI.SelectMaterials(GetSynchroMaterial(12, false));
        return InPosition(CardPosition.FaceUpAttack);
    }

    /// <summary>Summons the Debtor if two monsters add up to level 11.</summary>
    private bool DebtorWhoKeepsCountSpSummon() => ChooseMaterials(GetSynchroMaterial(11, false)) && InPosition(CardPosition.FaceUpAttack);

    /// <summary>Summons the Dowser if the Master Cutler is on the field, and a WATER monster is or will be in the graveyard.</summary>
    private bool DowserOfTheScreeSpSummon()
    {
        var isInGrave = Bot.GetGraveyardMonsters().Exists(IsWater);
        if (!Bot.HasInMonstersZone(EdgeauraMasterCutler, notDisabled: true) || !(isInGrave || FaceupMonsters.Exists(IsWater))) return false;
        SelectLevel8SynchroMaterial(false, !isInGrave);
        return true;

        static bool IsWater(ClientCard card) => card.HasAttribute(CardAttribute.Water);
    }

    /// <summary>Summons the Ice-Eater, unless special summons let the opponent draw too much.</summary>
    private bool IceEaterUnderTheTarnSpSummon() => !ShouldStopSummoning && UseLevel8Wyrms();

    /// <summary>Summons the Master Cutler if its search can still be used.</summary>
    private bool EdgeauraMasterCutlerSpSummon() => !(IsAhead() && enemyUsedWaspInTheJam) && !WasUsed(EdgeauraMasterCutler) && UseLevel8Wyrms();

    /// <summary>Summons the Thaw if the bot is not ahead and it can remove two problem cards, or one and summon a monster that makes a token.</summary>
    private bool QuellithThawSpSummon()
    {
        if (IsAhead()) return false;
        var problems = GetProblematicEnemyCardList(true, false).Count;
        if (problems >= 2 && !WasUsed(ThawRemoval)) return UseLevel8Wyrms();
        return problems == 1 && Bot.GetSpellCount() > 0 && !WasUsed(ThawRevival)
            && ((!WasUsed(EdgeauraWhetter) && CanWhetterReveal() && Bot.HasInGraveyard(EdgeauraWhetter))
                || (!WasUsed(EdgeauraGrinder) && Bot.HasInGraveyard(EdgeauraGrinder)))
            && UseLevel8Wyrms();
    }

    /// <summary>Summons the Black Ice if it can remove a problem card, or be replaced by a monster that makes a token.</summary>
    private bool QuellithBlackIceSpSummon() =>
        !Enemy.IsFieldEmpty() && (GetProblematicEnemyCardList(true, true).Count > 0 || CanCallWhetter || IsUsableFromDeck(EdgeauraGrinder))
        && ChooseMaterials(GetSynchroMaterial(7, false));

    /// <summary>Link summons the Weatherwife if there are two Wyrm monsters to spare and a good monster for her to summon.</summary>
    private bool MorvastWeatherwifeSpSummon()
    {
        if (ShouldStopSummoning) return Skip("the bot is ahead, and the opponent would draw");
        var extraZone = Bot.GetMonstersInExtraZone();
        if (extraZone.Exists(card => card.IsFacedown() || !card.HasType(CardType.Link) || !IsWyrm(card))) return Skip("the extra zone is occupied");
        var hasTarget = (IsReady(EdgeauraGrinder) && Bot.HasInHandOrInGraveyard(EdgeauraGrinder)) || CanReviveWhetter || RevivableWyrms().Exists(IsSynchro);
        if (!hasTarget) return Skip("no target");
        var spare = Bot.GetMonstersInMainZone().Where(card => card.IsFaceup() && !IsSynchro(card) && IsWyrm(card));
        List<ClientCard> materials = [.. extraZone, .. WeakestFirst(spare)];
        return materials.Count >= 2 && ChooseMaterials(materials[..2]);

        static bool Skip(string reason)
        {
            Logger.DebugWriteLine($"No Weatherwife: {reason}.");
            return false;
        }
    }

    /// <summary>Link summons the Hermit with a leftover Morvast monster.</summary>
    private bool MorvastHermitSpSummon() =>
        ChooseMaterials(WeakestFirst(FaceupMonsters.Where(card => !card.HasType(CardType.Synchro | CardType.Link) && card.HasSetcode(SetcodeMorvast))));

    /// <summary>Always false. Starts the choice among the level 10 monsters.</summary>
    private bool StartLevel10Choice()
    {
        level10Choice.Clear();
        return false;
    }

    /// <summary>Always false. Adds the current card to the choice if it is a level 10 monster.</summary>
    private bool AddToLevel10Choice()
    {
        level10Choice.AddRange(Among([Card], 1, EdgeauraReeve, EdgeauraTollmaster, DameOfTheGorseHunt));
        return false;
    }

    /// <summary>Always false. Chooses one of several level 10 monsters on offer, if any is wanted.</summary>
    private bool DecideLevel10Choice()
    {
        var offered = level10Choice;
        if (offered.Count <= 1) return false;
        var wanted = offered.FindAll(id => id == DameOfTheGorseHunt);
        if (wanted.Count > 0 && (Bot.HasInHand(MothAtTheWindow) || (HasFueledGrinderInGrave && Bot.HasInHand(EdgeauraGivenBack))))
        {
            level10Choice = [DameOfTheGorseHunt];
            return false;
        }
        if (offered.Contains(EdgeauraTollmaster) && IsAhead()) wanted.Add(EdgeauraTollmaster);
        if (offered.Contains(EdgeauraReeve) && IsReeveWanted(wanted.Count == 0)) wanted.Add(EdgeauraReeve);
        if (wanted.Count > 0) level10Choice = [wanted[Program.Rand.Next(wanted.Count)]];
        return false;
    }

    /// <summary>True if something will trigger the Reeve's effect, or if the banished cards make it strong enough.</summary>
    private bool IsReeveWanted(bool isLastChoice)
    {
        if (Bot.HasInHandOrInSpellZone(EdgeauraSnapped) || HasActive(EdgeauraMasterCutler)) return true;
        var banished = Bot.Banished.Count + Enemy.Banished.Count;
        if (IsAhead()) return 100 * banished + 3000 >= Enemy.LifePoints;
        return isLastChoice && GetBestEnemyMonster(true, false) is { } rival && 200 * banished + 3000 >= rival.GetDefensePower();
    }

    /// <summary>Summons the level 10 monster that was chosen.</summary>
    private bool Level10SpSummon()
    {
        if (level10Choice is not [var planned] || !Card.IsCode(planned)) return false;
        ChooseMaterials(GetSynchroMaterial(10, planned == EdgeauraTollmaster));
        return true;
    }
}
