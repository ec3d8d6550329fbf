using System.Numerics;
using Corvane3.Loop;

namespace Corvane3.Engine.Sound;

/// <summary>
/// Keeps the mixer running on a device. As long as there is none, time passes for all sounds just the same,
/// and now and then it looks for one.
/// </summary>
public sealed class SoundOutput : IDisposable
{
    private const double SecondsBetweenTries = 2;

    private readonly FrameLoop loop;
    private readonly ISoundDevice device;
    private readonly IDisposable step;
    private readonly Vector2[] unheard = new Vector2[1024];
    private double nextTry;
    private double owed;

    public SoundOutput(FrameLoop loop, ISoundDevice device)
    {
        this.loop = loop;
        this.device = device;
        step = loop.On(FramePhase.LateSteps, Step);
    }

    public Mixer Mixer { get; } = new();

    public void Dispose()
    {
        step.Dispose();
        device.Dispose();
    }

    private void Step()
    {
        if (device.IsOpen) return;
        PlayUnheard();
        if (loop.Clock.RealTime < nextTry) return;
        nextTry = loop.Clock.RealTime + SecondsBetweenTries;
        device.TryOpen(Mixer);
    }

    private void PlayUnheard()
    {
        owed += loop.Clock.RealDelta * Mixer.Rate;
        while (owed >= 1)
        {
            var frames = (int)Math.Min(owed, unheard.Length);
            Mixer.Read(unheard.AsSpan(0, frames));
            owed -= frames;
        }
    }
}
