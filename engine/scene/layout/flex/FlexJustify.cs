namespace Corvane3.Engine.Layout;

/// <summary>Where the spare room of a line goes.</summary>
public enum FlexJustify { Start, Center, End, SpaceBetween, SpaceAround, SpaceEvenly }
