namespace Kestrel.Bot;

/// <summary>An equip spell that gives attack, for a turn in which nobody attacks any more. Others protect their monster at any time.</summary>
internal sealed class IdleEquip : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.IsEquipping && move.Text.EquipGain(isNormal: false) > 0 && !now.IsAttackAhead
            && !now.Bot.GetMonsters().Exists(now.CanRise)
            ? "equip: nobody attacks this turn" : null;
}
