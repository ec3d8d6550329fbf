using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;
using Kestrel.Duel;
using Kestrel.Tournament;

namespace Corvane3.Tests.Client;

public sealed class DuelStatsTests : IDisposable
{
    private readonly TestDuel duel = new();

    public void Dispose() => duel.Dispose();

    [Theory]
    [InlineData(0, 0, 1, true, false)]
    [InlineData(1, 0, 1, false, false)]
    [InlineData(1, 0, 4, true, false)]
    [InlineData(1, 2, 1, false, true)]
    public void Each_message_counts_once_for_the_side_that_it_concerns(int me, int winner, int reason, bool win, bool draw)
    {
        DuelStatsRecorder.Arm("Ann", null, "Bob", "bob");
        duel.Start(me);
        var foe = 1 - me;
        duel.Send(new Damage(foe, 2500));
        duel.Send(new Damage(foe, 1000));
        duel.Send(new Recover(foe, 300));
        duel.Send(new PayLpCost(me, 800));
        duel.Send(new NewTurn(me));
        var (mine, theirs) = (new CardPlace(me, CardLocation.MonsterZone, 0, default), new CardPlace(foe, CardLocation.MonsterZone, 0, default));
        duel.Send(new Chaining(99, theirs, theirs, 0, 1));
        duel.Send(new ChainSolving(1));
        duel.Send(new Damage(foe, 400)); // his own doing
        duel.Send(new ChainSolved(1));
        duel.Send(GameMessage.ChainEnd);
        duel.CatchUp();

        // These name cards that are not on the table, so they bypass it.
        Package[] plays =
        [
            Package.Of(new Damage(me, -500)), Package.Of(new Summoning(200120, mine)), Package.Of(new FlipSummoning(200120, mine)),
            Package.Of(new SpSummoning(200120, theirs)), Package.Of(new Attack(theirs, mine)), Activate(200120, mine), Activate(99, mine),
            Activate(53129443, mine), Activate(58921041, theirs),
        ];
        foreach (var play in plays) DuelStatsRecorder.Observe(play);
        duel.Send(new Win(winner, reason));
        duel.RunUntil(() => duel.State.duelEnded);

        var line = DuelStatsRecorder.Take()!;
        var (you, other) = (line.you, line.foe);
        Assert.Equal((win, draw, 2, me == 0 ? 2 : 1), (line.win, line.draw, line.turns, you.turns));
        Assert.Equal((8000, 7200, 3500, 2500, 0), (you.lifeStart, you.lifeEnd, you.damageDealt, you.biggestHit, you.damageTaken));
        Assert.Equal((4400, 3900, 300, 0), (other.lifeEnd, other.damageTaken, other.healed, other.damageDealt));
        Assert.Equal((2, 0, 1, 1, 0, 0), Plays(you));
        Assert.Equal((0, 1, 0, 0, 1, 1), Plays(other));
        Assert.Null(DuelStatsRecorder.Take());

        static (int, int, int, int, int, int) Plays(DuelStatSide side) =>
            (side.normalSummons, side.specialSummons, side.monsterEffects, side.spellsActivated, side.trapsActivated, side.attacks);

        static Package Activate(int code, CardPlace place) => Package.Of(new Chaining(code, place, default, 0, 1));
    }

    [Fact]
    public void A_cut_message_an_observers_start_or_another_launch_leaves_no_line()
    {
        Action[] mishaps =
        [
            () => DuelStatsRecorder.Observe(new Package(GameMessage.Damage, [0, 1])),
            () => DuelStatsRecorder.Observe(Package.Of(new Start(0, IsObserver: true, Generation: 5, 8000, 8000, 40, 15, 40, 15))),
            DuelLauncher.ClearDuelHooks,
        ];
        foreach (var mishap in mishaps)
        {
            DuelStatsRecorder.Arm("Ann", null, "Bob", null);
            mishap();
            DuelStatsRecorder.Observe(Package.Of(new Win(0, 1)));
            Assert.Null(DuelStatsRecorder.Take());
        }
    }
}
