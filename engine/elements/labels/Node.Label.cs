using LumoSystem.ElementSystem;

namespace Corvane3.Engine.Scene;

public sealed partial class Node
{
    /// <summary>The short name by which the code of a view finds this part.</summary>
    public string? Label
    {
        get => Get<ElementObject>()?.label;
        set => GetOrAdd<ElementObject>().label = value;
    }
}
