using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Meshes;

namespace Corvane3.Engine.Space;

/// <summary>
/// Remembers what lies still in a picture, and finds the parts of it that have to be painted anew when that changes.
/// While the camera sees the scene in another way it waits, since a shaken camera comes back.
/// </summary>
internal sealed class DirtyRegionTracker
{
    private readonly Dictionary<SpaceRenderer, (int Look, Rect Area, int Round)> things = [];
    private readonly List<SpaceRenderer> gone = [];
    private int round;
    private bool isWaiting;
    private DirtyRegions changes = new();

    /// <summary>The view in which the picture is painted.</summary>
    public int ViewLook { get; private set; }

    public void Begin(int viewLook, DirtyRegions found)
    {
        isWaiting = viewLook != ViewLook;
        round++;
        changes = found;
    }

    public void Add(SpaceRenderer thing, int look, Bounds box, in Matrix4x4 view)
    {
        if (isWaiting) return;
        var isKnown = things.TryGetValue(thing, out var known);
        if (isKnown && known.Look == look)
        {
            things[thing] = known with { Round = round };
            return;
        }
        var area = Projection.AreaOf(box, view);
        if (isKnown) changes.Add(known.Area);
        changes.Add(area);
        things[thing] = (look, area, round);
    }

    /// <summary>Ends a round. Things that were not added in it have begun to move or are gone.</summary>
    public void End()
    {
        if (isWaiting) return;
        foreach (var (thing, known) in things)
            if (known.Round != round) gone.Add(thing);
        foreach (var thing in gone)
        {
            changes.Add(things[thing].Area);
            things.Remove(thing);
        }
        gone.Clear();
    }

    /// <summary>Begins anew when the picture is painted in another view.</summary>
    public void Restart(int viewLook)
    {
        things.Clear();
        ViewLook = viewLook;
    }
}
