using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>A negation of all monsters, while the opponent shows none that has an effect. It can wait for one.</summary>
internal sealed class DimsOnlyOwn : Objection
{
    public override string? To(Move move, Outlook now) => move.Text.NegatesAllMonsters
        && !now.Enemy.GetMonsters().Exists(rival => rival.IsFaceup() && rival.Is(CardType.Effect) && !rival.IsDisabled())
        ? "would negate no monster of the opponent" : null;
}
