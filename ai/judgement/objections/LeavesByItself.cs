using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI.Enums;

namespace Kestrel.Bot;

/// <summary>An answer to what an Aeonward does in the standby phase, when it leaves the field by itself.</summary>
internal sealed class LeavesByItself : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.Duel.Phase == DuelPhase.Standby && now.LastLink?.IsCode(Aeonward.Codes) == true ? "it leaves by itself" : null;
}
