using System.Diagnostics.CodeAnalysis;

namespace Corvane3.Engine.Scene;

public static class SceneObjects
{
    /// <summary>The one test for "there and not destroyed".</summary>
    public static bool Alive([NotNullWhen(true)] this SceneObject? thing) => thing is { IsDestroyed: false };
}
