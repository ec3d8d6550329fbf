namespace Corvane3.Engine.Input;

/// <summary>What the user holds in the hand.</summary>
public enum InputScheme { KeyboardAndMouse, Gamepad, Touch }
