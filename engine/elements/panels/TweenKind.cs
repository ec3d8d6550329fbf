namespace Corvane3.Engine.Elements;

/// <summary>What a <see cref="TweenAnimation"/> changes.</summary>
public enum TweenKind { Scale, Fade, Move, Turn, Size, Tint }
