using Corvane3.Engine.Scene;
using LumoSystem.UI;

namespace Corvane3.Engine.Elements;

/// <summary>Hands the state of the control beside it to the color containers of its parts. The control's look is "Animation".</summary>
public sealed class PartStates : Component, IControlAnimation
{
    public void Show(ControlState state)
    {
        var control = Node.Get<Control>();
        var selection = state == ControlState.Selected ? ColorContainer.SelectMode.Selected : ColorContainer.SelectMode.Unselected;
        var status = state switch
        {
            ControlState.Pressed => ColorContainer.StatusMode.Down,
            ControlState.Highlighted => ColorContainer.StatusMode.Enter,
            _ => ColorContainer.StatusMode.Normal,
        };
        foreach (var container in Node.GetInChildren<ColorContainer>(inactive: true))
            if (container.Node.GetInParents<Control>() == control) container.SetColor(selection, status, state != ControlState.Disabled);
    }
}
