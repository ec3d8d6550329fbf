using Corvane3.Server;

namespace Corvane3.Tests.Game;

public sealed class TurnClockTests : IDisposable
{
    private readonly ManualClock time = new();
    private readonly TurnClock clock;
    private bool isOver;

    public TurnClockTests() => clock = new TurnClock(time, seconds: 30, () => isOver = !clock!.GoOn());

    public void Dispose() => clock.Dispose();

    [Fact]
    public void What_passes_before_the_prompt_is_seen_is_free_for_two_minutes_a_turn()
    {
        Assert.Equal(30, Think(100, confirmAfter: 90));
        Assert.Equal(20, Think(30));
        Assert.Equal(20, Think(10, confirmAfter: 5));
        Assert.Equal(10, Think(9, confirmAfter: 4));
        Assert.Equal(1, Think(0));
        Assert.Equal((30, 30), (clock.Ask(1, turnNow: 2), clock.Ask(0, turnNow: 2)));
        time.Advance(TimeSpan.FromSeconds(149));
        Assert.False(isOver);
        time.Advance(TimeSpan.FromSeconds(1));
        Assert.True(isOver);
    }

    [Fact]
    public void The_engine_works_in_the_time_of_a_player_who_is_asked_again()
    {
        Assert.Equal(30, Think(5, confirmAfter: 0));
        time.Advance(TimeSpan.FromSeconds(1));
        Assert.Equal(24, Think(0, confirmAfter: 0));
        time.Advance(TimeSpan.FromSeconds(1));
        Assert.Equal((30, 24), (clock.Ask(1, turnNow: 1), clock.Ask(0, turnNow: 1)));
    }

    [Fact]
    public void A_server_that_stood_still_charges_nobody()
    {
        clock.Ask(0, turnNow: 1);
        clock.Confirm();
        time.Advance(TimeSpan.FromSeconds(10));
        time.Sleep(TimeSpan.FromMinutes(10));
        Assert.False(isOver);
        time.Advance(TimeSpan.FromSeconds(15));
        Assert.False(isOver);
        time.Advance(TimeSpan.FromSeconds(5));
        Assert.True(isOver);
    }

    /// <summary>Answers a prompt after some seconds. Returns how many were left when it came.</summary>
    private int Think(int seconds, int? confirmAfter = null)
    {
        var left = clock.Ask(0, turnNow: 1);
        time.Advance(TimeSpan.FromSeconds(confirmAfter ?? seconds));
        if (confirmAfter is { } shown)
        {
            clock.Confirm();
            time.Advance(TimeSpan.FromSeconds(seconds - shown));
        }
        clock.Stop();
        return left;
    }
}
