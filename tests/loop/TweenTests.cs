using System.Numerics;
using Corvane3.Loop;

namespace Corvane3.Tests.Loop;

public sealed class TweenTests : IDisposable
{
    private readonly FrameLoop loop = FrameLoop.CreateManual();
    private readonly List<string> said = [];
    private readonly Card card = new();

    public void Dispose() => loop.Dispose();

    [Theory]
    [InlineData(Ease.Linear, 0.25, 0.5, 0.75)]
    [InlineData(Ease.InQuad, 0.0625, 0.25, 0.5625)]
    [InlineData(Ease.OutQuad, 0.4375, 0.75, 0.9375)]
    [InlineData(Ease.InOutCubic, 0.0625, 0.5, 0.9375)]
    [InlineData(Ease.OutQuart, 0.68359375, 0.9375, 0.99609375)]
    [InlineData(Ease.InOutSine, 0.146446609, 0.5, 0.853553391)]
    [InlineData(Ease.InBack, -0.064136562, -0.0876975, 0.182590313)]
    [InlineData(Ease.OutBounce, 0.47265625, 0.765625, 0.97265625)]
    public void Values_follow_their_ease_and_end_on_the_value_itself(Ease ease, double first, double half, double third)
    {
        Move(1, 1).Eased(ease);
        foreach (var expected in new[] { first, half, third, 1 })
        {
            loop.Step(0.25);
            Assert.Equal(expected, card.X, 0.00001);
        }
        Assert.Equal(1, card.X);
        Assert.Equal(0, loop.Tweens.Count);
    }

    [Fact]
    public void Every_ease_goes_from_start_to_end()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal((ease, 0.0), (ease, Math.Round(Easing.At(ease, 0), 9)));
            Assert.Equal((ease, 1.0), (ease, Math.Round(Easing.At(ease, 1), 9)));
        }
    }

    [Fact]
    public void Time_before_a_tween_was_made_or_resumed_does_not_count()
    {
        Tween? tween = null;
        using var maker = loop.On(FramePhase.Screens, () => tween ??= Move(1, 1));
        loop.Step(0.5);
        Assert.Equal(0, card.X);
        loop.Step(0.5);
        Assert.Equal(0.5, card.X, 0.00001);
        tween!.Pause();
        loop.Step(60);
        using var player = loop.On(FramePhase.Screens, tween.Play);
        loop.Step(0.5);
        Assert.Equal(0.5, card.X, 0.00001);
        loop.Step(0.25);
        Assert.Equal(0.75, card.X, 0.00001);
    }

    [Fact]
    public void Rounds_start_again_or_turn_back()
    {
        var other = new Card();
        Move(1, 1).Repeated(2, yoyo: true);
        Tween.To(other, c => c.X, (c, x) => c.X = x, 1, 1).Eased(Ease.Linear).Repeated(Tween.Forever);
        loop.Advance(1.25);
        AssertAt(0.75, 0.25);
        loop.Advance(1);
        AssertAt(0, 0.25);
        Assert.Equal(1, loop.Tweens.Count);

        void AssertAt(double x, double otherX)
        {
            Assert.Equal(x, card.X, 0.0001);
            Assert.Equal(otherX, other.X, 0.0001);
        }
    }

    [Fact]
    public void A_tween_may_slow_the_time_it_runs_on()
    {
        loop.Clock.Scale = 0.1f;
        var slow = Tween.Between(0.1, 1, 0.85, scale => loop.Clock.Scale = scale).Eased(Ease.InQuad);
        var real = Tween.Wait(0.85).OnRealTime();
        loop.Advance(0.9);
        Assert.Equal((true, false), (slow.IsActive, real.IsActive));
        loop.Advance(8);
        Assert.Equal((false, 1), (slow.IsActive, loop.Clock.Scale));
    }

    [Fact]
    public void Killing_stops_where_it_stands_and_completes_nothing()
    {
        var outcome = Move(1, 1).OnComplete(() => said.Add("completed")).OnKill(() => said.Add("killed")).Ended;
        loop.Step(0.5);
        Tween.KillTarget(card);
        Tween.KillTarget(card);
        loop.Step(9);
        Assert.Equal(0.5, card.X);
        Assert.Equal(["killed"], said);
        Assert.True(outcome is { IsCompleted: true, Result: false });
    }

    [Fact]
    public void Tweens_die_with_their_target()
    {
        var face = new Thing();
        var (own, part, other) = (Move(1, 1), Tween.Wait(1).For(face), Tween.Wait(1).For(new Thing()));
        face.IsAlive = false;
        loop.Step(0.1);
        Assert.Equal((true, false, true), (own.IsActive, part.IsActive, other.IsActive));
    }

    [Fact]
    public void A_failing_tween_is_dropped_and_the_others_play_on()
    {
        LoggedErrors.Expect("tween of");
        var bad = Tween.Between(0f, 1, 1, _ => throw new InvalidOperationException());
        Move(1, 1).OnStart(() => throw new InvalidOperationException());
        loop.Step(0.5);
        Assert.Equal((false, 0.5), (bad.IsActive, card.X));
    }

    [Theory]
    [InlineData(350, 10, 0.5, 360)]
    [InlineData(10, 350, 0.5, 0)]
    [InlineData(90, 0, 0.5, 45)]
    [InlineData(0, 720, 1, 720)]
    public void Angles_go_the_short_way(float from, float to, float share, float expected) =>
        Assert.Equal(new Vector3(expected, 0, 0), Mix.Angles(new(from, 0, 0), new(to, 0, 0), share));

    [Fact]
    public void A_path_is_walked_at_one_speed()
    {
        Tween.Along(card, c => c.Place, (c, p) => c.Place = p, [new(3, 0, 0), new(3, 0, 0), new(3, 1, 0)], 4).Eased(Ease.Linear);
        var way = new List<Vector3>();
        for (var i = 0; i < 4; i++)
        {
            loop.Step(1);
            way.Add(card.Place);
        }
        Assert.Equal([new(1, 0, 0), new(2, 0, 0), new(3, 0, 0), new(3, 1, 0)], way);
    }

    [Fact]
    public void A_shake_stays_in_its_bounds_calms_down_and_leaves_things_in_place()
    {
        card.Place = Vector3.One;
        Tween.Shake(card, c => c.Place, (c, p) => c.Place = p, new Shake(new Vector3(2, 2, 0), 20), 1);
        var swings = new List<float>();
        for (var i = 0; i < 60; i++)
        {
            loop.Step();
            swings.Add(Vector3.Distance(card.Place, Vector3.One));
            Assert.Equal(1, card.Place.Z);
        }
        Assert.InRange(swings.Max(), 0.5f, 2);
        Assert.True(swings.Take(30).Max() > 2 * swings.Skip(45).Max());
        Assert.Equal(Vector3.One, card.Place);
    }

    private Tween Move(float end, double seconds) =>
        Tween.To(card, c => c.X, (c, x) => c.X = x, end, seconds).Eased(Ease.Linear);
}
