namespace Corvane3;

/// <summary>One duelist in a series of the catalog. The first two digits of the id are the series code.</summary>
/// <param name="originalId">The duelist whose recorded voice this one uses; empty for its own.</param>
/// <param name="descriptionId">The duelist whose profile stands in for a missing one.</param>
/// <param name="notReady">Left off the character screen.</param>
/// <param name="look">What the portraits are painted from, such as "9/tan+red+bun"; empty when they are files.</param>
public sealed record SeriesCharacter(string id, string originalId = "", string descriptionId = "", bool notReady = false, string look = "")
{
    public string GetOriginalId() => string.IsNullOrEmpty(originalId) ? id : originalId;
}
