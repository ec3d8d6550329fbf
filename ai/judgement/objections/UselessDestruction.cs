using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

/// <summary>An effect that only destroys, as far as is known, while the opponent has nothing but what it cannot destroy.</summary>
internal sealed class UselessDestruction : Objection
{
    public override bool IsCertain => true;

    public override string? To(Move move, Outlook now)
    {
        if (move.Card.Data is not { } data || !(data.OnlyDestroys || now.Memory.WasVain(move.Card, move.Effect))) return null;
        List<ClientCard> targets =
        [
            .. (data.Category & NamedCard.DestroysMonsters) != 0 ? now.Enemy.GetMonsters() : [],
            .. (data.Category & NamedCard.DestroysSpells) != 0 ? now.Enemy.GetSpells() : [],
        ];
        return targets.Count > 0 && targets.TrueForAll(now.Memory.IsDestructionProof) ? "nothing there can be destroyed" : null;
    }
}
