namespace Corvane3.Engine.Scene;

/// <summary>Marks a record that belongs to the one component that holds it: a clone gets a copy of its own. Other objects are shared.</summary>
public interface IOwned;
