using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Which fusion monster can be made of which materials.
public sealed partial class KorvathExecutor
{
    private const int AnyFusion = 0;

    /// <summary>The highest power of a monster that is used as material. Stronger ones are worth more than the fusion monster.</summary>
    private const int MaxMaterialPower = 2500;

    private sealed record FusionPlan(ClientCard Monster, List<ClientCard> Materials);

    /// <summary>Finds materials in a pool, with at least one of the required cards if there are any. Null if that is impossible.</summary>
    private delegate List<ClientCard>? Solver(List<ClientCard> pool, List<ClientCard> required);

    private static Func<ClientCard, bool> Usable(Func<ClientCard, bool> test) => card => IsUsable(card) && test(card);

    private List<ClientCard> MaterialsByAttack() => Materials(card => card.Attack);

    private List<ClientCard> MaterialsByPower() => Materials(card => card.GetDefensePower());

    private List<ClientCard> Materials(Func<ClientCard, int> strength) =>
    [
        .. Bot.GetMonsters().Where(card => strength(card) <= MaxMaterialPower && IsUsable(card)),
        .. Bot.Hand.Where(card => card.IsMonster() && !IsReservedForSummon(card)),
    ];

    /// <summary>The best fusion summon with the Fiddler, or null.</summary>
    private FusionPlan? FindFiddlerFusion(IList<ClientCard> canSummonList, int mustSummonId, List<ClientCard> pool, List<ClientCard> required) =>
        Plan(canSummonList, mustSummonId, pool, required,
            (DragonOfTheChoirLoft, Pair(card => card.IsCode(KorvathsFiddler), Usable(IsLightOrDark))),
            (KorvathInWhite, Pair(IsKorvath, Usable(IsLightSpellcaster), _ => IsWhiteWorthFusing())),
            (KorvathInFrost, Pair(IsKorvath, Usable(card => card.IsExtraCard()), _ => !WouldBeBanished() && !HasFrost)),
            (KorvathInEmbers, Pair(IsKorvath, Usable(IsLight))),
            (KorvathInLamplight, Pair(IsKorvath, Usable(IsDark), LeavesDiscard)),
            (MurkcrownDowager, Pair(IsMurkcrown, Usable(IsLightOrDark))),
            (TwinGatecrasher, Pair(IsUsableDarkDragon, IsUsableDarkDragon)));

    /// <summary>The best fusion summon with the Encore, or null.</summary>
    private FusionPlan? FindEncoreFusion(IList<ClientCard> canSummonList, int mustSummonId, List<ClientCard> pool, List<ClientCard> required) =>
        Plan(canSummonList, mustSummonId, pool, required,
            (KorvathInFrost, Pair(IsKorvath, Usable(card => card.IsExtraCard()), _ => !HasFrost)),
            (KorvathInLamplight, Pair(IsKorvath, Usable(IsDark), pair => !HasFrost && LeavesDiscard(pair) && !Used(KorvathInLamplight))),
            (ThreeInOneCoat, (cards, _) => FindCoatMaterialForEncore(cards)),
            (MurkcrownDowager, Pair(IsMurkcrown, Usable(IsLightOrDark))),
            (TwinGatecrasher, Pair(IsUsableDarkDragon, IsUsableDarkDragon)),
            (KorvathInWhite, Pair(IsKorvath, Usable(IsLightSpellcaster), pair => Revivable(Enemy).Count + Bot.Graveyard.Except(pair).Count() > 1)));

    private static FusionPlan? Plan(
        IList<ClientCard> fusions, int wanted, List<ClientCard> pool, List<ClientCard> required, params (int Code, Solver Solve)[] recipes)
    {
        foreach (var (code, solve) in recipes.Where(recipe => wanted == AnyFusion || recipe.Code == wanted))
            if (FirstOf(fusions, code) is { } monster && solve(pool, required) is { } materials) return new FusionPlan(monster, materials);
        return null;
    }

    /// <summary>Creates a recipe with two materials. A pair found without required cards counts as selected until the next chain link has resolved.</summary>
    private Solver Pair(Func<ClientCard, bool> first, Func<ClientCard, bool> second, Func<List<ClientCard>, bool>? accepts = null) => (pool, required) =>
    {
        var pairs = required.Count == 0 ? PairsOf(pool)
            : required.SelectMany(must => pool.Where(card => card != must), (must, card) => new List<ClientCard> { must, card });
        var found = pairs.FirstOrDefault(pair =>
            ((first(pair[0]) && second(pair[1])) || (second(pair[0]) && first(pair[1]))) && accepts?.Invoke(pair) != false);
        if (found != null && required.Count == 0) selectedFusionMaterial.AddRange(found);
        return found;
    };

    private static IEnumerable<List<ClientCard>> PairsOf(List<ClientCard> cards) =>
        cards.SelectMany((_, i) => cards.Skip(i + 1), (a, b) => new List<ClientCard> { a, b });

    /// <summary>Lists all sets of one card from the first list and two from the second, with different names.</summary>
    private static IEnumerable<List<ClientCard>> Triples(List<ClientCard> singles, List<ClientCard> doubles) =>
        singles.SelectMany(_ => PairsOf(doubles), (single, pair) => (List<ClientCard>)[single, .. pair])
            .Where(triple => !PairsOf(triple).Any(pair => pair[0].IsCode(pair[1].Id) || pair[1].IsCode(pair[0].Id)));

