using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>An effect that turns a monster, while the opponent has none that can be turned.</summary>
internal sealed class TurnsOnlyOwn : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.Texts.Of(move.Card.Data).TurnsMonster && !now.Enemy.GetMonsters().Exists(rival => rival.IsFaceup() && !rival.HasType(CardType.Link))
            ? "could only turn own monsters" : null;
}
