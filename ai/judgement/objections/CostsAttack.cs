using Auton.Game;

namespace Kestrel.Bot;

/// <summary>A monster that cannot attack this turn, and takes the place of one that can. It can still come after the battle.</summary>
internal sealed class CostsAttack : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var (text, own, ready) = (move.Text, now.Bot.GetMonsters(), now.ReadyAttackers);
        return text is { ArrivesByTribute: true, ArrivesTired: true } && own.Count > 0 && own.TrueForAll(IsAttackAhead) ? "its tribute attacks first" : null;

        bool IsAttackAhead(ClientCard card) => ready.Contains(card) && (now.HasAttack(card) || now.WillPassMonsters(card))
            && !(card.SummonTurn == now.Duel.Turn && now.Texts.Of(card.Data).ArrivesTired);
    }
}
