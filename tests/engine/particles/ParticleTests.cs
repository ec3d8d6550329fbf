using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Particles;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Tests.Engine.Particles;

public sealed class ParticleTests : IDisposable
{
    private readonly TestScene scene = new();
    private readonly Node node;
    private readonly ParticleSystem system;

    public ParticleTests()
    {
        scene.Loop.Random = new Random(1);
        node = new Node("Effect", scene.Tree.Root);
        system = node.Add<ParticleSystem>();
    }

    public void Dispose() => scene.Dispose();

    [Theory]
    [InlineData(60, 1, 120)]
    [InlineData(60, 0.25f, 30)]
    [InlineData(60, 0, 0)]
    [InlineData(1000, 0.5f, 150)] // half of the most that may live
    public void Rate_and_quality_decide_how_many_live(float rate, float share, int expected)
    {
        (system.Rate, system.Life, system.Maximum) = (rate, 2, 300);
        scene.Tree.ParticleShare = share;
        scene.Loop.Advance(4);
        Assert.InRange(system.Particles.Length, expected - 1, expected + 1);
    }

    [Fact]
    public void Bursts_come_at_their_times_in_every_cycle()
    {
        (system.Rate, system.Duration, system.Life) = (0, 2, 0.25f);
        system.Bursts = [new ParticleBurst(0, 5), new ParticleBurst(0.5f, 3) { Cycles = 2, Interval = 0.5f }];
        var births = new List<string>();
        for (var i = 0; i < 10; i++)
        {
            scene.Frame(0.25);
            if (system.Particles.Length > 0) births.Add($"{i}:{system.Particles.Length}");
        }
        Assert.Equal(["0:5", "1:3", "3:3", "7:5", "9:3"], births);
    }

    [Fact]
    public void Curves_and_gradients_shape_a_life_and_change_while_it_runs()
    {
        (system.Rate, system.Life, system.StartSize, system.Velocity) = (0, 1, 2, new Vector3(0, 10, 0));
        system.Bursts = [new ParticleBurst(0, 1)];
        system.SizeOverLife = new Curve(1, 0);
        system.ColorOverLife = Gradient.Parse("#FFFFFF #FFFFFF00");
        scene.Frame(0.01);
        scene.Frame(0.5);
        Assert.Equal((1f, 0.5f, 5f), (system.Particles[0].Size, system.Particles[0].Color.A, system.Particles[0].Position.Y));
        system.Velocity = new Vector3(0, -10, 0);
        system.SpeedOverLife = new Curve(new CurveKey(0, 2));
        scene.Frame(0.25);
        Assert.Equal(0, system.Particles[0].Position.Y, 4);
    }

    [Fact]
    public void Stopping_lets_the_living_run_out_and_switching_off_takes_them_away()
    {
        (system.Rate, system.Life) = (100, 1);
        scene.Loop.Advance(0.5);
        system.Stop();
        scene.Loop.Advance(0.75);
        Assert.InRange(system.Particles.Length, 20, 30);
        scene.Loop.Advance(0.5);
        Assert.False(system.IsAlive);
        system.Play();
        scene.Frame();
        node.Active = false;
        Assert.False(system.IsAlive);
    }

    [Theory]
    [InlineData(true, 0, 10)]
    [InlineData(false, 10, 10)]
    public void A_trail_stays_in_the_world(bool inWorld, float least, float most)
    {
        system.Preset = ParticlePreset.Trail;
        (system.InWorldSpace, system.Life, system.RatePerUnit) = (inWorld, 5, 10);
        scene.Frame();
        node.Transform.Position = new Vector3(10, 0, 0);
        scene.Frame();
        var places = system.Particles.ToArray().Select(particle => inWorld ? particle.Position.X : node.Transform.ToWorld(particle.Position).X).ToArray();
        Assert.Equal(100, places.Length);
        Assert.Equal((least, most), (MathF.Round(places.Min()), MathF.Round(places.Max())));
    }

    [Theory]
    [InlineData(ParticlePreset.Burst)]
    [InlineData(ParticlePreset.Wave)]
    public void Nothing_is_left_of_a_thousand_effects(ParticlePreset preset)
    {
        node.DestroyNow();
        for (var i = 0; i < 1000; i++)
        {
            new Node("Effect", scene.Tree.Root).Add<ParticleSystem>().Preset = preset;
            if (i % 20 == 0) scene.Frame();
        }
        scene.Loop.Advance(1.5, frame: 0.1);
        Assert.Equal([scene.Top], scene.Tree.Root.Children);
        Assert.Equal(0, scene.Loop.Tweens.Count);
    }

    [Fact]
    public void A_warm_frame_allocates_nothing()
    {
        (system.Rate, system.Life, system.Noise, system.InWorldSpace) = (600, 1, 0.5f, true);
        (system.SizeOverLife, system.ColorOverLife, system.Stretch) = (new Curve(1, 0, Ease.OutCubic), Gradient.Parse("#FFF #FFFFFF00"), 3);
        var list = new DrawList();
        var bytes = Enumerable.Range(0, 5).Min(_ => BytesOfFrames());
        node.Active = false;
        Assert.Equal(Enumerable.Range(0, 5).Min(_ => BytesOfFrames()), bytes); // what frames cost without any particles

        long BytesOfFrames()
        {
            for (var i = 0; i < 60; i++) Frame();
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 60; i++) Frame();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }

        void Frame()
        {
            scene.Frame();
            list.Clear();
            ParticleQuads.Draw(system, list, Matrix4x4.Identity, Rgba.White);
        }
    }

    [Fact]
    public void Particles_face_the_viewer_and_stretch_along_their_way()
    {
        (system.Rate, system.Bursts, system.StartSize, system.Stretch, system.Velocity) = (0, [new ParticleBurst(0, 1)], 2, 3, new Vector3(1, 0, 1));
        scene.Frame();
        scene.Frame(0); // at its birthplace a particle does not yet know its way
        var list = new DrawList();
        var camera = Matrix4x4.CreateRotationY(MathF.PI / 2); // looks along x, so that only the way along z is seen
        ParticleQuads.Draw(system, list, camera, Rgba.White);
        var world = list.Worlds[list.Items[0].World];
        var corners = list.Vertices.ToArray().Select(corner => Vector3.Transform(new Vector3(corner.Position, 0), world)).ToArray();
        Assert.Equal(0, corners.Max(corner => corner.X) - corners.Min(corner => corner.X), 4);
        Assert.Equal(2, corners.Max(corner => corner.Y) - corners.Min(corner => corner.Y), 4);
        Assert.Equal(6, corners.Max(corner => corner.Z) - corners.Min(corner => corner.Z), 4);
    }
}
