namespace Corvane3.Net;

/// <summary>A player on a duel seat, as the server has announced them.</summary>
public sealed record RoomPlayer(string name, bool ready = false)
{
    /// <summary>Null until the player's client has announced one.</summary>
    public OnlineAppearanceData? Appearance { get; init; }
}
