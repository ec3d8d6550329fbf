using Corvane3.Loop;

namespace Corvane3.Net;

/// <summary>The search for an opponent, in one arena at a time.</summary>
public sealed class Matchmaker(Quillnet platform)
{
    /// <summary>How long a player has to read that the search has failed.</summary>
    private const double FailureSeconds = 8;

    private CancellationTokenSource? search;
    private double startTime;
    private (string? Arena, double Time) failure;

    public event Action<QuillnetMatchInfo>? Matched;

    /// <summary>The arena that is being searched, or null.</summary>
    public string? Arena { get; private set; }

    /// <summary>The arena whose search has failed a moment ago, or null.</summary>
    public string? FailedArena => Frame.Clock.RealTime < failure.Time + FailureSeconds ? failure.Arena : null;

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
        (search, Arena, failure) = (null, null, default);
    }

    private async Task Search(string arena)
    {
        using var own = new CancellationTokenSource();
        (search, Arena, startTime) = (own, arena, Frame.Clock.RealTime);
        var match = await platform.GetMatchInfo(arena, own.Token);
        if (search != own) return;
        (search, Arena, failure) = (null, null, match is null ? (arena, Frame.Clock.RealTime) : default);
        if (match is not null) Matched?.Invoke(match);
    }
}
