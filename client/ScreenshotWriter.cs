using System.Diagnostics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Window;
using Corvane3.Loop;

namespace Corvane3.Client;

/// <summary>Keeps the newest picture of the game in a file, for machines without a display. Once a second is enough.</summary>
internal sealed class ScreenshotWriter
{
    private readonly GameHost host;
    private readonly string file;
    private readonly Stopwatch since = new();
    private Task saving = Task.CompletedTask;
    private bool isBehind;

    public ScreenshotWriter(GameHost host, string file)
    {
        (this.host, this.file) = (host, file);
        host.Drawn += Keep;
        host.Tree.Loop.On(FramePhase.Input, CatchUp);
    }

    private bool IsTime => saving.IsCompleted && since is not { IsRunning: true, Elapsed.TotalSeconds: < 1 };

    private void Keep()
    {
        isBehind = !IsTime;
        if (isBehind) return;
        since.Restart();
        var picture = host.ReadPicture();
        saving = Task.Run(() => Save(picture));
    }

    /// <summary>Draws once more, since the last picture before the game came to rest may have been too early to keep.</summary>
    private void CatchUp()
    {
        if (isBehind && IsTime) host.DrawAgain();
    }

    private void Save(Texture picture)
    {
        try
        {
            SafeFile.Write(file, picture.WritePng);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The picture cannot be kept in {file}: {failure.Message}");
        }
    }
}
