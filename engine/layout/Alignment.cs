namespace Corvane3.Engine.Layout;

/// <summary>One of nine places in a rectangle, numbered row by row from the upper left.</summary>
public enum Alignment
{
    UpperLeft, UpperCenter, UpperRight,
    MiddleLeft, MiddleCenter, MiddleRight,
    LowerLeft, LowerCenter, LowerRight,
}
