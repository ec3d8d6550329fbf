using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

/// <summary>A monster stands in attack position before a stronger one at the end of the turn, need not, and dies of it in the next.</summary>
internal abstract class DiesInAttackPosition : Folly
{
    private readonly Dictionary<Card, (int Attack, HashSet<Card> Killers)> exposed = [];

    public override void OnTurnOver(int player)
    {
        exposed.Clear();
        foreach (var card in Watch.MonstersOf(player).Where(card => card.Position == CardPosition.FaceUpAttack && !card.Printed.Is(CardType.Link)))
        {
            var attack = Duel.Values.Attack(card);
            var killers = Watch.MonstersOf(1 - player).Where(other => other.IsFaceUp && Duel.Values.Attack(other) > attack).ToHashSet();
            if (killers.Count > 0 && card.AttacksThisTurn == 0 && Counts(card)) exposed[card] = (attack, killers);
        }
    }

    public override void OnFought(Fight fight)
    {
        if (fight is not { Target: { } target, Battle: { } battle, IsDisturbed: false } || !exposed.TryGetValue(target, out var was)) return;
        var owner = 1 - fight.Player;
        if (battle.Target.Destroyed == 0 || fight.Damage[owner] == 0 || battle.Target.Attack != was.Attack || !was.Killers.Contains(fight.Attacker)) return;
        var end = Duel.Table[owner].LifePoints <= 0 ? ", and lost" : "";
        Note(owner, $"{NameOf(target)} {was.Attack} before {NameOf(fight.Attacker)} {battle.Attacker.Attack}{end}");
    }

    protected abstract bool Counts(Card card);

    /// <summary>It was summoned or turned this turn, so it can't be turned again.</summary>
    protected bool IsNew(Card card) => card.ArrivedInTurn == Duel.Turn || card.Has(CardStatus.ChangedPosition);
}
