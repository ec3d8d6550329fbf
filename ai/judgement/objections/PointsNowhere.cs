using Auton.Game;

namespace Kestrel.Bot;

/// <summary>
/// A Link Monster that does nothing without a monster that it points to, while its arrows would lead nowhere. Only a rival that no other beats is worth it.
/// </summary>
internal sealed class PointsNowhere : Objection
{
    private const int ExtraZone = 5;
    private const int MainZones = 0x1F;

    public override string? To(Move move, Outlook now)
    {
        if (move.Card.Data is not { } data || !move.Text.NeedsPointedMonster || LinkArrows.ZonesFrom(ExtraZone, data.LinkMarker) != 0) return null;
        if (now.Bot.GetMonsters().Exists(own => (own.GetLinkedZones() & MainZones) != 0)) return null;
        var (attack, best) = (now.AttackOnField(move.Card), now.ReadyAttackers.FirstOrDefault()?.Attack ?? 0);
        return now.CanStillAttack && now.Enemy.GetMonsters().Exists(IsNewPrey) ? null : "would point to nobody";

        bool IsNewPrey(ClientCard rival) => rival.IsSeen() && rival.GetDefensePower() < attack && rival.GetDefensePower() >= best;
    }
}
