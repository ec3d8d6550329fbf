using Corvane3.Engine.Elements;

namespace Corvane3.UI;

/// <summary>Shows how far some work has got. Whoever does the work moves the bar.</summary>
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
