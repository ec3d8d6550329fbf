namespace Corvane3.Engine.Views;

/// <summary>
/// Marks data that files write as elements inside of a component: clips, tracks, states. What is derived from such a class
/// can be written too, so a new kind of clip needs nothing but its class. All copies of a view share the data.
/// </summary>
public interface IRecord;
