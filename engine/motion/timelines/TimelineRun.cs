using Corvane3.Loop;

namespace Corvane3.Engine.Motion;

/// <summary>
/// One playing of a timeline: which clips it stands in, and what it has passed. Whatever a clip does may end the playing;
/// then nothing more happens here.
/// </summary>
internal sealed class TimelineRun
{
    private readonly Director director;
    private readonly List<TrackRun> tracks = [];
    private readonly List<ClipRun> clips = [];

    public TimelineRun(Director director, Timeline timeline)
    {
        this.director = director;
        Length = timeline.Length;
        foreach (var track in timeline.Tracks)
        {
            var run = new TrackRun(track, track.Play(director));
            tracks.Add(run);
            foreach (var clip in track.Clips) clips.Add(new ClipRun(clip, run, clip.Play(director, track)));
        }
        clips = [.. clips.OrderBy(clip => clip.Clip.Start)];
    }

    public double Length { get; }

    public bool IsOver { get; private set; }

    public void Prepare()
    {
        foreach (var track in tracks)
            if (!track.Track.IsMuted) Tell(track, static (player, _) => player.OnPrepare());
    }

    /// <summary>Goes on to a time. Everything on the way happens.</summary>
    public void Resume(double from, double to) => Visit(to, from);

    /// <summary>Is at a time at once. What lies between is skipped.</summary>
    public void Jump(double to) => Visit(to, double.PositiveInfinity);

    /// <summary>The repeat whose end lies on the way, if it has to be played again.</summary>
    public TimelineClip? RepeatBetween(double from, double to)
    {
        ClipRun? next = null;
        foreach (var run in clips)
        {
            if (run.Clip is not RepeatClip { Length: > 0 } clip || run.IsReleased || run.Track.Track.IsMuted) continue;
            if (clip.Start <= from && from < clip.End && clip.End <= to && !(next?.Clip.End <= clip.End)) next = run;
        }
        return next?.Clip;
    }

    public void Release(string? name)
    {
        foreach (var run in clips)
            if (name is null || run.Clip.DisplayName == name) run.IsReleased = true;
    }

    public void End()
    {
        if (IsOver) return;
        IsOver = true;
        foreach (var run in clips)
            if (run.IsOn) SwitchOff(run);
        foreach (var track in tracks) Tell(track, static (player, _) => player.OnStop());
    }

    private void Visit(double time, double from)
    {
        foreach (var run in clips)
        {
            var isMuted = run.Track.Track.IsMuted;
            var isIn = !isMuted && Covers(run.Clip, time);
            var wasPassed = !isMuted && from < run.Clip.Start && run.Clip.Start <= time;
            if (run.IsOn ? !isIn : wasPassed && !isIn) Leave(run, isMuted || time < run.Clip.End);
            else if (isIn) Stay(run, time);
            if (IsOver) return;
        }
        foreach (var track in tracks)
        {
            if (!track.Track.IsMuted) Tell(track, static (player, isInClip) => player.OnFrame(isInClip));
            if (IsOver) return;
        }
        director.Moved.Write();
    }

    /// <summary>Clips that reach the end of the timeline still count at its last moment, which may be held.</summary>
    private bool Covers(TimelineClip clip, double time) =>
        clip.Start <= time && (time < clip.End || time == clip.Start || (time >= Length && clip.End >= Length && clip.Length > 0));

    private void Stay(ClipRun run, double time)
    {
        if (!run.IsOn) SwitchOn(run);
        if (!IsOver && run.IsOn) Tell(run, static (player, time) => player.OnFrame(time), run.Clip.TimeAt(time));
    }

    /// <summary>Leaves a clip. One that was played to its end shows that end; a short one may only now have begun.</summary>
    private void Leave(ClipRun run, bool isCut)
    {
        if (!run.IsOn) SwitchOn(run);
        if (IsOver) return;
        if (!isCut) Tell(run, static (player, time) => player.OnFrame(time), run.Clip.TimeAt(run.Clip.End));
        if (!IsOver) SwitchOff(run);
    }

    private void SwitchOn(ClipRun run)
    {
        run.IsOn = true;
        run.Track.ClipsOn++;
        Tell(run, static (player, _) => player.OnStart());
    }

    private void SwitchOff(ClipRun run)
    {
        run.IsOn = false;
        run.Track.ClipsOn--;
        Tell(run, static (player, _) => player.OnStop());
    }

    private void Tell(ClipRun run, Action<ClipPlayer, double> call, double time = 0)
    {
        if (run.Player is null || run.HasFailed) return;
        try
        {
            call(run.Player, time);
        }
        catch (Exception failure)
        {
            run.HasFailed = true;
            Report($"clip {run.Clip.DisplayName}", failure);
        }
    }

    private void Tell(TrackRun run, Action<TrackPlayer, bool> call)
    {
        if (run.Player is null || run.HasFailed) return;
        try
        {
            call(run.Player, run.ClipsOn > 0);
        }
        catch (Exception failure)
        {
            run.HasFailed = true;
            Report($"track {run.Track.Name}", failure);
        }
    }

    /// <summary>Logs a failure. What has failed is left out from then on, and the timeline still ends for those who wait for it.</summary>
    private void Report(string what, Exception failure) => Log.Error($"The {what} failed in a timeline on {director.Node.Path}", failure);
}
