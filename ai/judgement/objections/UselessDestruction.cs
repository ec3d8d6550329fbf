using Auton.Game;
using static Corvane3.Duel.ArcanSharp.CardDeeds;

namespace Kestrel.Bot;

/// <summary>An effect that only destroys, as far as is known, while the opponent has only what it cannot destroy or what leaves anyway.</summary>
internal sealed class UselessDestruction : Objection
{
    public override bool IsCertain => true;

    public override string? To(Move move, Outlook now)
    {
        if (move.Card.Data is not { } data || !(data.OnlyDestroys || now.Memory.WasVain(move.Card, move.Effect))) return null;
        List<ClientCard> targets =
        [
            .. (data.Category & DestroysMonsters) != 0 ? now.Enemy.GetMonsters().Where(card => card.IsFaceup() || !now.Texts.Of(data).HitsOnlyOpen) : [],
            .. (data.Category & DestroysSpells) != 0 ? now.Enemy.GetSpells() : [],
        ];
        return targets.Count > 0 && targets.TrueForAll(card => !now.CanDestroy(move.Card, card))
            ? "nothing there is left to destroy" : null;
    }
}