    private bool LeavesDiscard(List<ClientCard> materials) => Bot.Hand.Except(materials).Any();

    private static List<ClientCard> Revivable(ClientField side) => side.GetGraveyardMonsters().FindAll(card => card.IsCanRevive());

    /// <summary>True if Korvath in White is worth summoning: there are two monsters for its effect, or it is needed for its attack alone.</summary>
    private bool IsWhiteWorthFusing() =>
        !WouldBeBanished() || Revivable(Bot).Count + Revivable(Enemy).Count > 1
        || (IsMainPhaseEnding && Util.GetOneEnemyBetterThanValue(Card.GetDefensePower()) != null && Util.GetOneEnemyBetterThanValue(3000) == null);

    /// <summary>
    /// Materials for Three in One Coat with the Encore, or null. It destroys a card for each material from the field, so two come from there only if
    /// there are two to destroy.
    /// </summary>
    private List<ClientCard>? FindCoatMaterialForEncore(List<ClientCard> materialList)
    {
        var targets = Enemy.GetMonsterCount() + Enemy.GetSpells().Count(card => card.Type is not (CardType.Spell or CardType.Trap));
        if (targets == 0 || NegatedAsMonsterOnField) return null;
        var field = WeakestFirst(materialList.Where(IsInMonsterZone));
        var others = WeakestFirst(materialList.Where(card => IsInGrave(card) || IsInHand(card)));
        return (targets > 1 ? Triples(others, field).FirstOrDefault() : null) ?? Triples(field, others).FirstOrDefault();
    }

    /// <summary>Materials for Three in One Coat with the Wake, with a dragon among them; empty if that is impossible.</summary>
    private List<ClientCard> FindCoatMaterialForWake()
    {
        var targets = Enemy.GetFieldCount();
        var field = LowestPowerFirst(Bot.GetMonsters().Where(card => card.GetDefensePower() <= MaxMaterialPower && IsUsable(card)));
        var hand = LowestPowerFirst(Bot.Hand.Where(card => card.IsMonster()));
        var triples = targets >= 2 && field.Count >= 2 ? Triples(hand, field) : targets == 1 || field.Count == 1 ? Triples(field, hand) : [];
        return triples.FirstOrDefault(triple => triple.Exists(IsDragon)) ?? [];
    }

    /// <summary>True if Korvath could be fused with an enemy monster now, with a cost other than <paramref name="exceptCost"/>.</summary>
    private bool CanFuseKorvath(ClientCard? exceptCost = null) => KorvathPartners(exceptCost).Count > 0;

    private List<ClientCard> KorvathPartners(ClientCard? exceptCost = null)
    {
        var discards = Bot.Hand.Count(card => card != exceptCost);
        if (discards == 0 || Enemy.GetMonsterCount() == 0 || NegatedAsMonsterOnField || Used(Korvath) || usedAlms) return [];
        var mayFrost = !HasFrost && !Bot.HasInSpellZone(KorvathInFrost);
        (int Fusion, Predicate<ClientCard> Fits)[] recipes =
        [
            (KorvathInFrost, card => mayFrost && card.IsExtraCard()),
            (KorvathInCompany, IsDragon),
            (KorvathInEmbers, IsLight),
            (KorvathInWhite, IsLightSpellcaster),
            (KorvathInLamplight, card => discards >= 2 && IsDark(card)),
            (TwinGatecrasher, IsUsableDarkDragon),
            (KorvathInAshes, card => card.Attack >= 2500),
            (KorvathInFeathers, card => card.HasRace(CardRace.Beast | CardRace.BeastWarrior | CardRace.WindBeast)),
            (KorvathInIron, card => enemyPlaceThisTurn.Contains(card) && card.IsSpecialSummoned && card.GetDefensePower() >= Util.GetBestPower(Bot)),
        ];
        var monsters = HighestPowerFirst(FaceupEnemies.Where(IsUsable));
        foreach (var (fusion, fits) in recipes.Where(recipe => Bot.HasInExtra(recipe.Fusion)))
            if (monsters.FindAll(fits) is [var strongest, ..] all) return fusion == KorvathInCompany ? all : [strongest];
        return [];
    }

    /// <summary>True if there are several enemy monsters to use as material, or one that is a threat.</summary>
    private bool AreWorthTaking(List<ClientCard> partners) => partners is [var first, ..]
        && (partners.Count > 1 || first.IsExtraCard() || first.HasType(CardType.Ritual) || first.IsFloodgate() || first.IsOneForXyz()
            || Util.GetWorstBotMonster()?.GetDefensePower() < first.Attack);

    /// <summary>True if Korvath should be summoned from the graveyard, to take good materials from the enemy or as the last chance of the turn.</summary>
    private bool ShouldReviveKorvath() =>
        !isSummoningKorvath && KorvathPartners() is [_, ..] partners && (AreWorthTaking(partners) || (IsEnemyEndPhase && Duel.LastChainPlayer == -1));
}
