namespace Kestrel.Duel;

/// <summary>Names a line for a peer, who looks its text up in their own language: by corpus key, or by event and index in the character's own table.</summary>
public readonly record struct RemoteLine(string? CorpusKey, string? EventKey, int Index, int CardCode = 0, int TargetCode = 0, bool TargetFaceDown = false)
{
    public static RemoteLine Hello => new(null, null, -1);

    public bool IsHello => string.IsNullOrEmpty(CorpusKey) && string.IsNullOrEmpty(EventKey) && Index < 0;
}
