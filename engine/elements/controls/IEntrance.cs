namespace Corvane3.Engine.Elements;

/// <summary>A component beside a control of a group that keys and pad always enter at the same place, such as the chosen row of a list.</summary>
public interface IEntrance
{
    /// <summary>The control of the group to go to from another one. Null for the one beside this component.</summary>
    Control? EntranceFrom(Control other);
}
