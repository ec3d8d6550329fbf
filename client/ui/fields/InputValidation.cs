using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Takes out of a text field what must not stand in it, as soon as it is typed.</summary>
public class InputValidation : Component
{
    private TextInput? field;

    /// <summary>The most characters; 0 is any number.</summary>
    public int maxLenght { get; set; }

    public ValidationType type { get; set; } = ValidationType.Path;

    /// <summary>Returns the text of the field in a form that its user can use. A file name is also checked as a whole.</summary>
    public static string TextOf(TextInput? field)
    {
        var text = field?.Text ?? "";
        return field?.Node.Get<InputValidation>() is { type: ValidationType.Path } ? SafeName.Clean(text.TrimStart()) : text;
    }

    /// <summary>Corrects the text. Every correction is another change, and is checked in turn.</summary>
    public void OnInputFieldValueChange(string inputInfo)
    {
        if (field is null) return;
        if (type == ValidationType.NoSpace && inputInfo.Contains(' ')) field.Text = field.Text.Replace(" ", "");
        if (type == ValidationType.Path && inputInfo.AsSpan().ContainsAny(SafeName.Forbidden))
            field.Text = string.Concat(field.Text.Where(letter => !SafeName.Forbidden.Contains(letter)));
        if (maxLenght > 0 && inputInfo.Length > maxLenght) field.Text = inputInfo[..maxLenght];
    }

    protected override void OnCreated()
    {
        field = Node.Get<TextInput>();
        field?.Changed.Add(OnInputFieldValueChange);
    }
}
