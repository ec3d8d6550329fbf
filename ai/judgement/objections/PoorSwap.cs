using Auton.Game;

namespace Kestrel.Bot;

/// <summary>An exchange of the weakest monsters of both players for nothing better.</summary>
internal sealed class PoorSwap : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.Texts.Of(move.Card.Data).SwitchesControl && Weakest(now.Bot) >= Weakest(now.Enemy) ? "would get nothing better" : null;

    private static int Weakest(ClientField side) => side.GetMonsters().Select(monster => monster.Attack).DefaultIfEmpty().Min();
}
