namespace Corvane3.Engine.Drawing;

/// <summary>Counts every change of a picture or a material, so that a composer can tell that nothing looks different.</summary>
internal static class AppearanceVersion
{
    private static int count;

    public static int Count => Volatile.Read(ref count);

    public static void Note() => Interlocked.Increment(ref count);
}
