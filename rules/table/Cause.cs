namespace Corvane3.Rules;

/// <summary>Why something is done, by whom, and with which card.</summary>
internal readonly record struct Cause(MoveReason Reason, int Player, Card? Card = null)
{
    public static Cause Rule(int player, MoveReason more = 0) => new(MoveReason.Rule | more, player);

    public Cause With(MoveReason more) => this with { Reason = Reason | more };

    public bool Is(MoveReason any) => (Reason & any) != 0;
}
