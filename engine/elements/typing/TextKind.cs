namespace Corvane3.Engine.Elements;

/// <summary>What a text field takes, character by character. Passwords and pins are shown as signs.</summary>
public enum TextKind { Any, Integer, Decimal, Alphanumeric, Password, Pin }
