using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A text field that keys or pad only pass by is not edited at once; with a free mouse it is.</summary>
public sealed class InputFiledChangeAutoFocus : Component
{
    public TextInput? InputField { get; set; }

    public void SetAutoFocus()
    {
        InputField ??= Node.Get<TextInput>();
        if (InputField.Alive()) InputField.EditsWhenSelected = !UserInput.IsCursorLocked;
    }

    protected override void OnCreated()
    {
        UserInput.OnMouseCursorHide += SetAutoFocus;
        UserInput.OnMouseMovedAction += SetAutoFocus;
    }

    protected override void OnDestroyed()
    {
        UserInput.OnMouseCursorHide -= SetAutoFocus;
        UserInput.OnMouseMovedAction -= SetAutoFocus;
    }
}
