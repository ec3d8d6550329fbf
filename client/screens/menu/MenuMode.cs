namespace Corvane3.UI;

/// <summary>Where the main menu leads.</summary>
public enum MenuMode { Solo, Multiplayer, Replays, Decks, Settings, Sandbox, Lessons, Cutins, Companions }
