using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The fusion monster that each effect makes. Conditions ask with the extra deck, prompts with the cards on offer.
public sealed partial class KorvathExecutor
{
    private bool EnemyFearsDowager(int minAttack = 2500) => FaceupEnemies.Exists(card => card.Attack >= minAttack && FearsDowager(card));

    private bool HasOldExtraCardInGrave() => Bot.Graveyard.Exists(card => card.IsExtraCard() && IsUsable(card) && !sentToGraveThisTurn.Contains(card));

    private ClientCard? KorvathInGrave() => Bot.Graveyard.Find(IsRealKorvath) ?? Bot.Graveyard.Find(IsKorvath);

    /// <summary>Monsters in the graveyard that could be fused with the Korvath there.</summary>
    private IEnumerable<ClientCard> GravePartners() => Bot.GetGraveyardMonsters().Where(card => card != KorvathInGrave() && IsUsable(card));

    private int DarkDragonsInGrave() => Bot.Graveyard.Count(card => IsUsableDarkDragon(card) && (IsEnemyTurn || IsSpare(card)));

    /// <summary>True if two monsters are left for Korvath in White to summon after the fusion.</summary>
    private bool LeavesTwoToRevive(ClientCard? korvath, ClientCard? partner) => Enemy.GetGraveyardMonsters().Count
        + Bot.GetGraveyardMonsters().Count(card => card != korvath && card != partner) + (Bot.HasInHand(MothAtTheWindow) ? 1 : 0) > 1;

    /// <summary>The attack of Korvath in Ashes with this monster as its second material.</summary>
    private static int AshesAttack(ClientCard partner) => partner.Level * 100 + 2900;

    /// <summary>Chooses the fusion monster for the Wake, which takes its materials from the graveyard, the field and the hand.</summary>
    private ClientCard? ScorchveilWakeFusionTarget(IList<ClientCard> cards)
    {
        List<ClientCard> pool = [.. LowestPowerFirst(Bot.GetGraveyardMonsters()), .. LowestPowerFirst(Bot.GetMonsters()), .. Bot.Hand];
        return CardQueries.FirstOffered(cards,
            (KorvathInFrost, WakeWantsFrost),
            (TwinGatecrasher, WakeWantsGatecrasher),
            (ThreeInOneCoat, () => !NegatedAsMonsterOnField && !IsIdNegated(ThreeInOneCoat) && !Enemy.IsFieldEmpty()
                && FindCoatMaterialForWake() is not []),
            (KorvathInLamplight, () => WakeWantsLamplight(pool)),
            (KorvathInWhite, () => pool.Find(IsKorvath) is { } korvath && pool.Find(IsLightSpellcaster) is { } partner && LeavesTwoToRevive(korvath, partner)),
            (KorvathInFeathers, () => Bot.HasInGraveyard(KorvathsJackdaw) && Bot.HasInHandOrInMonstersZoneOrInGraveyard(Korvath)),
            (MurkcrownDowager, WakeWantsDowager),
            (KorvathInAshes, () => WakeWantsAshes(pool)),
            (KorvathInCompany, () => Duel.MainPhase.CanBattlePhase && KorvathInGrave() != null && CanCompanyAttack()));
    }

    private bool WakeWantsFrost() =>
        !HasFrost && (Bot.HasInGraveyard(Korvath) || Bot.GetMonsters().Concat(Bot.Hand).Any(IsRealKorvath))
        && (HasOldExtraCardInGrave() || Bot.GetMonsters().Exists(card => IsUsable(card) && (IsKorvathFusion(card) || card.IsCode(DragonOfTheChoirLoft))));

    private bool WakeWantsGatecrasher()
    {
        if (Enemy.IsFieldEmpty()) return false;
        var near = Bot.Hand.Concat(Bot.GetMonsters()).Where(IsUsableDarkDragon).ToList();
        var all = near.Concat(Bot.Graveyard.Where(card => IsUsableDarkDragon(card) && IsSpare(card))).ToList();
        return (all.Exists(IsKorvath) ? all : near).Count > 1;
    }

    private bool WakeWantsLamplight(List<ClientCard> pool) =>
        !Used(KorvathInLamplight) && !IsIdNegated(KorvathInLamplight) && !NegatedAsMonsterOnField
        && Weakest(pool.Where(IsKorvath)) is { } korvath && pool.Find(card => card != korvath && IsDark(card)) is { } partner
        && Bot.Hand.Exists(card => card != korvath && card != partner && !card.IsCode(ScorchveilWake));

    private bool WakeWantsDowager()
    {
        if (!EnemyFearsDowager()) return false;
        if (Bot.Graveyard.Exists(card => IsMurkcrown(card) && IsSpare(card))) return Bot.HasInHandOrInMonstersZoneOrInGraveyard(Korvath);
        List<ClientCard> near = [.. LowestPowerFirst(Bot.Hand.Where(card => card.IsMonster())), .. LowestPowerFirst(Bot.GetMonsters().Where(IsUsable))];
        return near.Find(IsMurkcrown) is { } first && (near.Exists(card => card != first && IsLightOrDark(card)) || Bot.HasInGraveyard(Korvath));
    }

