namespace Corvane3.UI;

/// <summary>How a card of the deck or the collection was pressed.</summary>
public enum CardPress { Click, RightClick, MiddleClick, Submit }
