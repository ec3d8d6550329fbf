using System.Diagnostics.CodeAnalysis;

namespace Corvane3.Engine.Scene;

public static class SceneObjects
{
    /// <summary>True if the thing is there and not destroyed. The one test for it.</summary>
    public static bool Alive([NotNullWhen(true)] this SceneObject? thing) => thing is { IsDestroyed: false };
}
