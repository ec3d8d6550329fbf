using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>An equip spell for a monster that may soon be material.</summary>
internal sealed class EquipBeforeSummon : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.IsEquipping
        && now.Duel.MainPhase.SpecialSummonableCards.Exists(other => other.Location == CardLocation.Extra && now.SpSummonScore(other).Score > 0)
            ? "equip: after the summon" : null;
}
