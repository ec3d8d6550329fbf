using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Motion;

/// <summary>Keys the values of its node and those below it. Behind a clip its last values hold, also when they were jumped over.</summary>
public sealed class KeyTrack : TimelineTrack
{
    protected internal override TrackPlayer Play(Director director) => new Player(director, this);

    private sealed class Player(Director director, KeyTrack track) : TrackPlayer
    {
        private readonly KeyClip[] clips = [.. track.Clips.OfType<KeyClip>().OrderBy(clip => clip.Start)];

        protected internal override void OnFrame(bool isInClip)
        {
            if (director.TargetOf(track) is not { } target || !target.Alive()) return;
            foreach (var clip in clips)
            {
                if (clip.Start > director.Time) break;
                var (motion, time) = (clip.Motion, clip.TimeAt(Math.Min(director.Time, clip.End)));
                if (motion.Loops && motion.Length > 0 && time > motion.Length) time %= motion.Length;
                director.Moved.Set(director.Moved.Bind(motion, target), time);
            }
        }
    }
}
