using ArcanSharp.KelWrapper.Enums;
using Corvane3;

namespace Auton.Game.AI;

/// <summary>Queries on any list of cards. Empty zones and cards that the AI has not seen are skipped.</summary>
public static class CardContainer
{
    [Contract] public static int CompareCardAttack(ClientCard cardA, ClientCard cardB) => cardA.Attack.CompareTo(cardB.Attack);

    public static int CompareCardLevel(ClientCard cardA, ClientCard cardB) => cardA.Level.CompareTo(cardB.Level);

    [Contract] public static int CompareCardLink(ClientCard cardA, ClientCard cardB) => cardA.LinkCount.CompareTo(cardB.LinkCount);

    /// <summary>Compares two cards by the power that counts when they are attacked. Null sorts first.</summary>
    [Contract] public static int CompareDefensePower(ClientCard? cardA, ClientCard? cardB)
    {
        if (cardA == null || cardB == null) return (cardA == null ? 0 : 1) - (cardB == null ? 0 : 1);
        return cardA.GetDefensePower().CompareTo(cardB.GetDefensePower());
    }

    public static ClientCard? GetHighestAttackMonster(this IEnumerable<ClientCard?> cards, bool canBeTarget = false) =>
        FaceupMonsters(cards, canBeTarget).MaxBy(card => card.Attack);

    public static ClientCard? GetHighestDefenseMonster(this IEnumerable<ClientCard?> cards, bool canBeTarget = false) =>
        FaceupMonsters(cards, canBeTarget).MaxBy(card => card.Defense);

    public static ClientCard? GetLowestAttackMonster(this IEnumerable<ClientCard?> cards, bool canBeTarget = false) =>
        FaceupMonsters(cards, canBeTarget).MinBy(card => card.Attack);

    [Contract] public static ClientCard? GetLowestDefenseMonster(this IEnumerable<ClientCard?> cards, bool canBeTarget = false) =>
        FaceupMonsters(cards, canBeTarget).MinBy(card => card.Defense);

    public static ClientCard? GetFloodgate(this IEnumerable<ClientCard?> cards, bool canBeTarget = false) =>
        FirstThreat(cards, CardExtension.IsFloodgate, canBeTarget);

    public static ClientCard? GetDangerousMonster(this IEnumerable<ClientCard?> cards, bool canBeTarget = false) =>
        FirstThreat(cards, CardExtension.IsMonsterDangerous, canBeTarget);

    public static ClientCard? GetInvincibleMonster(this IEnumerable<ClientCard?> cards, bool canBeTarget = false) =>
        FirstThreat(cards, CardExtension.IsMonsterInvincible, canBeTarget);

    public static ClientCard? GetShouldBeDisabledBeforeItUseEffectMonster(this IEnumerable<ClientCard?> cards, bool canBeTarget = true) =>
        FirstThreat(cards, CardExtension.IsMonsterShouldBeDisabledBeforeItUseEffect, canBeTarget);

    public static List<ClientCard> GetMonsters(this IEnumerable<ClientCard?> cards) =>
        cards.GetMatchingCards(card => card.IsMonster());

    public static List<ClientCard> GetFaceupPendulumMonsters(this IEnumerable<ClientCard?> cards) =>
        cards.GetMatchingCards(card => card.IsMonster() && card.IsFaceup() && card.HasType(CardType.Pendulum));

    public static bool ContainsMonsterWithLevel(this IEnumerable<ClientCard?> cards, int level) =>
        cards.IsExistingMatchingCard(card => !card.HasType(CardType.Xyz) && card.Level == level);

    [Contract] public static bool ContainsMonsterWithRank(this IEnumerable<ClientCard?> cards, int rank) =>
        cards.IsExistingMatchingCard(card => card.HasType(CardType.Xyz) && card.Rank == rank);

    public static bool ContainsCardWithId(this IEnumerable<ClientCard?> cards, int id) =>
        cards.IsExistingMatchingCard(card => card.IsCode(id));

    public static int GetCardCount(this IEnumerable<ClientCard?> cards, int id) =>
        cards.GetMatchingCardsCount(card => card.IsCode(id));

    public static ClientCard? GetFirstMatchingCard(this IEnumerable<ClientCard?> cards, Func<ClientCard, bool> filter) =>
        Known(cards).FirstOrDefault(filter);

    public static ClientCard? GetFirstMatchingFaceupCard(this IEnumerable<ClientCard?> cards, Func<ClientCard, bool> filter) =>
        Known(cards).FirstOrDefault(card => card.IsFaceup() && filter(card));

    public static List<ClientCard> GetMatchingCards(this IEnumerable<ClientCard?> cards, Func<ClientCard, bool> filter) =>
        [.. Known(cards).Where(filter)];

    public static int GetMatchingCardsCount(this IEnumerable<ClientCard?> cards, Func<ClientCard, bool> filter) =>
        Known(cards).Count(filter);

    public static bool IsExistingMatchingCard(this IEnumerable<ClientCard?> cards, Func<ClientCard, bool> filter, int count = 1) =>
        cards.GetMatchingCardsCount(filter) >= count;

    /// <summary>Lists all ways to take <paramref name="k"/> elements, in the order of their places. Evaluated lazily.</summary>
    public static IEnumerable<IEnumerable<T>> GetCombinations<T>(IEnumerable<T> elements, int k)
    {
        if (k == 0) return [[]];
        return elements.SkipLast(k - 1).SelectMany((element, i) => // behind the last of these too few are left
            GetCombinations(elements.Skip(i + 1), k - 1).Select(rest => rest.Prepend(element)));
    }

    private static IEnumerable<ClientCard> Known(IEnumerable<ClientCard?> cards) =>
        cards.OfType<ClientCard>().Where(card => card.Data != null);

    private static IEnumerable<ClientCard> FaceupMonsters(IEnumerable<ClientCard?> cards, bool canBeTarget) =>
        Known(cards).Where(card => card.IsMonster() && card.IsFaceup() && !(canBeTarget && card.IsShouldNotBeTarget()));

    private static ClientCard? FirstThreat(IEnumerable<ClientCard?> cards, Func<ClientCard, bool> isThreat, bool canBeTarget) =>
        cards.GetFirstMatchingFaceupCard(card => isThreat(card) && !(canBeTarget && card.IsShouldNotBeTarget()));
}
