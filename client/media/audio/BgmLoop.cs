namespace Corvane3;

/// <summary>The stretch of a track that repeats, in seconds.</summary>
public readonly record struct BgmLoop(string name, float startTime, float endTime);
