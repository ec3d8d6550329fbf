using Corvane3.Engine.Elements;

namespace Corvane3.UI;

/// <summary>Shows the progress of some work, which moves the bar itself.</summary>
public sealed class PopupProgress : PopupBase
{
    public Label? description { get; set; }
    public Slider? progressBar { get; set; }
    public Action? cancelAction { get; set; }

    public override void OnCancel()
    {
        base.OnCancel();
        cancelAction?.Invoke();
        Hide();
    }
}
