using System.Numerics;
using System.Runtime.InteropServices;

namespace Corvane3.Engine.Drawing;

/// <summary>Sorts the items of a list into groups of one look, each with the region of its picture on the GPU.</summary>
internal sealed class GlGroups(GlTextureCache pictures)
{
    private static readonly Comparer<GlGroup> ByQueue = Comparer<GlGroup>.Create(
        (a, b) => (a.Look.Material.Queue, a.Order).CompareTo((b.Look.Material.Queue, b.Order)));

    private readonly List<GlGroup> groups = [];
    private readonly Dictionary<GlSpaceState, GlGroup> byLook = [];
    private readonly List<GlInstance> things = [];
    private int count;

    public ReadOnlySpan<GlGroup> All => CollectionsMarshal.AsSpan(groups)[..count];

    /// <summary>The things of all groups, one group after another.</summary>
    public ReadOnlySpan<GlInstance> Things => CollectionsMarshal.AsSpan(things);

    /// <summary>Groups the things of a scene for drawing. Solid things may come in any order; transparent ones keep theirs.</summary>
    public void Collect(ReadOnlySpan<SpaceItem> items, in Matrix4x4 view, int height, bool keepsOrder)
    {
        for (var (tries, moves) = (0, -1); moves != pictures.Moves && tries < 2; tries++) // again when the atlas was made anew on the way
        {
            moves = pictures.Moves;
            Clear();
            foreach (ref readonly var item in items) Add(item, view, height, keepsOrder);
        }
        if (!keepsOrder) groups.Sort(0, count, ByQueue);
        foreach (var group in All)
        {
            group.First = things.Count;
            things.AddRange(group.Things);
        }
    }

    private void Clear()
    {
        for (var i = 0; i < count; i++) groups[i].Look = default; // nothing that is gone is held on to
        count = 0;
        byLook.Clear();
        things.Clear();
    }

    private void Add(in SpaceItem item, in Matrix4x4 view, int height, bool keepsOrder)
    {
        var texture = item.Picture ?? Texture.White;
        var shrink = texture.Repeats ? 1 : Shrink(item, texture, view, height);
        var picture = texture.HasMipLevels || texture.Repeats ? pictures.FindOwn(texture, shrink) : pictures.Find(texture, shrink);
        var look = new GlSpaceState(item.Mesh, item.Part, item.Material, item.Overrides, picture.Texture, item.World.GetDeterminant() < 0);
        var region = picture.Region;
        var w = item.World;
        GroupFor(look, keepsOrder).Things.Add(new()
        {
            X = new(w.M11, w.M21, w.M31, w.M41),
            Y = new(w.M12, w.M22, w.M32, w.M42),
            Z = new(w.M13, w.M23, w.M33, w.M43),
            Tint = item.Tint,
            Region = new(region.X, region.Y, region.Width, region.Height),
            UvRect = item.UvRect,
        });
    }

    private GlGroup GroupFor(in GlSpaceState look, bool keepsOrder)
    {
        if (keepsOrder && count > 0 && groups[count - 1].Look == look) return groups[count - 1];
        if (!keepsOrder && byLook.TryGetValue(look, out var known)) return known;
        if (count == groups.Count) groups.Add(new GlGroup());
        var group = groups[count];
        group.Order = count++;
        group.Look = look;
        group.Things.Clear();
        if (!keepsOrder) byLook[look] = group;
        return group;
    }

    /// <summary>How many pixels of the picture fall on one of the screen, if it lies over the whole mesh.</summary>
    private static float Shrink(in SpaceItem item, Texture texture, in Matrix4x4 view, int height)
    {
        if (texture.Width <= 4) return 1;
        var center = Vector3.Transform(item.Mesh.Bounds.Center, item.World);
        var depth = center.X * view.M14 + center.Y * view.M24 + center.Z * view.M34 + view.M44;
        if (depth <= 0) return 1;
        var pixels = new Vector3(view.M12, view.M22, view.M32).Length() * height / 2 / depth; // for one unit
        var (reach, world) = (item.Mesh.Bounds.Reach * 2 * pixels, item.World);
        var wide = reach.X * new Vector3(world.M11, world.M12, world.M13).Length();
        var high = MathF.Max(reach.Y * new Vector3(world.M21, world.M22, world.M23).Length(), reach.Z * new Vector3(world.M31, world.M32, world.M33).Length());
        return wide <= 0 || high <= 0 ? 1 : MathF.Min(texture.Width * item.UvRect.X / wide, texture.Height * item.UvRect.Y / high);
    }
}
