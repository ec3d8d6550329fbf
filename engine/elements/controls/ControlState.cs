namespace Corvane3.Engine.Elements;

/// <summary>What a control shows. Where several apply, the last of them counts.</summary>
public enum ControlState { Normal, Highlighted, Selected, Pressed, Disabled }
