using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>The numbers of both sides: cards in each pile, total attack, and the summons of this turn.</summary>
public sealed class FieldDetailBoard : Component, IFlat
{
    private static readonly CardLocation[] Piles = [CardLocation.Hand, CardLocation.Deck, CardLocation.Extra, CardLocation.Grave, CardLocation.Removed];

    public Node Near { get; set; } = null!;

    public Node Far { get; set; } = null!;

    /// <summary>The headings for a player: "you" and "rival".</summary>
    public Node Sides { get; set; } = null!;

    /// <summary>The headings for those who only watch.</summary>
    public Node Names { get; set; } = null!;

    public Label NearName { get; set; } = null!;

    public Label FarName { get; set; } = null!;

    public void Refresh(DuelSession session)
    {
        var state = session.State;
        (NearName.Text, FarName.Text) = (session.Cast.WatchedName(0) ?? "", session.Cast.WatchedName(1) ?? "");
        Names.Active = NearName.Text.Length > 0 && FarName.Text.Length > 0;
        Sides.Active = !Names.Active;
        Fill(Near, [.. CountPiles(state, 0), state.GetAllAtk(true), state.Sides[0].SummonCount, state.Sides[0].SpSummonCount]);
        Fill(Far, [.. CountPiles(state, 1), state.GetAllAtk(false), state.Sides[1].SummonCount, state.Sides[1].SpSummonCount]);
    }

    private static IEnumerable<long> CountPiles(DuelState state, int side) => Piles.Select(pile => (long)state.Cards.GetLocationCardCount(pile, side));

    private static void Fill(Node column, long[] numbers)
    {
        foreach (var (cell, number) in column.Children.Zip(numbers)) cell.Get<Label>()!.Text = $"{number}";
    }
}
