namespace Corvane3.Data;

/// <summary>A card's id in the edition's files, and its code here.</summary>
public sealed record Id2Zdk(int cid, int id);
