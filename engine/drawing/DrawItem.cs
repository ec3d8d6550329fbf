namespace Corvane3.Engine.Drawing;

/// <summary>One convex area with a picture on it. World, Clip and First are places in the lists of its <see cref="DrawList"/>.</summary>
public readonly record struct DrawItem(Texture Texture, Material? Material, int World, int Clip, int First, int Count);
