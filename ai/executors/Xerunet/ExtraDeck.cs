using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;

namespace Auton.Game.AI.Decks;

// The summons and effects of the extra deck.
public sealed partial class XerunetExecutor
{
    private static readonly int[] Bosses = [CardId.DameOfTheGorseHunt, CardId.EdgeauraReeveOfTheColdTarn, CardId.XerunetGatepostBear];

    private int EnemyBestPower => Util.GetBestPower(Enemy);

    private bool IsOutmatched => GetBotBestPower(true) < EnemyBestPower;

    /// <summary>The attack that the Reeve gains, plus that which its opponent in battle loses.</summary>
    private int ReeveBonus => 200 * (Bot.Banished.Count + Enemy.Banished.Count);

    private IEnumerable<ClientCard> FaceupEffectMonsters => FaceupMonsters.Where(card => card.HasType(CardType.Effect));

    private IEnumerable<ClientCard> LinkMaterials => LowestPowerFirst(FaceupEffectMonsters.Where(CanBeMaterial));

    private bool CanBeMaterial(ClientCard card) => !(card.IsCode(CardId.XerunetSundial) && summonThisTurn.Contains(card));

    /// <summary>True if a monster of this attribute could use its effects. The Shaft's summon prevents that for the rest of the turn.</summary>
    private bool WillHaveEffects(CardAttribute attribute, bool ignore41 = false) => IsMonsterUsable(attribute, ignore41) && !hasShaftSummoned;

    /// <summary>Pre-loads two materials. False if one is missing.</summary>
    private bool SummonWith(ClientCard? first, ClientCard? second)
    {
        if (first == null || second == null) return false;
        AI.SelectMaterials([first, second]);
        return true;
    }

    /// <summary>Summons the Bear if its effects are usable, or against an enemy monster that it beats.</summary>
    private bool XerunetGatepostBearSpSummon()
    {
        if (!IsBearUseful()) return false;
        AI.SelectMaterials([.. TrapMonsters.SelectMany(id => FaceupMonsters.Where(card => card.IsCode(id)).Take(1))], HintMsg.Release);
        return true;
    }

    private bool IsBearUseful()
    {
        if (IsEnemyTurn) return false;
        var canSetTrap = IsMonsterUsable(CardAttribute.Earth) && Bot.GetSpellCountWithoutField() <= 4
            && (!WouldBeBanished() || Bot.HasInGraveyard(TrapMonsters));
        return canSetTrap || (GetBotBestPower(true) <= EnemyBestPower && EnemyBestPower < 2800);
    }

    /// <summary>Always sets a trap; destroys a card if there is a target.</summary>
    private bool XerunetGatepostBearEffect()
    {
        if (IsNegated || (!IsEffect(0) && GetNormalEnemyTargetList(true, false, CardType.Monster).Count == 0)) return false;
        (IsEffect(0) ? bearsThatSetTrap : bearsThatDestroyed).Add(Card);
        return true;
    }

    /// <summary>Summons the better of the two synchro monsters that are on offer.</summary>
    private bool Level10SpSummon()
    {
        if (!IsSynchroUseful() || !Card.IsCode(CardId.DameOfTheGorseHunt, CardId.EdgeauraReeveOfTheColdTarn)) return false;
        if (PreferredSynchro() is { } id && !Card.IsCode(id) && Duel.MainPhase.SpecialSummonableCards.Exists(card => card.IsCode(id))) return false;
        return SummonWith(
            FaceupMonsters.FirstOrDefault(card => card.Level == 4 && card.IsCode(CardId.DeepseamWhelp))
                ?? LowestPowerFirst(FaceupMonsters).FirstOrDefault(HasLevel4),
            LowestPowerFirst(FaceupMonsters).FirstOrDefault(card => card.IsTuner() && card.Level == 6));
    }

    private bool IsSynchroUseful() => !ShouldStopSummoning() && !(GetSpecialSummonDrawCount(CardLocation.Extra) > 1 && IsAhead());

