namespace Corvane3.UI;

/// <summary>The buttons of a pad that have a sign of their own.</summary>
public enum GamePadButton
{
    ButtonSouth, ButtonEast, ButtonWest, ButtonNorth,
    LeftShoulder, RightShoulder,
    LeftTrigger, RightTrigger,
    LeftStick, RightStick,
    Select, Start,
}
