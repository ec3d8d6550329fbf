using Corvane3.UI.Popup;

namespace Corvane3.UI;

/// <summary>The popup calls that take their texts as a list. They forward to the typed calls, which new code uses.</summary>
public sealed partial class UIManager
{
    /// <summary>Asks a question with these texts: title, message, yes, no. Any fifth entry shows the warning icon.</summary>
    [Contract] public void ShowPopupYesOrNo(List<string> texts, Action? decideAction, Action? cancelAction = null) =>
        Confirm(TextAt(texts, 0), TextAt(texts, 1), TextAt(texts, 2), TextAt(texts, 3), texts.Count > 4, decideAction, cancelAction);

    /// <summary>Shows a message with these texts: title, message. Any third entry aligns the message to the left.</summary>
    [Contract] public void ShowPopupConfirm(List<string> texts) => Alert(TextAt(texts, 0), TextAt(texts, 1), alignLeft: texts.Count > 2);

    /// <summary>Asks for a text, with these texts: title, initial value.</summary>
    [Contract] public void ShowPopupInput(List<string> texts, Action<string>? decideAction, Action? cancelAction = null,
        ValidationType validationType = ValidationType.None) =>
        Prompt(TextAt(texts, 0), TextAt(texts, 1), decideAction, cancelAction, validationType);

    /// <summary>Asks for a choice, with these texts: title, message, then the choices, each with an optional color prefix ("r:").</summary>
    [Contract] public void ShowPopupSelection(List<string> texts, Action? decideAction, Action? cancelAction = null) =>
        Choose(TextAt(texts, 0), TextAt(texts, 1), [.. texts.Skip(2).Select(Choice.Parse)], _ => decideAction?.Invoke(), cancelAction);

    /// <summary>Shows a long text, with these texts: title, body. Alignment 1 is left, 2 is centered, 4 is right.</summary>
    [Contract] public void ShowPopupText(List<string> texts, int alignment = 2) =>
        ShowText(TextAt(texts, 0), TextAt(texts, 1), (PopupTextAlignment)alignment);

    private static string TextAt(List<string> texts, int index) => texts.ElementAtOrDefault(index) ?? "";
}
