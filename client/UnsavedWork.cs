using System.Text.Json;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3;

/// <summary>
/// No end of the program takes unsaved work along, not even a power cut: what lies in the editors is written to files all the while, and offered at the next
/// start.
/// </summary>
public sealed class UnsavedWork(Program game)
{
    private const string Folder = "Data/Unsaved";
    private const double Interval = 2, RestoreTimeout = 10;

    private readonly string session = Guid.NewGuid().ToString("N");
    private readonly Dictionary<string, string> written = [];
    private double nextKeep;

    /// <summary>The last try has failed, and the log says so.</summary>
    private bool isFailing;

    private IEnumerable<IEditor> Editors => game.servants.OfType<IEditor>();

    public void Step()
    {
        if (Frame.Clock.RealTime < nextKeep) return;
        nextKeep = Frame.Clock.RealTime + Interval;
        Keep();
    }

    /// <summary>Brings the files up to date.</summary>
    public void Keep()
    {
        foreach (var editor in Editors)
        {
            var screen = editor.GetType().Name;
            var text = editor.UnsavedName is { } name ? Json.Compact(new Kept(Environment.ProcessId, screen, name, editor.Keep(), editor.UnsavedFile)) : "";
            if (written.GetValueOrDefault(screen, "") == text) continue;
            var file = DataFolder.Current.PathOf($"{Folder}/{session}-{screen}.json");
            Try(() =>
            {
                if (text == "") SafeFile.OnceFree(() => File.Delete(file));
                else SafeFile.WriteText(file, text);
                written[screen] = text; // what has failed is tried again
            });
        }
    }

    /// <summary>Asks about work from before, one after another. Who ends the game in place of an answer is asked again at the next start.</summary>
    public void Offer()
    {
        var folder = DataFolder.Current.PathOf(Folder);
        if (!Directory.Exists(folder)) return;
        var left = new Queue<(string File, Kept Work)>(
            from file in Directory.GetFiles(folder, "*.json").Order()
            where !Path.GetFileName(file).StartsWith(session, StringComparison.Ordinal)
            let work = Read(file)
            where work is not null && !IsOpenElsewhere(work.Process)
            select (file, work));
        OfferNext();

        void OfferNext()
        {
            if (!left.TryDequeue(out var next)) return;
            game.ui_.Confirm(
                Loc.Text("Unsaved Work"),
                Loc.Text(
                    IsOlderThanOriginal(next.File, next.Work)
                        ? "“[?]” had unsaved changes when the game ended, but it has been changed since. Go on with the older changes?"
                        : "“[?]” had changes that were not saved when the game ended. Go on with them?",
                    next.Work.Name),
                Loc.Text("Go On"), Loc.Text("Discard"),
                canWait: false, // or the old work would come back later, over a newer deck
                onYes: () => Restore(next.File, next.Work).Forget(),
                onNo: () =>
                {
                    Try(() => File.Delete(next.File));
                    OfferNext();
                });
        }
    }

    /// <summary>Gives the kept work back to its editor. The old file goes when the editor has the work, which then has a file of this session.</summary>
    private async Task Restore(string file, Kept work)
    {
        if (Editors.FirstOrDefault(editor => editor.GetType().Name == work.Screen) is not { } editor) return;
        editor.Restore(work.Text);
        var deadline = Frame.Clock.RealTime + RestoreTimeout;
        await Frame.Until(() => editor.UnsavedName is not null || Frame.Clock.RealTime > deadline);
        if (editor.UnsavedName is null) return;
        Keep();
        Try(() => File.Delete(file));
    }

    private static bool IsOlderThanOriginal(string file, Kept work) =>
        work.Original is not null && FileTime.Of(file) < FileTime.Of(DataFolder.Current.PathOf(work.Original));

    /// <summary>True if another running copy of the game may have the work open. Process numbers are given again, so the own number says nothing.</summary>
    private static bool IsOpenElsewhere(int process)
    {
        if (process == Environment.ProcessId) return false;
        try
        {
            using var own = System.Diagnostics.Process.GetCurrentProcess();
            using var other = System.Diagnostics.Process.GetProcessById(process);
            return own.ProcessName == other.ProcessName;
        }
        catch (Exception failure) when (failure is ArgumentException or InvalidOperationException)
        {
            return false; // it has ended
        }
    }

    private static Kept? Read(string file)
    {
        try
        {
            return Json.Read<Kept>(File.ReadAllText(file));
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The unsaved work in {file} cannot be read: {failure.Message}");
            return null;
        }
    }

    private void Try(Action change)
    {
        try
        {
            change();
            isFailing = false;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            if (!isFailing) Log.Warn($"Unsaved work cannot be kept: {failure.Message}");
            isFailing = true;
        }
    }

    /// <param name="Original">See <see cref="IEditor.UnsavedFile"/>.</param>
    private sealed record Kept(int Process, string Screen, string Name, string Text, string? Original);
}
