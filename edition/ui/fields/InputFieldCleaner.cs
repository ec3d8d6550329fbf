using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A button that empties a text field, shown while there is something to take out.</summary>
public sealed class InputFieldCleaner : Component
{
    public TextInput? InputField { get; set; }
    public Button? button { get; set; }

    public void ShowCleanButton(string value)
    {
        if (button.Alive()) button.Node.Active = InputField is { Text.Length: > 0 };
    }

    /// <summary>Clears the field, and raises its event for the end of the input.</summary>
    public void CleanText()
    {
        if (!InputField.Alive()) return;
        InputField.Text = "";
        InputField.Ended.Raise("");
    }

    protected override void OnCreated()
    {
        button?.Clicked.Add(_ => CleanText());
        InputField?.Changed.Add(ShowCleanButton);
        ShowCleanButton("");
    }
}
