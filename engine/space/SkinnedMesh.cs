/*
 * Keeps a posed copy of a mesh and works it out on the processor when it is asked for. Reading
 * SeenMesh runs Pose, which compares a hash of all inputs with the last one and stops if they are
 * equal. Otherwise Blend copies the corners and adds the shapes, and Bend then moves these same
 * arrays by the bones, so the shapes apply to the unbent mesh.
 */
using System.Numerics;
using Corvane3.Engine.Meshes;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Space;

/// <summary>Shows a mesh that its bones bend and whose shapes can be blended in. It is worked out when bones or shapes have moved.</summary>
[Contract]
public sealed class SkinnedMesh : MeshRenderer
{
    private readonly Dictionary<string, float> shapes = new(StringComparer.Ordinal);
    private Mesh? posed, source;
    private int posedFor;

    /// <summary>The bones in the order of the mesh's bind poses.</summary>
    public List<Node> Bones { get; set; } = [];

    protected override Mesh? SeenMesh
    {
        get
        {
            Pose();
            return Mesh is null ? null : posed;
        }
    }

    /// <summary>How far a shape of the mesh is blended in, from 0 to 1. An unknown one changes nothing.</summary>
    [Contract] public void SetShape(string name, float share)
    {
        shapes[name] = share;
        SetDirty();
    }

    private void Pose()
    {
        if (Mesh is not { } mesh) return;
        // The node's own transform counts too, because Bend leads the corners back into its space.
        // SetShape gets in through Changes.
        var look = HashCode.Combine(Changes, mesh.Id, mesh.Version, Transform.Version);
        foreach (var bone in Bones) look = HashCode.Combine(look, bone.Alive() ? bone.Transform.Version : 0);
        if (look == posedFor) return;
        posedFor = look;
        // The copy shares all but positions and normals with its source, so it is made anew only
        // for another mesh.
        if (posed is null || source != mesh)
            posed = new Mesh { Name = mesh.Name, Tangents = mesh.Tangents, Colors = mesh.Colors, Uvs = mesh.Uvs, Parts = mesh.Parts };
        source = mesh;
        var (positions, normals) = Blend(mesh);
        Bend(mesh, positions, normals);
        (posed.Positions, posed.Normals) = (positions, normals);
        posed.Touch();
    }

    private (Vector3[] Positions, Vector3[] Normals) Blend(Mesh mesh)
    {
        // Cloned because both steps write in place, and the source must keep its unbent form for
        // the next pose.
        var (positions, normals) = ((Vector3[])mesh.Positions.Clone(), (Vector3[])mesh.Normals.Clone());
        foreach (var shape in mesh.Shapes)
        {
            if (!shapes.TryGetValue(shape.Name, out var share) || share == 0) continue;
            for (var i = 0; i < positions.Length; i++) positions[i] += shape.Moves[i] * share;
            for (var i = 0; i < Math.Min(normals.Length, shape.Turns.Length); i++) normals[i] += shape.Turns[i] * share;
        }
        return (positions, normals);
    }

    private void Bend(Mesh mesh, Vector3[] positions, Vector3[] normals)
    {
        // Without bones, or with a world matrix that has no inverse, such as a scale of 0, the
        // blended form stays as it is.
        if (mesh.Bones.Length == 0 || Bones.Count == 0 || !Matrix4x4.Invert(Transform.World, out var home)) return;
        var moves = new Matrix4x4[Bones.Count];
        for (var i = 0; i < moves.Length; i++)
            moves[i] = Bones[i].Alive() && i < mesh.BindPoses.Length ? mesh.BindPoses[i] * Bones[i].Transform.World * home : Matrix4x4.Identity;
        for (var i = 0; i < positions.Length; i++)
        {
            var hold = mesh.Bones[i];
            var move = moves[hold.First] * hold.Shares.X;
            // A share of 0 skips the lookup, so the index beside it need not name a bone. The
            // first index always must.
            if (hold.Shares.Y > 0) move += moves[hold.Second] * hold.Shares.Y;
            if (hold.Shares.Z > 0) move += moves[hold.Third] * hold.Shares.Z;
            if (hold.Shares.W > 0) move += moves[hold.Fourth] * hold.Shares.W;
            positions[i] = Vector3.Transform(positions[i], move);
            // Mixed matrices and added shapes change a normal's length, so it is brought back to
            // 1.
            if (i < normals.Length) normals[i] = Vector3.Normalize(Vector3.TransformNormal(normals[i], move));
        }
    }
}
