using Corvane3.Engine.Particles;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Motion;

/// <summary>Starts the particles of its node and of those below it, and lets them run out at its end. Without a length they stop by themselves.</summary>
[Contract]
public sealed class ParticleCue : TimelineClip
{
    protected internal override ClipPlayer Play(Director director, TimelineTrack track) => new Player(director, track, this);

    private sealed class Player(Director director, TimelineTrack track, ParticleCue cue) : ClipPlayer
    {
        private readonly List<ParticleSystem> started = [];

        protected internal override void OnStart()
        {
            started.Clear();
            if (director.TargetOf(track) is { } target && target.Alive()) started.AddRange(target.GetInChildren<ParticleSystem>());
            foreach (var particles in started) particles.Play();
        }

        protected internal override void OnStop()
        {
            if (cue.Length <= 0) return;
            foreach (var particles in started)
                if (particles.Alive()) particles.Stop();
        }
    }
}
