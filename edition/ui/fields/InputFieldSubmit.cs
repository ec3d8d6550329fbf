using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Makes the Enter key submit a text. Without a listener it begins a new line.</summary>
public sealed class InputFieldSubmit : Component, ISelected
{
    private TextInput? field;

    public Signal<string> onSubmit { get; } = new();

    public void OnSelected(SelectionEvent e) => Prepare();

    protected override void OnCreated() => field = Node.Get<TextInput>();

    protected override void OnEnabled()
    {
        Prepare();
        field?.Submitted.Add(onSubmit.Raise);
    }

    protected override void OnDisabled() => field?.Submitted.Remove(onSubmit.Raise);

    private void Prepare()
    {
        if (field is not null) field.IsMultiline = !onSubmit.HasListeners;
    }
}
