using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Views;

/// <summary>The number of a node or component among all that is built at once; or of a node whose place is meant.</summary>
internal readonly record struct BuildIndex(int Index, bool IsPlace = false)
{
    public SceneObject In(SceneObject[] made) => IsPlace ? ((Node)made[Index]).Transform : made[Index];
}
