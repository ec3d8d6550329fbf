using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

internal sealed class LateEquip : Folly
{
    private readonly HashSet<Card> early = [];

    public override string Sentence => "An equip spell that could have been played before the battle phase is played after it, on a monster that has attacked.";

    public override void OnCommand(in SelectIdleCmd offered, CommandAnswer answer)
    {
        if (Duel.Phase != DuelPhase.Main1) return;
        early.Clear();
        foreach (var entry in offered.Effects)
        {
            var card = Duel.Table.At(entry.Place.Controller, entry.Place.Location, entry.Place.Sequence);
            if (card?.Printed.Is(CardType.Equip) == true) early.Add(card);
        }
    }

    public override void OnResolved(ChainedEffect effect)
    {
        if (Duel.Phase != DuelPhase.Main2 || effect is not { Source: { } source, Targets: [{ AttacksThisTurn: > 0 } target] }) return;
        if (target.Controller == effect.Player && early.Contains(source)) Note(effect.Player, $"{NameOf(source)} for {NameOf(target)}");
    }
}
