using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Tests.Ai;

public class ExecutorTests
{
    [Fact]
    public void Activates_what_is_offered() =>
        Assert.Equal("Activate 98380593", Scene.For("Test").Lp(7999, 8000).Card(98380593, CardType.Spell).Hand(98380593).Idle(activate: 98380593));
}
