namespace Corvane3.Engine.Input;

/// <summary>
/// One thing typed into a text field, in the order it happened: a key (again while it is held), finished text,
/// or the text that an input method is still composing.
/// </summary>
public readonly record struct Typing(Key Key, KeyModifiers Modifiers, string? Text = null, string? Composing = null);
