using System.Numerics;
using System.Runtime.InteropServices;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Meshes;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Space;

/// <summary>What one camera sees, ready to be composed. It is collected anew only when something in the tree looks different.</summary>
public sealed class SpacePicture(Camera camera)
{
    /// <summary>Frames without a change after which a thing counts as still, and a camera as at rest in a new place.</summary>
    private const int StillAfter = 8;

    private readonly List<TransparentItem> sheer = [];
    private readonly List<DrawList> flats = [];
    private readonly List<float> reaches = [];
    private readonly Frustum edges = new();
    private readonly DirtyRegionTracker still = new();
    private bool isStill;
    private (int Tree, int Looks) version = (-1, 0);
    private long settlesAt, movedAt;

    public Camera Camera { get; } = camera;

    public SpaceList List { get; } = new();

    /// <summary>How the viewer stands in the world.</summary>
    public Matrix4x4 Viewer => Camera.Transform.World;

    public void Refresh()
    {
        var tree = Camera.Node.Tree!;
        var frame = tree.Loop.Clock.Frame;
        var seen = (tree.LookVersion, AppearanceVersion.Count);
        if (version == seen && (settlesAt == 0 || frame < settlesAt)) return;
        version = seen;
        Clear();
        List.View = Camera.View;
        List.Eye = Camera.Eye;
        (List.Background, List.Cover) = (Camera.Background, Camera.Cover);
        foreach (var light in tree.Space.Lights) List.Lights.Add(light.Seen);
        List.Lights.Sort(static (a, b) => b.CastsShadows.CompareTo(a.CastsShadows));
        edges.Take(List.View);
        CollectAll(tree, frame, isResting: TakeView(frame));
        SortByReach(List.Still);
        SortByReach(List.Moving);
        Arrange();
    }

    /// <summary>
    /// Whether the camera sees the scene from where it saw it last, in the same light. Elsewhere than in the kept picture it has to do so for a while:
    /// a blow drives the camera back only for a moment.
    /// </summary>
    private bool TakeView(long frame)
    {
        var look = HashCode.Combine(Camera, Camera.Mask, List.View, List.Background, List.Lights.Aggregate(0, HashCode.Combine));
        if (look != List.ViewLook || Camera.Shaken != Vector3.Zero) movedAt = frame;
        List.ViewLook = look;
        var isKept = still.ViewLook == look;
        List.IsResting = frame > movedAt && (isKept || still.ViewLook == 0 || frame - movedAt >= StillAfter);
        if (!List.IsResting || isKept) return List.IsResting;
        still.Restart(look);
        List.StillChanges.AddAll();
        return true;
    }

    /// <summary>Whether any of the box may be in the picture.</summary>
    public bool Sees(Bounds box) => edges.Meet(box);

    /// <summary>Adds a part of a mesh.</summary>
    public void Add(SpaceRenderer renderer, in SpaceItem item)
    {
        if (!item.Material.IsSolid) sheer.Add(new(renderer, item.Material.Queue, Distance(item.World.Translation), item));
        else if (isStill && !IsAnimated(item)) List.Still.Add(item);
        else List.Moving.Add(item);
    }

    /// <summary>Adds something flat, which is asked to draw itself when its turn has come.</summary>
    public void Add(SpaceGraphic graphic, int queue = 3000) => sheer.Add(new(graphic, queue, Distance(graphic.Transform.WorldPosition), null));

    /// <summary>True if it looks different in every frame without any change of its own.</summary>
    private bool IsAnimated(in SpaceItem item)
    {
        if (ShaderLibrary.Shared.Find(item.Material.Shader) is { IsAnimated: true }) return true;
        foreach (var other in Camera.Node.Tree!.Space.Cameras)
            if (other.Target is { } target && target == item.Picture) return true;
        return false;
    }

    private void Clear()
    {
        List.StillShades.Clear();
        List.MovingShades.Clear();
        List.Still.Clear();
        List.Moving.Clear();
        List.Transparent.Clear();
        List.Steps.Clear();
        List.Lights.Clear();
        sheer.Clear();
    }

    private void CollectAll(SceneTree tree, long frame, bool isResting)
    {
        var shade = tree.Space.Lights.Find(light => light.CastsShadows) is { } caster ? new BlobShadow(caster) : null;
        var all = HashCode.Combine(List.ViewLook, List.Cover, isResting);
        settlesAt = isResting ? 0 : frame + 1; // what lies still is drawn better before a resting camera
        still.Begin(List.ViewLook, List.StillChanges);
        foreach (var renderer in tree.Space.Renderers)
        {
            if ((Camera.Mask & 1 << renderer.Node.Layer) == 0) continue;
            var look = renderer.Look;
            isStill = IsStill(renderer, look, frame);
            if (!isStill) settlesAt = Math.Max(settlesAt, renderer.Met.Since + StillAfter);
            all = HashCode.Combine(all, look, isStill);
            Collect(renderer, look, shade);
        }
        still.End();
        List.Look = all;
    }

    /// <summary>Whether it has looked like this for a while. What is new counts as still until it moves.</summary>
    private static bool IsStill(SpaceRenderer renderer, int look, long frame)
    {
        var isNew = renderer.Met.Look == 0;
        if (renderer.Met.Look != look) renderer.Met = (look, isNew ? frame - StillAfter : frame);
        return frame - renderer.Met.Since >= StillAfter;
    }

    private void Collect(SpaceRenderer renderer, int look, BlobShadow? shade)
    {
        var before = List.Still.Count;
        renderer.Collect(this);
        var lies = List.Still.Count > before;
        var patch = shade is not null && renderer is MeshRenderer { CastsShadow: true } thing
            ? shade.Cast(thing, lies ? List.StillShades : List.MovingShades) : default;
        if (!lies) return;
        var box = ((MeshRenderer)renderer).Box;
        still.Add(renderer, look, patch == default || !Sees(patch) ? box : box.Union(patch), List.View);
    }

    /// <summary>Sorts transparent things by their order, then from back to front. Flat ones that follow each other share a list.</summary>
    private void Arrange()
    {
        sheer.Sort();
        var used = 0;
        foreach (var thing in sheer)
        {
            var last = List.Steps.Count > 0 ? List.Steps[^1] : default;
            if (thing.Item is { } item)
            {
                if (List.Steps.Count > 0 && last.Flat is null) List.Steps[^1] = last with { Count = last.Count + 1 };
                else List.Steps.Add(new(null, List.Transparent.Count, 1));
                List.Transparent.Add(item);
                continue;
            }
            if (last.Flat is not { } flat)
            {
                if (used == flats.Count) flats.Add(new DrawList());
                flat = flats[used++];
                flat.Clear();
                List.Steps.Add(new(flat, 0, 0));
            }
            flat.World = thing.Renderer.Transform.World;
            flat.Opacity = 1;
            ((SpaceGraphic)thing.Renderer).Draw(flat, this);
        }
    }

    /// <summary>Sorts near and small things first and the ground last, since what is covered need not be painted.</summary>
    private void SortByReach(List<SpaceItem> items)
    {
        reaches.Clear();
        foreach (ref readonly var item in CollectionsMarshal.AsSpan(items))
            reaches.Add(Distance(item.World.Translation) + item.Mesh.Bounds.Reach.Length());
        CollectionsMarshal.AsSpan(reaches).Sort(CollectionsMarshal.AsSpan(items));
    }

    private float Distance(Vector3 point) => point.X * List.View.M14 + point.Y * List.View.M24 + point.Z * List.View.M34 + List.View.M44;
}
