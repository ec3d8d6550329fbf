using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>An effect that turns or negates a monster or places a counter on one, while the opponent has none for it.</summary>
internal sealed class TouchesOnlyOwn : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var text = move.Text;
        var negates = text.NegatesMonster && !HasJustCome();
        return (text.MarksMonster || text.TurnsMonster || negates) && !now.Enemy.GetMonsters().Exists(IsTarget) ? "could only touch own monsters" : null;

        bool IsTarget(ClientCard rival) => rival.IsFaceup()
            && (text.MarksMonster || (negates ? rival.Is(CardType.Effect) && !rival.IsDisabled() : !rival.HasType(CardType.Link)));

        // What a monster does on its arrival is another effect, which the main phase has not offered.
        bool HasJustCome() => now.Duel.LastSummonedCards.Contains(move.Card) && !now.Duel.MainPhase.ActivableCards.Contains(move.Card);
    }
}
