using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

internal sealed class ThrownAway : Folly
{
    private readonly bool[] couldSet = new bool[2];

    public override string Sentence => "A spell or trap is discarded for the hand limit, though the last main phase offered to set one. "
        + "Not counted: a field spell that would replace another.";

    public override void OnCommand(in SelectIdleCmd offered, CommandAnswer answer)
    {
        var own = Duel.Table[offered.Player];
        couldSet[offered.Player] = offered.SpellSets.ToArray()
            .Any(card => own.Spells[Side.FieldZone] is null || !own.Hand[card.Place.Sequence].Printed.Is(CardType.Field));
    }

    public override void OnChoice(CardChoice choice)
    {
        var isForLimit = choice.Hint == HintMsg.Discard && Duel.Phase == DuelPhase.End && Duel.Chain.Links.Count == 0 && choice.Player == Duel.TurnPlayer;
        if (isForLimit && couldSet[choice.Player] && choice.Chosen.FirstOrDefault(card => !card.IsMonster) is { } thrown) Note(choice.Player, NameOf(thrown));
    }
}
