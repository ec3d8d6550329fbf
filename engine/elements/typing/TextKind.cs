namespace Corvane3.Engine.Elements;

/// <summary>
/// What a text field takes, character by character. Passwords and pins are shown as signs. Words to search for are selected by the first click, so that
/// the next ones take their place.
/// </summary>
public enum TextKind { Any, Integer, Decimal, Alphanumeric, Password, Pin, Search }
