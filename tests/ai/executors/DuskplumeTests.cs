using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.DuskplumeExecutor.CardId;

namespace Corvane3.Tests.Ai;

/// <summary>A decision of Duskplume that duels do not show.</summary>
public sealed class DuskplumeTests
{
    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    [InlineData(4, false)]
    public void The_funeral_takes_exactly_three_rooks(int rooks, bool activates) => Assert.Equal(
        activates ? $"Activate {ThreeForAFuneral}" : "Pass",
        Scene.For("Duskplume").Card(ThreeForAFuneral, CardType.Trap).Spells(ThreeForAFuneral)
            .Monsters([.. Enumerable.Repeat(DuskplumeLatecomer, rooks)]).Chain(ThreeForAFuneral));
}
