using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;

namespace Corvane3.Engine.Particles;

/// <summary>Draws particles as pictures that face the viewer.</summary>
public static class ParticleQuads
{
    /// <summary>
    /// Appends all living particles. The list's world leads from the particles' space to the list's; the camera's own
    /// world matrix says how the viewer is turned, in the particles' space.
    /// </summary>
    public static void Draw(ParticleSystem system, DrawList list, in Matrix4x4 camera, Rgba tint, Material? material = null)
    {
        var picture = system.Texture ?? ParticleDots.Soft;
        material ??= system.Material;
        var space = list.World;
        var right = Vector3.Normalize(new Vector3(camera.M11, camera.M12, camera.M13));
        var up = Vector3.Normalize(new Vector3(camera.M21, camera.M22, camera.M23));
        var forward = Vector3.Cross(right, up);
        foreach (ref readonly var particle in system.Particles)
        {
            if (particle.Size <= 0 || particle.Color.A <= 0) continue;
            var (across, along, length) = (right, up, particle.Size);
            if (system.Stretch > 0 && Seen(particle.Velocity, forward) is { } way)
                (across, along, length) = (Vector3.Cross(way, forward), way, particle.Size * system.Stretch);
            list.World = Facing(across, along, forward, particle.Position) * space;
            list.Quad(new Rect(-particle.Size / 2, -length / 2, particle.Size, length), picture, Rect.Unit, particle.Color * tint, material);
        }
        list.World = space;
    }

    private static Matrix4x4 Facing(Vector3 x, Vector3 y, Vector3 z, Vector3 position) => new(
        x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, position.X, position.Y, position.Z, 1);

    /// <summary>Returns the direction as the viewer sees it; null for what stands still or comes straight on.</summary>
    private static Vector3? Seen(Vector3 velocity, Vector3 forward)
    {
        var seen = velocity - forward * Vector3.Dot(velocity, forward);
        return seen.LengthSquared() > 1e-8f ? Vector3.Normalize(seen) : null;
    }
}
