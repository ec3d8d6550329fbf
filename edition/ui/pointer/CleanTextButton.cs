/*
 * Ties a button to a text field: a click empties the field, and each change of the text updates
 * the button's look and use.
 */
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Empties a text field. It is there only while the field holds text.</summary>
public sealed class CleanTextButton : Component
{
    public TextInput? InputField { get; set; }

    public void CleanText()
    {
        if (!InputField.Alive()) return;
        InputField.Text = "";
        // Raised after the text is emptied, so listeners that read the field find it empty.
        InputField.Ended.Raise("");
    }

    public void ShowOrNot()
    {
        var isShown = InputField is { Text.Length: > 0 };
        // Only the alpha changes; the node stays active.
        if (Node.Get<Graphic>() is { } image) image.Tint = Rgba.White.WithAlpha(isShown ? 1 : 0);
        if (Node.Get<Button>() is { } button) button.Interactable = isShown;
    }

    protected override void OnFirstFrame()
    {
        Node.Get<Button>()?.Clicked.Add(_ => CleanText());
        InputField?.Changed.Add(_ => ShowOrNot());
        // Sets the state for the text present at the start.
        ShowOrNot();
    }
}
