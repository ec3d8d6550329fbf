using System.Collections.Concurrent;
using Corvane3.Engine.Drawing;

namespace Corvane3;

/// <summary>Pictures to draw into and copy from, used again and again by size. Any thread may ask.</summary>
public static class RenderTexturePool
{
    private static readonly ConcurrentDictionary<(int Width, int Height), ConcurrentQueue<Texture>> _pool = [];

    public static Texture Get(int width, int height) =>
        _pool.TryGetValue((width, height), out var waiting) && waiting.TryDequeue(out var texture)
            ? texture
            : Texture.Scratch(width, height);

    public static void Return(Texture? texture)
    {
        if (texture != null) _pool.GetOrAdd((texture.Width, texture.Height), _ => []).Enqueue(texture);
    }

    public static void Clear() => _pool.Clear();
}
