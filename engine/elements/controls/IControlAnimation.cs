namespace Corvane3.Engine.Elements;

/// <summary>A component beside a control that moves something when the control's state changes.</summary>
public interface IControlAnimation
{
    void Show(ControlState state);
}
