using System.Globalization;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;

namespace Corvane3.UI;

/// <summary>
/// Makes a text field one that mouse, keys and pad reach alike. While a whole number is edited, the directions count it up
/// and down.
/// </summary>
public class SelectionInputField : SelectionButton
{
    private TextInput? m_InputField;

    public int upNum { get; set; } = 10;

    public int rightNum { get; set; } = 1;

    public TextInput? InputField => m_InputField ??= Node.Get<TextInput>();

    private bool IsEditing => InputField is { IsEditing: true };

    /// <summary>Called when the pointer leaves. While somebody types, that changes nothing.</summary>
    public override void OnPointerExit(PointerEvent e)
    {
        hovering = pressing = false;
        if (!IsEditing) OnExit();
    }

    public override void HoverOn()
    {
        base.HoverOn();
        Light(GetElement<CanvasGroup>("ButtonHover"), true);
    }

    public override void HoverOff(bool forced = false)
    {
        base.HoverOff(forced);
        Light(GetElement<CanvasGroup>("ButtonHover"), false);
    }

    public override void OnNavigation(MoveDirection direction)
    {
        if (IsEditing) TryAdjustFocusedIntegerValue(StepOf(direction));
        else if (navigationEvent.On(direction) is { Calls.Count: > 0 } listeners) listeners.Raise(this);
        else base.OnNavigation(direction);
    }

    [Contract] public virtual void SetSubmitEvent(Action<string> call) => InputField?.Submitted.Add(call);

    public bool AllowArrowAdjustForFocusedInput() => InputField is { Kind: TextKind.Integer };

    public void TryAdjustFocusedIntegerValue(int delta)
    {
        if (AllowArrowAdjustForFocusedInput() && int.TryParse(InputField!.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value))
            InputField.Text = ((long)value + delta).ToString(CultureInfo.InvariantCulture);
    }

    private int StepOf(MoveDirection direction) => direction switch
    {
        MoveDirection.Left => -rightNum,
        MoveDirection.Right => rightNum,
        MoveDirection.Up => upNum,
        _ => -upNum,
    };
}
