namespace Kestrel.Bot;

/// <summary>A second card against an attack that the last one already answers.</summary>
internal sealed class SecondAnswer : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.Enemy.BattlingMonster != null && now.OwnLink is { } own && now.Texts.Of(own.Data).AnswersAttack && move.Text.AnswersAttack
            ? "the attack is answered already" : null;
}
