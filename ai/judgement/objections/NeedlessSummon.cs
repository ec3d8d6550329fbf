namespace Kestrel.Bot;

/// <summary>A summon that takes monsters whose attacks win the duel now.</summary>
internal sealed class NeedlessSummon : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.CostOf(move) > 0 && now.Battle().Wins ? "the field wins as it is" : null;
}
