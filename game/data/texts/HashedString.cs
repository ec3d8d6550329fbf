namespace Corvane3.Data;

/// <summary>One entry of a string table, such as system text 1000.</summary>
public sealed record HashedString(string region, int hashCode, string content);
