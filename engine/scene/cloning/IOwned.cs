namespace Corvane3.Engine.Scene;

/// <summary>Marks a record owned by one component: clones get a deep copy of it. Other objects are shared.</summary>
public interface IOwned;
