using System.Numerics;
using BenchmarkDotNet.Attributes;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Particles;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Bench;

/// <summary>600 living particles with everything that may shape them. Wanted: at most 1 ms a frame without drawing, and no allocation for them.</summary>
[MemoryDiagnoser, MinColumn, WarmupCount(3), IterationCount(10)]
public class ParticleBenchmarks
{
    private readonly DrawList list = new();
    private BenchWindow window = null!;
    private ParticleSystem system = null!;
    private Node canvas = null!;

    [GlobalSetup]
    public void Open()
    {
        window = new BenchWindow(new FrameLoop());
        canvas = Node.Flat("Canvas");
        canvas.Add<Canvas>();
        canvas.SetParent(window.Tree.Root);
        system = new Node("Rain", canvas).Add<ParticleSystem>();
        (system.Rate, system.Life, system.Box, system.StartSize) = (600, 1, new Vector3(1600, 800, 0), new FloatRange(10, 30));
        (system.Velocity, system.Noise, system.Stretch, system.InWorldSpace) = (new Vector3(0, -200, 0), 20, 3, true);
        (system.SizeOverLife, system.ColorOverLife) = (new Curve(1, 0.2f), Gradient.Parse("#FFFFFF #F0A93B #F0A93B00"));
        window.Loop.Advance(2);
    }

    [GlobalCleanup]
    public void Close() => window.Dispose();

    /// <summary>Steps a frame in which the particles are not drawn.</summary>
    [Benchmark]
    public void Moved() => window.Loop.Step();

    [Benchmark]
    public void MovedAndCollected()
    {
        window.Loop.Step();
        list.Clear();
        ParticleQuads.Draw(system, list, Matrix4x4.Identity, Rgba.White);
    }

    /// <summary>Draws the particles on the screen with OpenGL.</summary>
    [Benchmark]
    public void Drawn()
    {
        if (system.Node.Get<ParticlePicture>() is null) system.Node.Add<ParticlePicture>();
        window.Loop.Step();
        window.Finish();
    }
}
