using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>A second scale beside which no monster could be summoned.</summary>
internal sealed class NarrowScales : Objection
{
    public override string? To(Move move, Outlook now)
    {
        return move.Card.IsScaleInHand() && now.Bot.GetSpells().Exists(LeavesNoRoom) ? "no room between the scales" : null;

        bool LeavesNoRoom(ClientCard scale) =>
            scale.IsFaceup() && scale.Is(CardType.Pendulum) && Math.Abs(scale.Data!.LScale - move.Card.Data!.LScale) < 2;
    }
}
