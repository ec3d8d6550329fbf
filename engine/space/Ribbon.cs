using System.Numerics;
using Corvane3.Engine.Meshes;

namespace Corvane3.Engine.Space;

/// <summary>
/// A band through given points of its node's space that turns its face to the camera, if one wants with an arrow head. Its picture
/// repeats along the way ("uv"), and lies once over all of it ("place").
/// </summary>
public sealed class Ribbon : MeshRenderer
{
    private readonly Mesh band = new() { Name = "ribbon" };
    private List<Vector3> points = [];
    private float width = 1;
    private float headLength, headWidth;
    private Vector3 face;
    private (int Look, Vector3 Eye) made;

    public Ribbon() => CastsShadow = false;

    public List<Vector3> Points { get => points; set => Change(ref points, value); }

    public float Width { get => width; set => Change(ref width, value); }

    /// <summary>0: no arrow head.</summary>
    public float HeadLength { get => headLength; set => Change(ref headLength, value); }

    public float HeadWidth { get => headWidth; set => Change(ref headWidth, value); }

    /// <summary>The direction of its face, such as up for a ribbon on the ground. Zero turns it to the camera.</summary>
    public Vector3 Face { get => face; set => Change(ref face, value); }

    protected override Mesh? SeenMesh => points.Count > 1 ? band : null;

    protected internal override int Look => HashCode.Combine(base.Look, points.Count);

    /// <summary>Leads from one point to another in a curve that rises to a height above both.</summary>
    public void Arch(Vector3 from, Vector3 to, float height, int steps = 24)
    {
        var way = new List<Vector3>(steps + 1);
        for (var i = 0; i <= steps; i++)
        {
            var share = (float)i / steps;
            way.Add(Vector3.Lerp(from, to, share) + Vector3.UnitY * (4 * height * share * (1 - share)));
        }
        Points = way;
    }

    protected internal override void Collect(SpacePicture picture)
    {
        if (points.Count < 2) return;
        var eye = face == default ? Transform.FromWorld(picture.List.Eye) : default;
        if (made != (Changes, eye)) new RibbonMeshBuilder(this, eye).Build(band);
        made = (Changes, eye);
        base.Collect(picture);
    }
}
