using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

internal sealed class OwnMonsterDestroyed : Folly
{
    private const int Strong = 1500, ByEffect = (int)(MoveReason.Destroy | MoveReason.Effect);

    private readonly List<(int Player, NamedCard Card, bool IsScale)> destroyed = [];

    public override string Sentence =>
        $"A player's effect destroys his own monster with {Strong} ATK or more, and takes nothing from the opponent. Not counted if the monster speaks of "
        + "being destroyed, or if the duel is over.";

    public override void OnChained(ChainedEffect effect) => destroyed.Clear();

    public override void OnMove(in Move move)
    {
        if (move.From.Location is not (CardLocation.MonsterZone or CardLocation.SpellZone) || (move.Reason & ByEffect) != ByEffect) return;
        if (NamedCard.Get(move.Code) is { } card) destroyed.Add((move.From.Controller, card, move.From.Location != CardLocation.MonsterZone));
    }

    public override void OnResolved(ChainedEffect effect)
    {
        var isOver = Duel.Table[1 - effect.Player].LifePoints <= 0;
        if (!isOver && effect is { Source: { } source, Effect.IsMandatory: false } && destroyed.TrueForAll(one => one.Player == effect.Player))
        {
            var lost = destroyed.Find(one =>
                !one.IsScale && one.Card.Attack >= Strong && one.Card.Id != source.Code && !one.Card.Description.Contains("destroyed")).Card;
            if (lost is not null) Note(effect.Player, $"{lost.Name} {lost.Attack} by {NameOf(source)}");
        }
        destroyed.Clear();
    }
}
