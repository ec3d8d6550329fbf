using Auton.Game;

namespace Kestrel.Bot;

/// <summary>An effect that begins by destroying an own card, while a strong monster is the least that it could take.</summary>
internal sealed class SpendsStrong : Objection
{
    private const int StrongAttack = 1500;

    public override string? To(Move move, Outlook now)
    {
        return now.Texts.Of(move.Card.Data).DestroysOwnFirst && now.Bot.GetMonsters().FindAll(IsOther) is { Count: > 0 } others
            && others.TrueForAll(card => card.Attack >= StrongAttack && !now.GainsByDestruction(card)) ? "would cost a strong monster" : null;

        bool IsOther(ClientCard card) => card != move.Card;
    }
}
