namespace Corvane3.Engine.Events;

public enum MoveDirection { Left, Up, Right, Down }
