using Corvane3.Engine.Elements;

namespace Corvane3.UI.Popup;

/// <summary>Asks for a text. Below the first line of its title, what else there is to say stands smaller.</summary>
public sealed class PopupInput : Popup
{
    public TextInput? input { get; set; }
    public Action<string>? decideAction { get; set; }
    public Action? cancelAction { get; set; }
    public ValidationType validationType { get; set; }

    /// <summary>What an empty field stands for.</summary>
    public string Fallback { get; set; } = "";

    private string Answered => InputValidation.TextOf(input) is var typed && string.IsNullOrWhiteSpace(typed) && Fallback.Length > 0 ? Fallback : typed;

    /// <summary>No file goes without a name.</summary>
    private bool CanDecide => validationType != ValidationType.Path || !string.IsNullOrWhiteSpace(Answered);

    public override void InitializeSelections()
    {
        base.InitializeSelections();
        var lines = args.Count > 0 ? args[0].Split('\n', 2) : [];
        Manager!.GetElement("NoteText")?.Active = lines.Length > 1;
        if (lines.Length > 1)
        {
            SetText("TitleText", lines[0]);
            SetText("NoteText", lines[1]);
        }
        if (input is null) return;
        input.SharesBack = true;
        if (input.Node.Get<InputValidation>() is { } validation) validation.type = validationType;
        input.Text = args.ElementAtOrDefault(1) ?? "";
        (input.Placeholder as Label)?.Text = Fallback;
        input.Submitted.Add(_ => Answer(CanDecide ? OnDecide : input.Edit));
        input.Changed.Add(_ => ShowWhetherDone());
        ShowWhetherDone();
        input.Edit();
    }

    public override void OnDecide()
    {
        decideAction?.Invoke(Answered);
        Hide();
    }

    public override void OnCancel()
    {
        cancelAction?.Invoke();
        Hide();
    }

    /// <summary>Takes the keys again if the second click of a double click has ended the editing.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (IsNew && !IsClosing && input is { IsEditing: false }) input.Edit();
    }

    private void ShowWhetherDone() => DefaultButton?.Interactable = CanDecide;
}
