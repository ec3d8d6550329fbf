namespace Corvane3.Net;

/// <summary>A user's statistics in the casual (entertain) and the ranked (athletic) arena.</summary>
public sealed class QuillnetUserExp
{
    public int exp { get; init; }
    public int pt { get; init; }
    [Contract] public int entertain_win { get; init; }
    [Contract] public int entertain_lose { get; init; }
    [Contract] public int entertain_draw { get; init; }
    public int entertain_all { get; init; }
    [Contract] public string? entertain_wl_ratio { get; init; }
    public int exp_rank { get; init; }
    public int athletic_win { get; init; }
    [Contract] public int athletic_lose { get; init; }
    [Contract] public int athletic_draw { get; init; }
    public int athletic_all { get; init; }
    public string? athletic_wl_ratio { get; init; }
    public int arena_rank { get; init; }
}
