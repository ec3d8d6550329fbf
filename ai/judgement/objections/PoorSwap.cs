using Auton.Game;

namespace Kestrel.Bot;

/// <summary>An exchange for nothing better: of the weakest monsters of both players, or of an own one for this card.</summary>
internal sealed class PoorSwap : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var text = now.Texts.Of(move.Card.Data);
        return (text.SwitchesControl && Weakest(now.Bot) >= Weakest(now.Enemy)) || (text.TakesPlaceOfOwn && !HasWeaker(move.Card, now))
            ? "would get nothing better" : null;
    }

    private static int Weakest(ClientField side) => side.GetMonsters().Select(monster => monster.Attack).DefaultIfEmpty().Min();

    /// <summary>True if a monster that could make room for the card is weaker, or gains by leaving.</summary>
    private static bool HasWeaker(ClientCard card, Outlook now) =>
        now.Bot.GetMonsters().Exists(own => own.IsFaceup() && (own.Attack < card.Atk() || now.GainsByDestruction(own)));
}
