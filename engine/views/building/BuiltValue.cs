using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Views;

/// <summary>A value that is known before anything is built, or one that leads to a part of what is being built.</summary>
internal readonly record struct BuiltValue(object? Constant, Func<SceneObject[], object?>? Find = null)
{
    public object? In(SceneObject[] made) => Find is null ? Constant : Find(made);
}
