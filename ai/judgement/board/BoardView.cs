using Auton.Game;

namespace Kestrel.Bot;

/// <summary>A light copy of both sides of the field, on which moves are simulated.</summary>
public sealed class BoardView(SideView own, SideView other)
{
    public SideView Bot => own;
    public SideView Enemy => other;

    /// <summary>Points for effects that the view cannot show, such as a search or a negation.</summary>
    public float Bonus { get; set; }

    public static BoardView From(ClientField bot, ClientField enemy, int unknownPower) => new(SideView.Of(bot, unknownPower), SideView.Of(enemy, unknownPower));

    public BoardView Clone() => new(own.Clone(), other.Clone()) { Bonus = Bonus };

    /// <summary>Returns a changed copy; this view stays as it is.</summary>
    public BoardView With(Action<BoardView> edit)
    {
        var copy = Clone();
        edit(copy);
        return copy;
    }
}
