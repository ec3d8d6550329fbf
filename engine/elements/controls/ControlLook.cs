namespace Corvane3.Engine.Elements;

/// <summary>How a control shows its state: not at all, by tinting its graphic, by other sprites, or by an animation.</summary>
public enum ControlLook { None, Colors, Sprites, Animation }
