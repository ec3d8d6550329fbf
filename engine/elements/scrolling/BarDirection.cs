namespace Corvane3.Engine.Elements;

/// <summary>The direction from the low end of a slider or scroll bar to its high end.</summary>
public enum BarDirection { LeftToRight, RightToLeft, BottomToTop, TopToBottom }
