namespace Corvane3.Engine.Elements;

/// <summary>How a picture that is only partly filled grows: from one side, or round like the hand of a clock from the top.</summary>
public enum FillKind { None, FromLeft, FromRight, FromBottom, FromTop, Clockwise, CounterClockwise }
