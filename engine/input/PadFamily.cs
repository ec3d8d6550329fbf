namespace Corvane3.Engine.Input;

/// <summary>Decides which signs stand for the buttons.</summary>
public enum PadFamily { None, Xbox, PlayStation, Nintendo }