    private bool WakeWantsAshes(List<ClientCard> pool)
    {
        var korvath = Weakest(pool.Where(IsKorvath));
        if (Util.IsTurn1OrMain2() || pool.Find(card => card != korvath && card.IsMonster() && card.Attack >= 2500 && IsUsable(card)) is not { } partner)
            return false;
        if (Enemy.GetMonsterCount() == 0 && IsSpare(partner) && (partner.IsFacedown() || !IsInMonsterZone(partner))) return true;
        return Withstand(AshesAttack(partner)) < Withstand(Util.GetBestPower(Bot));

        int Withstand(int attack) => Enemy.GetMonsters().Count(card => card.GetDefensePower() >= attack);
    }

    private bool CanCompanyAttack() => Util.GetOneEnemyBetterThanMyBest() == null && GravePartners().Any(IsDragon);

    /// <summary>Chooses the fusion monster for Korvath in Lamplight, which returns materials from the banished cards and the graveyard to the deck.</summary>
    private ClientCard? KorvathInLamplightFusionTarget(IList<ClientCard> cards)
    {
        var pool = Bot.Banished.Concat(Bot.Graveyard).Where(card => card.IsFaceup()).ToList();
        var hasKorvath = pool.Exists(IsRealKorvath);
        return CardQueries.FirstOffered(cards,
            (KorvathInFrost, () => hasKorvath && !IsIdNegated(KorvathInFrost)),
            (DragonOfTheChoirLoft, () => Bot.HasInBanished(KorvathsFiddler)),
            (TwinGatecrasher, () => Bot.Banished.Count(card => card.IsFaceup() && IsUsableDarkDragon(card)) + DarkDragonsInGrave() > 1),
            (KorvathInFeathers, () => hasKorvath && Bot.HasInBanished(KorvathsJackdaw)),
            (KorvathInAshes, () => hasKorvath && LamplightWantsAshes(pool)),
            (MurkcrownDowager, () => EnemyFearsDowager(minAttack: 2501) && pool.Exists(IsMurkcrown)),
            (KorvathInCompany, () => hasKorvath && !Bot.HasInExtra(KorvathInEmbers)),
            (KorvathInEmbers, () => !Used(KorvathInEmbers) && !IsIdNegated(KorvathInEmbers) && pool.Exists(IsLight)));
    }

    private bool LamplightWantsAshes(List<ClientCard> pool)
    {
        var threat = Util.GetBestEnemyMonster(onlyFaceup: true)?.GetDefensePower() ?? 0;
        return threat > 0 && threat >= (Util.GetBestBotMonster(onlyATK: true)?.Attack ?? 0)
            && pool.Exists(card => card.Attack >= 2500 && AshesAttack(card) >= threat);
    }

    /// <summary>Chooses the fusion monster for Korvath in Embers, which banishes its materials, if possible from the graveyard.</summary>
    private ClientCard? KorvathInEmbersFusionTarget(IList<ClientCard> cards) => CardQueries.FirstOffered(cards,
        (KorvathInFrost, () => (!WouldBeNegated() && ShouldStopSummoning()) || HasOldExtraCardInGrave()),
        (KorvathInLamplight, EmbersWantsLamplight),
        (TwinGatecrasher, () => !Enemy.IsFieldEmpty() && DarkDragonsInGrave() + (IsEnemyTurn && Bot.GetMonsters().Exists(IsUsableDarkDragon) ? 1 : 0) > 1),
        (KorvathInWhite, () => LeavesTwoToRevive(Bot.Graveyard.Find(IsKorvath), Bot.Graveyard.Find(IsLightSpellcaster))),
        (KorvathInFeathers, () => Bot.HasInGraveyard(KorvathsJackdaw)),
        (MurkcrownDowager, EmbersWantsDowager),
        (KorvathInAshes, () => GravePartners().FirstOrDefault(card => card.Attack >= 2500) is { } partner
            && ((!Util.IsTurn1OrMain2() && Enemy.GetMonsterCount() == 0) || IsSpare(partner))),
        (KorvathInCompany, CanCompanyAttack),
        (DragonOfTheChoirLoft, Always));

    private bool EmbersWantsLamplight()
    {
        if (Used(KorvathInLamplight)) return false;
        var pool = Bot.GetMonsters().Concat(Bot.Graveyard).ToList();
        var hasReal = pool.Exists(IsRealKorvath);
        var korvath = pool.Find(card => IsKorvath(card) && !(hasReal && card.IsOriginalCode(KorvathsShadow)));
        return pool.Exists(card => card != korvath && IsDark(card)) || (Bot.HasInHand(KorvathsJackdaw) && Bot.Hand.Count > 1);
    }

    private bool EmbersWantsDowager()
    {
        var spare = Bot.Graveyard.FindAll(IsSpare);
        return EnemyFearsDowager() && (Weakest(spare.Where(IsMurkcrown)) ?? Weakest(Bot.GetMonsters().Where(IsMurkcrown))) is { } first
            && spare.Exists(card => card != first && IsLightOrDark(card));
    }
}
