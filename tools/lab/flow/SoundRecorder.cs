using System.Numerics;
using Corvane3.Engine.Sound;
using Corvane3.Loop;
using Corvane3.Media;
using Corvane3.Media.Synth;

namespace Corvane3.Tools.Lab;

/// <summary>Writes down what a flow lets be heard: the mix as a WAV file, and beside it a table of how loud each sound was.</summary>
internal sealed class SoundRecorder : IDisposable
{
    private readonly FrameLoop loop;
    private readonly string file;
    private readonly IDisposable step;
    private readonly Mixer mixer = new();
    private readonly List<Vector2> mix = [];
    private readonly LoudnessMeter music = new(), others = new();
    private readonly List<(string Name, double Time)> begun = [];
    private readonly List<double> limited = [];
    private IReadOnlyList<SoundClip> before = [];
    private double owed;

    /// <param name="file">The file's path without an ending.</param>
    public SoundRecorder(FrameLoop loop, string file)
    {
        (this.loop, this.file) = (loop, file);
        step = loop.On(FramePhase.LateSteps, Step);
    }

    private double Seconds => (double)mix.Count / Mixer.Rate;

    /// <summary>Connects the game's sound. Music is made once for all flows: on a busy machine that takes longer than a duel.</summary>
    public void ListenTo(Program game) => game.AddSound(mixer, new SoundStore(game.Assets.Catalog, SoundLibrary.Shared,
        new MusicCache(new DataFolder(Places.LabMusic))) { LoadsAtOnce = true });

    public void Dispose()
    {
        step.Dispose();
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file + ".wav", WavWriter.Write(mix.ToArray()));
        File.WriteAllLines(file + ".txt", Report());
    }

    private void Step()
    {
        NoteWhatBegins();
        owed += loop.Clock.RealDelta * Mixer.Rate;
        var frames = (int)owed;
        owed -= frames;
        var (tune, rest) = (new Vector2[frames], new Vector2[frames]);
        mixer.AddMusic(tune);
        mixer.AddSounds(rest);
        music.Add(tune);
        others.Add(rest);
        var isLimited = false;
        for (var i = 0; i < frames; i++)
        {
            var both = tune[i] + rest[i];
            mix.Add(Mixer.Limit(both));
            isLimited |= mix[^1] != both;
        }
        if (isLimited) limited.Add(Seconds);
    }

    private void NoteWhatBegins()
    {
        IReadOnlyList<SoundClip> now = [.. mixer.Effects.Clips, .. mixer.Voices.Clips];
        foreach (var clip in now.Except(before)) begun.Add((clip.Name, Seconds));
        before = now;
    }

    private IEnumerable<string> Report()
    {
        const double moment = 0.4;
        var average = music.Average;
        yield return $"Music {average:0.0} LUFS. Beside it, in LU, the softest and the loudest time of each sound, with all that sounded together with it:";
        foreach (var times in begun.GroupBy(one => one.Name, one => one.Time).OrderByDescending(sound => sound.Max(others.LoudestAt)))
        {
            var (least, most) = (times.Min(others.LoudestAt) - average, times.Max(others.LoudestAt) - average);
            var hits = limited.Count(at => times.Any(time => at >= time && at < time + moment));
            yield return $"{least,6:0.0}{most,6:0.0}{times.Count(),5} times   {times.Key}{(hits > 0 ? "   limited" : "")}";
        }
        foreach (var at in limited.Where((at, index) => index == 0 || at - limited[index - 1] > moment))
            yield return $"Limited at {at:0.0} s: {string.Join(", ", begun.Where(one => one.Time < at && one.Time > at - moment).Select(one => one.Name))}";
    }
}
