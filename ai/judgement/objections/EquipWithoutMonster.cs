namespace Kestrel.Bot;

/// <summary>An equip spell, while only an opponent's monster could wear it.</summary>
internal sealed class EquipWithoutMonster : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.IsEquipping && now.Bot.GetMonsterCount() == 0 ? "no equip target" : null;
}
