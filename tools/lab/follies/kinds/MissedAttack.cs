using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

internal sealed class MissedAttack : Folly
{
    public override string Sentence =>
        "The opponent has neither a monster nor a set card, but a monster in attack position that could attack rests, though not one that would have won.";

    public override void OnAttacksOver(int player, IReadOnlyList<Card> able)
    {
        var enemy = Duel.Table[1 - player];
        if (Watch.MonstersOf(1 - player).Any() || enemy.Spells.OfType<Card>().Any(card => card.IsFaceDown)) return;
        if (Duel.Values.Is(Change.NoBattleDamage, 1 - player)) return;
        if (able.Sum(Duel.Values.Attack) >= enemy.LifePoints) return;
        var best = able.Where(card => card.Position == CardPosition.FaceUpAttack).Select(Duel.Values.Attack).DefaultIfEmpty().Max();
        if (best > 0) Note(player, $"{best} points");
    }
}