    /// <summary>The better synchro monster; null if neither would beat the opponent's best monster.</summary>
    private int? PreferredSynchro()
    {
        var windWorks = CanActivateMonsterEffect(CardAttribute.Wind);
        var dameCanDestroy = windWorks && !hasShaftSummoned;
        if (IsOutmatched && EnemyBestPower > 3000 && !dameCanDestroy && Duel is { Phase: DuelPhase.Main1, Turn: >= 2 })
            return 3000 + ReeveBonus < EnemyBestPower ? null : CardId.EdgeauraReeveOfTheColdTarn;
        return windWorks ? CardId.DameOfTheGorseHunt : CardId.EdgeauraReeveOfTheColdTarn;
    }

    /// <summary>Banishes a card whenever possible.</summary>
    private bool EdgeauraReeveOfTheColdTarnEffect() => !IsNegated && RecordUse();

    /// <summary>Negates an effect. While ahead, not one that draws cards, and never one that negates the Dame herself.</summary>
    private bool DameOfTheGorseHuntEffectToNegate()
    {
        if (!IsEffect(1) || IsNegated || !ShouldNegateLastLink()) return false;
        var last = Duel.CurrentChain[^1];
        if (Duel.LastChainPlayer == 1)
        {
            if (IsAhead() && (last.IsCode(_CardId.MothAtTheWindow) || DrawsForSummonOrigin(last))) return false;
            if (Duel.LastChainTargets.Contains(Card) && last.IsCode(_CardId.ShyListener, _CardId.AFingerOnTheLips, _CardId.ChalkCircle)) return false;
        }
        currentNegateCardList.Add(last);
        return true;
    }

    /// <summary>Destroys a card if there is a target. Never returns to the extra deck in the standby phase.</summary>
    private bool DameOfTheGorseHuntEffect() => !IsEffect(1) && Duel.Phase != DuelPhase.Standby && GetNormalEnemyTargetList(true, true, 0).Count > 0;

    /// <summary>Gains attack whenever possible.</summary>
    private bool SteamPloughOfTenParishesEffect() => !IsNegated;

    /// <summary>Summons the Plough against an enemy monster that only it beats.</summary>
    private bool SteamPloughOfTenParishesSpSummon() => IsPloughUseful();

    private bool IsPloughUseful() => IsOutmatched && EnemyBestPower <= (WillHaveEffects(CardAttribute.Earth) ? 6000 : 4000);

    /// <summary>Activates if there is a spell or trap to destroy.</summary>
    private bool QuarryGunEffect() => IsEffect(2) && GetNormalEnemySpellTargetList().Count > 0;

    /// <summary>Summons the Quarry Gun as a step towards the Plough, to beat a monster, or to destroy spells and traps.</summary>
    private bool QuarryGunSpSummon() =>
        (Bot.HasInExtra(CardId.SteamPloughOfTenParishes) ? IsPloughUseful() : IsOutmatched && EnemyBestPower <= 3800)
        || (WillHaveEffects(CardAttribute.Earth) && GetNormalEnemySpellTargetList().Count > 0);

    /// <summary>Summons the Bailiff if the bot has fewer cards and gains from clearing the field.</summary>
    private bool HollowVigilBailiffSpSummon() =>
        IsMonsterUsable(CardAttribute.Light) && Bot.GetFieldHandCount() - 1 < Enemy.GetFieldHandCount() && DefaultCard46772449Effect();

    private bool IsPorterUseful(bool ignoreMaterialCheck)
    {
        if (!WillHaveEffects(CardAttribute.Dark, ignore41: true)) return false;
        if (GetProblematicEnemyCardList(true, !Util.IsTurn1OrMain2(), CardType.Monster).Count == 0
            && GetProblematicEnemyMonster(0, true, false, CardType.Monster) == null) return false;
        return ignoreMaterialCheck || (FaceupMonsters.Any(card => card.IsExtraCard() && CanBeMaterial(card)) && FaceupEffectMonsters.Count() > 1);
    }

