using Corvane3.Engine.Elements;

namespace Corvane3.UI;

/// <summary>Asks for a text.</summary>
public sealed class PopupInput : PopupBase
{
    public TextInput? input { get; set; }
    public Action<string>? confirmAction { get; set; }
    public Action? cancelAction { get; set; }
    public ValidationType validationType { get; set; }

    public override void InitializeSelections()
    {
        base.InitializeSelections();
        if (input is null) return;
        if (input.Node.Get<InputValidation>() is { } validation) validation.type = validationType;
        input.Text = selections.ElementAtOrDefault(1) ?? "";
    }

    public override void OnConfirm()
    {
        base.OnConfirm();
        confirmAction?.Invoke(InputValidation.TextOf(input));
        Hide();
    }

    public override void OnCancel()
    {
        base.OnCancel();
        cancelAction?.Invoke();
        Hide();
    }
}
