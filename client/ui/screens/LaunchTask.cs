namespace Corvane3;

/// <summary>What the program was started for.</summary>
public enum LaunchTask { None, Join, EditDeck, PlayReplay, StartPuzzle }
