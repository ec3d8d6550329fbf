using Corvane3.Duel;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;

namespace Corvane3.Tests.Client;

public sealed class PlayableGuideTests
{
    [Fact]
    public void Only_the_last_wish_survives_a_burst_and_a_waiting_side_is_reminded()
    {
        using var game = new TestGame();
        var (near, far) = (Marker("near"), Marker("far"));
        var guide = new Node("Guide", game.Tree.Root).Add<PlayableGuide>();
        guide.Load(near.Node, far.Node);

        guide.Set(me: true);
        game.Wait(0.1);
        guide.Set(me: false);
        game.Wait(0.5);
        Assert.Equal(("Shown", "Shown"), (near.Current().State, far.Current().State));
        game.Wait(1);
        Assert.Equal(("Hidden", "Shown"), (near.Current().State, far.Current().State));
        game.Wait(9);
        Assert.True(far.Current().Time < 1);

        guide.End();
        game.Wait(1);
        Assert.Equal(("Hidden", "Hidden"), (near.Current().State, far.Current().State));

        Animator Marker(string side) => game.Program.Library.Make($"duel/PlayableGuide_c001_{side}", game.Tree.Root).Get<Animator>()!;
    }
}
