namespace Kestrel.Replays;

/// <summary>Tells one state of a replay file from another: the key of whatever is cached about it.</summary>
public readonly record struct ReplayVersion(string Path, DateTime Saved, long Length);
