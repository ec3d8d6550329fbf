namespace Corvane3.Net;

/// <summary>The names of one side in a duel record.</summary>
public readonly record struct RecordedSide(string Player, string Partner, string Shown)
{
    /// <summary>Stands in the place of a partner where there is none.</summary>
    public const string NoPartner = "---";

    public RecordedSide(string player) : this(player, NoPartner, player) { }
}
