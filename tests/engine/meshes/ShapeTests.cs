using System.Numerics;
using Corvane3.Engine.Meshes;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;

namespace Corvane3.Tests.Engine.Meshes;

public sealed class ShapeTests
{
    [Theory]
    [InlineData("slab 6 8 0.2 0.4")]
    [InlineData("plane 4 3")]
    [InlineData("disc 2")]
    [InlineData("ring 1 2")]
    [InlineData("arc 1 2 300 90")]
    [InlineData("bowl 4 2")]
    public void Every_triangle_is_seen_from_where_its_normals_point(string shape)
    {
        var mesh = Shapes.Parse(shape);
        foreach (var part in mesh.Parts)
        {
            Assert.NotEmpty(part);
            for (var i = 0; i < part.Length; i += 3)
            {
                var (a, b, c) = (mesh.Positions[part[i]], mesh.Positions[part[i + 1]], mesh.Positions[part[i + 2]]);
                var face = Vector3.Cross(b - a, c - a); // clockwise in a left-handed space
                if (face.Length() < 1e-6f) continue;
                var normals = mesh.Normals[part[i]] + mesh.Normals[part[i + 1]] + mesh.Normals[part[i + 2]];
                Assert.True(Vector3.Dot(face, normals) > 0, $"{shape}: triangle {i / 3} faces away");
            }
        }
    }

    [Fact]
    public void Both_faces_of_a_slab_show_their_picture_upright()
    {
        var slab = Shapes.Slab(new(6, 8), 0.2f, 0.4f);
        foreach (var part in (ReadOnlySpan<int>)[Shapes.Front, Shapes.Back])
        {
            foreach (var corner in slab.Parts[part])
            {
                var (point, uv) = (slab.Positions[corner], slab.Uvs[0][corner]);
                Assert.Equal(point.Y / 8 + 0.5f, uv.Y, 0.001f);
                Assert.Equal((part == Shapes.Front ? point.X : -point.X) / 6 + 0.5f, uv.X, 0.001f);
            }
        }
    }

    [Fact]
    public void Bones_and_shapes_move_the_corners_they_hold()
    {
        using var scene = new TestScene();
        var body = new Node("body", scene.Tree.Root);
        body.Transform.Position = new Vector3(10, 0, 0);
        var bone = new Node("bone", body);
        var mesh = new Mesh
        {
            Positions = [Vector3.Zero, Vector3.UnitY], Normals = [Vector3.UnitX, Vector3.UnitX], Parts = [[]],
            Bones = [new(0, 0, 0, 0, Vector4.UnitX), new(0, 0, 0, 0, Vector4.UnitX)], BindPoses = [Matrix4x4.Identity],
            Shapes = [new BlendShape("wide", [Vector3.Zero, new(4, 0, 0)], [])],
        };
        var skin = body.Add<SkinnedMesh>();
        (skin.Mesh, skin.Bones) = (mesh, [bone]);
        skin.SetShape("wide", 0.5f);
        bone.Transform.Position = new Vector3(0, 0, 3);

        var reach = skin.Box;
        Near(new Vector3(10, 0, 3), reach.Min);
        Near(new Vector3(12, 1, 3), reach.Max);
        Near(Vector3.UnitY, mesh.Positions[1]); // the mesh itself is shared by others
    }

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True((expected - actual).Length() < 0.001f, $"expected {expected}, got {actual}");
}
