using System.Diagnostics;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;

namespace Corvane3.Client;

/// <summary>Keeps the newest picture of the game in a file, for machines without a display. Once a second is enough.</summary>
internal sealed class PictureKeeper(string file, Func<Texture> read)
{
    private readonly Stopwatch since = new();
    private Task saving = Task.CompletedTask;

    public void Keep()
    {
        if (!saving.IsCompleted || since is { IsRunning: true, Elapsed.TotalSeconds: < 1 }) return;
        since.Restart();
        var picture = read();
        saving = Task.Run(() => Save(picture));
    }

    private void Save(Texture picture)
    {
        try
        {
            picture.SavePng(file + ".new");
            File.Move(file + ".new", file, true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The picture cannot be kept in {file}: {failure.Message}");
        }
    }
}
