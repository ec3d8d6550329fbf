using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.AuralithExecutor.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class AuralithExecutor
{
    /// <summary>Calculates what a pair of scales can summon, and converts between cards and codes.</summary>
    internal static class Func
    {
        public static bool PendulumActivate(int desc, ClientCard card) => desc == PlaceScaleDescription && card.Location == CardLocation.Hand;

        /// <summary>True if the card itself is being played, not an effect of it.</summary>
        public static bool SpellActivate(ClientCard card) =>
            card.Location == CardLocation.Hand || (card.Location == CardLocation.SpellZone && card.IsFacedown());

        /// <summary>The values of the left and the right scale, -1 for an empty zone.</summary>
        public static int[] GetPScales(ClientField bot) =>
            [bot.SpellZone[0] is { } left && CanBeScale(left) ? left.RScale : -1, bot.SpellZone[4] is { } right && CanBeScale(right) ? right.LScale : -1];

        /// <summary>The monsters that two scales could summon, or null if the cards are not a pair of scales.</summary>
        public static List<ClientCard>? GetPSpSummonMonster(ClientField bot, ClientCard? lcard, ClientCard? rcard)
        {
            if (lcard == null || rcard == null || !CanBeScale(lcard) || !CanBeScale(rcard)) return null;
            var (low, high) = (Math.Min(lcard.RScale, rcard.LScale), Math.Max(lcard.RScale, rcard.LScale));
            return [.. bot.Hand.Concat(bot.ExtraDeck.Where(card => card.IsFaceup())).Where(card =>
                card != lcard && card != rcard && card.IsMonster() && card.Level > low && card.Level < high && !card.IsCode(PitchStone))];
        }

        /// <summary>True if the card would be the first scale, or would complete a pair that can summon something.</summary>
        public static bool IsActivateScale(ClientField bot, ClientCard card) => (bot.SpellZone[0], bot.SpellZone[4]) switch
        {
            (null, null) => true,
            ({ } left, null) => GetPSpSummonMonster(bot, left, card) is { Count: > 0 },
            (null, { } right) => GetPSpSummonMonster(bot, card, right) is { Count: > 0 },
            _ => false,
        };

        /// <summary>For each code, the first card that has it, in the order of the codes.</summary>
        public static List<ClientCard> CardsIdToClientCards(IEnumerable<int> cardsId, IEnumerable<ClientCard> cardsList) =>
            [.. cardsId.Distinct().Select(id => cardsList.FirstOrDefault(card => card.IsCode(id))).OfType<ClientCard>()];

        public static IEnumerable<int> GetCardsRepeatCardsId(IEnumerable<ClientCard> cards) =>
            cards.CountBy(card => card.Id).Where(code => code.Value > 1).Select(code => code.Key);

        private static bool CanBeScale(ClientCard card) => IsPendulum(card) && !(card.IsOnField() && card.IsFacedown());
    }
}
