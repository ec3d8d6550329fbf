using Corvane3.Engine.Elements;

namespace Corvane3.UI;

/// <summary>Tells hotkeys when typed letters belong to a text field.</summary>
public static class KeyboardFocus
{
    [Contract] public static bool TextFieldHasFocus => Program.Current?.Tree.Events.Focus.Selected?.Get<TextInput>() is not null;
}
