using System.Numerics;

namespace Corvane3.Engine.Particles;

public sealed partial class ParticleSystem
{
    private Particle[] particles = [];
    private int count;
    private float cycle;
    private float owed;
    private Vector3 lastPlace;

    /// <summary>True while it emits particles. After that, the living ones still run out.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>True while it emits, or has living particles.</summary>
    public bool IsAlive => IsPlaying || count > 0;

    /// <summary>All that live, the oldest first. It holds until the next frame.</summary>
    public ReadOnlySpan<Particle> Particles => particles.AsSpan(0, count);

    /// <summary>Begins a cycle of births; does nothing while one is running.</summary>
    public void Play()
    {
        if (IsPlaying || !IsActive) return;
        IsPlaying = true;
        cycle = -1; // so that a burst at 0 lies ahead
        owed = 0;
    }

    /// <summary>Ends the births. The living particles run out.</summary>
    public void Stop() => IsPlaying = false;

    /// <summary>Takes all living particles away.</summary>
    public void Clear()
    {
        if (count > 0) Node.Tree?.Repaint();
        count = 0;
    }

    protected override void OnEnabled()
    {
        if (PlaysOnActivation) Play();
    }

    protected override void OnLateFrame()
    {
        if (!IsAlive) return;
        var seconds = (float)Node.Tree!.Loop.Clock.DeltaOn(Clock) * SimulationSpeed;
        if (seconds <= 0 && cycle >= 0) return;
        var before = count;
        Step(seconds);
        if (before + count > 0) Node.Tree.Repaint(); // who only waits for a burst leaves the screen in peace
        if (!IsAlive && DestroysWhenOver) Node.Destroy();
    }

    protected override void OnDisabled()
    {
        IsPlaying = false;
        Clear();
    }

    private void Step(float seconds)
    {
        Grow(seconds);
        if (IsPlaying) GiveBirth(seconds);
        Color();
    }

    private void GiveBirth(float seconds)
    {
        var from = cycle;
        if (from < 0) lastPlace = Transform.WorldPosition;
        cycle = Math.Max(0, from) + seconds;
        var share = Node.Tree!.ParticleShare;
        while (IsPlaying && cycle >= Duration)
        {
            Burst(from, Duration, share);
            from = -1;
            cycle -= Duration;
            IsPlaying = Loops && Duration > 0;
        }
        if (IsPlaying) Burst(from, cycle, share);

        var place = Transform.WorldPosition;
        owed += (Rate * seconds + RatePerUnit * Vector3.Distance(place, lastPlace)) * share;
        var births = (int)Math.Min(owed, Maximum);
        owed %= 1;
        for (var i = 0; i < births; i++) Add(share, seconds, (i + 1f) / births, place);
        lastPlace = place;
    }

    private void Burst(float behind, float upTo, float share)
    {
        var random = Node.Tree!.Loop.Random;
        foreach (var burst in Bursts)
        {
            for (var times = burst.TimesBetween(behind, upTo); times > 0; times--)
            {
                var births = random.Next(burst.Min, burst.Max + 1) * share;
                var whole = (int)births;
                if (random.NextSingle() < births - whole) whole++;
                for (var i = 0; i < whole; i++) Add(share, 0, 1, Transform.WorldPosition);
            }
        }
    }

    /// <summary>Adds one that was born at a share of the frame, when the node was that far on its way.</summary>
    private void Add(float thinned, float seconds, float at, Vector3 place)
    {
        if (count >= Maximum * thinned) return;
        if (count == particles.Length) Array.Resize(ref particles, Math.Max(16, count * 2));
        ref var particle = ref particles[count++];
        particle = Born();
        if (InWorldSpace) ToWorld(ref particle, Vector3.Lerp(lastPlace, place, at) - place);
        Move(ref particle, seconds * (1 - at));
    }

    private void Grow(float seconds)
    {
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            ref var particle = ref particles[i];
            if (particle.Age + seconds >= particle.Life) continue;
            Move(ref particle, seconds);
            particles[kept++] = particle;
        }
        count = kept;
    }
}
