using Corvane3.Engine.Elements;

namespace Corvane3.UI.Popup;

/// <summary>Shows a progress bar, which the caller updates.</summary>
public sealed class PopupProgress : Popup
{
    public Slider? progressBar { get; set; }
    public Label? text { get; set; }
    public Action? cancelAction { get; set; }

    public override void OnCancel()
    {
        cancelAction?.Invoke();
        Hide();
    }
}
