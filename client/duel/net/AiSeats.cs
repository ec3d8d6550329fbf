using System.Collections.Concurrent;
using Auton;

namespace Corvane3;

/// <summary>The AI seats that this program has started, each on a thread of its own.</summary>
public sealed class AiSeats
{
    private readonly ConcurrentQueue<(CancellationToken Group, SeatProblem Problem)> problems = [];
    private readonly ConcurrentDictionary<Thread, string?> names = [];
    private CancellationTokenSource group = new();

    /// <summary>A seat cannot play and has ended. Raised by <see cref="Update"/>.</summary>
    public event Action<SeatProblem>? Failed;

    /// <summary>Threads that have not ended yet.</summary>
    public int Running => names.Count;

    /// <summary>Whether a seat has this name, in the room already or on its way there.</summary>
    public bool Has(string name) => names.Values.Contains(name);

    public Thread Start(AiCommand command, int delayMs)
    {
        var token = group.Token;
        var thread = new Thread(() => Run(command.ToArguments(), delayMs, token)) { Name = "AI seat", IsBackground = true };
        names[thread] = command["Name"];
        thread.Start();
        return thread;
    }

    /// <summary>Disconnects all seats. One that is still loading never connects, so it cannot turn up in the next room.</summary>
    public void StopAll()
    {
        group.Cancel();
        group = new CancellationTokenSource();
    }

    public void Update()
    {
        while (problems.TryDequeue(out var failure))
            if (!failure.Group.IsCancellationRequested) Failed?.Invoke(failure.Problem);
    }

    private void Run(string[] arguments, int delayMs, CancellationToken token)
    {
        using var seat = CancellationTokenSource.CreateLinkedTokenSource(token);
        if (!token.WaitHandle.WaitOne(delayMs)) Auton.Program.Main(arguments, Fail, seat.Token);
        names.TryRemove(Thread.CurrentThread, out _);

        void Fail(SeatProblem problem)
        {
            problems.Enqueue((token, problem));
            seat.Cancel();
        }
    }
}