    /// <summary>Summons the Night Porter against a dangerous card, or after the battle from monsters that can be spared.</summary>
    private bool NightPorterOfTheHaltSpSummon()
    {
        if (!IsMonsterUsable(CardAttribute.Dark, ignore41: true)) return false;
        var afterBattle = Util.IsTurn1OrMain2();
        if (!IsPorterUseful(false) && !(afterBattle && Enemy.GetFieldCount() + Enemy.Graveyard.Count > 0)) return false;

        ClientCard? extra = null, other = null;
        foreach (var card in LinkMaterials.Where(card => !(afterBattle && card.IsCode(Bosses))))
        {
            if (extra == null && card.IsExtraCard()) extra = card;
            else other = card;
            if (SummonWith(extra, other)) return true;
        }
        return false;
    }

    /// <summary>Banishes any target, or takes one of the bot's monsters that is targeted or outmatched off the field.</summary>
    private bool NightPorterOfTheHaltEffect()
    {
        if (ActivateDescription == -1 || IsEffect(0)) return PorterTargets().Count > 0 && RecordUse();
        if (!IsEffect(1) || (Bot.GetMonsters().Find(Duel.ChainTargets.Contains) ?? OutmatchedAttacker()) is not { } own) return false;
        var hasSecond = Enemy.GetMonsterCount() == 0
            ? Bot.GetMonsters().Exists(card => card != own)
            : GetProblematicEnemyMonster(0, true, false, CardType.Monster) != null;
        if (!hasSecond) return false;
        porterTargetStep = 1;
        return RecordUse(1);
    }

    private ClientCard? OutmatchedAttacker() =>
        IsEnemyTurn && Bot.GetMonsters().Where(card => card.IsAttack()).MinBy(card => card.Attack) is { } weakest
        && Util.IsOneEnemyBetterThanValue(weakest.Attack, true) ? weakest : null;

    private bool IsSundialUseful(bool ignoreMaterialCheck) =>
        WillHaveEffects(CardAttribute.Light, ignore41: true) && GetProblematicEnemyCardList(true, false, CardType.Monster).Count == 0
        && CheckRemainInDeck(CardId.XerunetStoneCat) > 0 && !Bot.HasInHand(CardId.XerunetStoneCat) && !HasSet(CardId.XerunetStoneCat)
        && !WasUsed(CardId.XerunetSundial) && (ignoreMaterialCheck || LinkMaterials.Count() > 1);

    /// <summary>Summons the Sundial to set a trap monster if there is no threat, from monsters that can be spared.</summary>
    private bool XerunetSundialSpSummon()
    {
        if (!IsSundialUseful(false)) return false;
        var materials = FaceupMonsters.Where(card => card.IsCode(CardId.XerunetColossus)).Take(1)
            .Union(LinkMaterials.Where(card => !card.IsCode([.. Bosses, CardId.HollowVigilBailiff]))).ToList();
        return materials is [var first, var second, ..] && SummonWith(first, second);
    }

    /// <summary>Always sets a trap; destroys a spell or trap if there is one.</summary>
    private bool XerunetSundialEffect()
    {
        if (IsNegated) return false;
        if (ActivateDescription == -1 || IsEffect(0)) return RecordUse();
        return GetNormalEnemySpellTargetList().Count > 0 && RecordUse(1);
    }

    /// <summary>Links a normal monster into the Spider, if a link summon lacks an effect monster.</summary>
    private bool SpiderInTheLedgerSpSummon()
    {
        if (Bot.GetMonsterCount() + ActivatableCards.Count(card => card.IsOnField() && card.IsCode(TrapMonsters)) <= 1) return false;
        if (Bot.HasInExtra(CardId.NightPorterOfTheHalt))
        {
            if (IsPorterUseful(false)) return false;
            if (IsPorterUseful(true)) return true;
        }
        return Bot.HasInExtra(CardId.XerunetSundial) && !IsSundialUseful(false) && IsSundialUseful(true);
    }
}
