using Corvane3.Loop;

namespace Corvane3.Net;

/// <summary>The search for an opponent, in one arena at a time.</summary>
public sealed class Matchmaker(Quillnet platform)
{
    private CancellationTokenSource? search;
    private double startTime;

    public event Action<QuillnetMatchInfo>? Matched;

    /// <summary>The arena that is being searched, or null.</summary>
    public string? Arena { get; private set; }

    /// <summary>The arena whose search has just failed, or null.</summary>
    public string? FailedArena { get; private set; }

    public TimeSpan Elapsed => TimeSpan.FromSeconds(Frame.Clock.RealTime - startTime);

    /// <summary>Starts a search in this arena in place of any other, or cancels the one that runs in it.</summary>
    public void Toggle(string arena)
    {
        var wasSearching = Arena == arena;
        Cancel();
        if (!wasSearching) Search(arena).Forget();
    }

    /// <summary>Aborts the request, which takes the player out of the platform's queue.</summary>
    public void Cancel()
    {
        search?.Cancel();
        (search, Arena, FailedArena) = (null, null, null);
    }

    private async Task Search(string arena)
    {
        using var own = new CancellationTokenSource();
        (search, Arena, startTime) = (own, arena, Frame.Clock.RealTime);
        var match = await platform.GetMatchInfo(arena, own.Token);
        if (search != own) return;
        (search, Arena, FailedArena) = (null, null, match is null ? arena : null);
        if (match is not null) Matched?.Invoke(match);
    }
}
