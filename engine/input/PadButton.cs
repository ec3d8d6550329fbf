namespace Corvane3.Engine.Input;

/// <summary>The buttons of a gamepad by their place. Triggers count as pressed from half their way on.</summary>
public enum PadButton
{
    South, East, West, North,
    Back, Start,
    LeftStick, RightStick,
    LeftShoulder, RightShoulder,
    LeftTrigger, RightTrigger,
    Up, Down, Left, Right,
}
