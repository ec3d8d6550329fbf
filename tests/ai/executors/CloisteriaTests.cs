using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CloisteriaExecutor.CardId;

namespace Corvane3.Tests.Ai;

public sealed class CloisteriaTests
{
    [Theory]
    [InlineData(800, false)]
    [InlineData(801, true)]
    public void A_pair_is_called_only_while_it_can_be_paid_for(int lifePoints, bool activates)
    {
        var answer = Scene.For("Cloisteria").Card(CloisteriaTwoByTwo, CardType.Trap)
            .Lp(lifePoints, 8000).Spells(CloisteriaTwoByTwo).Idle(activate: CloisteriaTwoByTwo);
        Assert.Equal(activates, answer == $"Activate {CloisteriaTwoByTwo}");
    }
}
