using Corvane3.Loop;

namespace Corvane3.Tests.Loop;

public sealed class SequenceTests : IDisposable
{
    private readonly FrameLoop loop = FrameLoop.CreateManual();
    private readonly List<string> said = [];
    private readonly Card card = new();

    public void Dispose() => loop.Dispose();

    /// <summary>However long the frames are, things happen in the same order.</summary>
    [Theory]
    [InlineData(0.01)]
    [InlineData(0.25)]
    [InlineData(9)]
    public void Steps_play_in_their_order(double frame)
    {
        var sequence = new Sequence()
            .Append(Named("a", 1))
            .Join(Named("with a", 0.5))
            .AppendPause(0.25)
            .Append(() => said.Add("then"))
            .Append(Named("b", 1).Delayed(0.25))
            .Insert(0.75, () => said.Add("at 0.75"))
            .OnComplete(() => said.Add("over"));
        Assert.Equal(2.5, sequence.Length);
        loop.Advance(2.5, Math.Min(frame, 2.5));
        Assert.Equal(["a starts", "with a starts", "with a ends", "at 0.75", "a ends", "then", "b starts", "b ends", "over"], said);
    }

    [Fact]
    public void A_step_starts_from_the_value_that_it_finds()
    {
        new Sequence().Append(Move(4, 1)).Append(Move(8, 1));
        card.X = 2;
        loop.Step(0.5);
        Assert.Equal(3, card.X);
        loop.Step(1);
        Assert.Equal(6, card.X);
    }

    [Theory]
    [InlineData(false, new[] { 1f, 0f, 1f, 2f })]
    [InlineData(true, new[] { 1f, 2f, 1f, 0f })]
    public void Rounds_repeat_steps_and_their_calls_or_run_them_backwards(bool yoyo, float[] expected)
    {
        var inner = new Sequence().Append(Move(1, 1)).Append(() => said.Add("half")).Append(Move(2, 1));
        new Sequence().Append(inner).Repeated(2, yoyo);
        var way = new List<float>();
        for (var i = 0; i < 4; i++)
        {
            loop.Step(1);
            way.Add(card.X);
        }
        Assert.Equal(expected, way);
        Assert.Equal(yoyo ? 1 : 2, said.Count);
    }

    [Fact]
    public void A_sequence_outlives_a_step_whose_target_is_destroyed()
    {
        new Sequence().Append(Move(1, 1)).Append(() => said.Add("cleaned up"));
        loop.Step(0.5);
        card.IsAlive = false;
        loop.Step(0.4);
        Assert.Empty(said);
        loop.Step(0.1);
        Assert.Equal(["cleaned up"], said);
        Assert.Equal(0.5, card.X);
    }

    [Fact]
    public void It_is_built_while_paused_and_killed_with_all_its_steps()
    {
        var sequence = new Sequence();
        sequence.Pause();
        loop.Advance(5);
        var step = Move(1, 1).OnKill(() => said.Add("step killed"));
        sequence.Append(step).Play();
        loop.Step(0.5);
        sequence.Kill();
        loop.Step(0.5);
        Assert.Equal(0.5, card.X);
        Assert.Equal(["step killed"], said);
    }

    [Fact]
    public void Waiting_ends_after_the_earlier_listener_even_if_that_fails()
    {
        LoggedErrors.Expect("A listener to a tween");
        var sequence = new Sequence().AppendPause(1);
        sequence.Pause();
        var wait = Task.CompletedTask;
        sequence.Completed = () =>
        {
            said.Add(wait.IsCompleted ? "too late" : "in time");
            throw new InvalidOperationException();
        };
        wait = sequence.WaitAsync();
        loop.Step(1);
        Assert.True(wait.IsCompletedSuccessfully);
        Assert.Equal(["in time"], said);
    }

    [Fact]
    public void Waiting_is_canceled_by_a_kill_and_kills_when_canceled()
    {
        using var stop = new CancellationTokenSource();
        var (first, second) = (new Sequence().AppendPause(1), new Sequence().AppendPause(1));
        var (killed, cancelled) = (first.WaitAsync(), second.WaitAsync(stop.Token));
        first.Kill();
        Assert.True(killed.IsCanceled);
        stop.Cancel();
        Assert.False(second.IsActive);
        var failure = Assert.ThrowsAny<OperationCanceledException>(() => cancelled.GetAwaiter().GetResult());
        Assert.Equal(stop.Token, failure.CancellationToken);
    }

    [Fact]
    public void There_is_nothing_to_wait_for_without_a_living_sequence()
    {
        var playing = new Sequence().AppendPause(1);
        var killed = new Sequence().AppendPause(1);
        killed.Kill();
        Assert.True(((Sequence?)null).WaitAsync().IsCompletedSuccessfully);
        Assert.True(killed.WaitAsync().IsCompletedSuccessfully);
        Assert.True(playing.WaitAsync(new CancellationToken(true)).IsCompletedSuccessfully);
        Assert.True(playing.IsActive);
    }

    private Tween Named(string name, double seconds) =>
        Tween.Wait(seconds).OnStart(() => said.Add(name + " starts")).OnComplete(() => said.Add(name + " ends"));

    private Tween Move(float end, double seconds) =>
        Tween.To(card, c => c.X, (c, x) => c.X = x, end, seconds).Eased(Ease.Linear);
}
