namespace Corvane3;

/// <summary>The sound effect that was asked for last, and when.</summary>
public readonly record struct LastSE(float time, string? seName);
