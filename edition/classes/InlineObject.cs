using Corvane3.Engine.Scene;

namespace Corvane3.Edition;

/// <summary>A listed object that belongs to one owner, and is cloned with it.</summary>
public sealed class InlineObject : ListedObject, IOwned;
