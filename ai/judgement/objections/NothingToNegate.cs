using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>A negation of one monster of the opponent, while none of them has an effect that works.</summary>
internal sealed class NothingToNegate : Objection
{
    public override bool IsCertain => true;

    public override string? To(Move move, Outlook now)
    {
        var text = now.Texts.Of(move.Card.Data);
        return text.NegatesRival && !(text.NegatesColumn && move.Card.InSpellZone() && now.Enemy.GetSpellCount() > 0)
            && !now.Enemy.GetMonsters().Exists(rival => rival.IsAtWork() && rival.Is(CardType.Effect))
            ? "no monster of the opponent has an effect to negate" : null;
    }
}
