namespace Corvane3.Net;

/// <summary>The rules of a room of the platform.</summary>
public sealed class QuillnetRoomOptions
{
    [Contract] public int lflist { get; init; }
    public int rule { get; init; }
    public int mode { get; init; }
    public int duel_rule { get; init; }
    public bool no_check_deck { get; init; }
    public bool no_shuffle_deck { get; init; }
    public int start_lp { get; init; }
    public int start_hand { get; init; }
    public int draw_count { get; init; }
    [Contract] public int time_limit { get; init; }
    [Contract] public bool no_watch { get; init; }
    public bool auto_death { get; init; }
    [Contract] public int replay_mode { get; init; }
}
