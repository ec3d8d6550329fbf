namespace Corvane3.Engine.Input;

public enum MouseButton { Left, Right, Middle }
