using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>An effect that turns a monster or places a counter on one, while the opponent has none for it.</summary>
internal sealed class TouchesOnlyOwn : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var text = now.Texts.Of(move.Card.Data);
        return (text.MarksMonster || text.TurnsMonster) && !now.Enemy.GetMonsters().Exists(IsTarget) ? "could only touch own monsters" : null;

        bool IsTarget(ClientCard rival) => rival.IsFaceup() && (text.MarksMonster || !rival.HasType(CardType.Link));
    }
}
