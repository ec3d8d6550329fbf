namespace Kestrel.Bot;

/// <summary>An attack in which both monsters would fall, while another one that is ready would win that fight.</summary>
internal sealed class NeedlessTrade : Objection
{
    public override string? To(Move move, Outlook now) =>
        move is { Target: { } target, Attack.Outcome.IsEvenTrade: true }
        && now.ReadyAttackers.Exists(own => !own.Attacked && own.Attack > target.GetDefensePower()) ? "a stronger monster can win the fight" : null;
}
