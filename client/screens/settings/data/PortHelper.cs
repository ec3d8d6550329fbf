using Corvane3.Data;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Window;
using Corvane3.Loop;
using Corvane3.UI.Popup;
using Corvane3.Utility;

namespace Corvane3.UI;

/// <summary>Copies the player's files into the data folder and out of it, through the desktop's file dialogs.</summary>
public static class PortHelper
{
    private const string bgPath = Program.PATH_DIY + "Background.png";

    private const string NoDialogText =
        "Your system can't show a window for choosing files. On Linux, install “zenity” or a desktop portal (“xdg-desktop-portal”).@n"
        + "You can also copy files by hand. The game keeps them in this folder:@n[?]";

    private static Program Game => Program.instance;

    /// <summary>Asks first if decks or replays would be replaced.</summary>
    public static async Task ImportFiles()
    {
        if (await Ask(Game.Desktop.ChooseFiles()) is not { } paths) return;
        var taken = paths.Where(WouldReplaceOwnFile).Select(Path.GetFileName).ToList();
        if (taken.Count == 0) await CopyFilesToGame(paths, replaceOwn: false);
        else
        {
            Game.ui_.Confirm(Loc.Text("Already There"), Loc.Text("Replace your own [?]?", MessageManager.Abridged(taken)),
                Loc.Text("Replace"), Loc.Text("Keep Mine"), warning: true,
                onYes: () => CopyFilesToGame(paths, replaceOwn: true).Forget(), onNo: () => CopyFilesToGame(paths, replaceOwn: false).Forget(),
                stay: Loc.Text("Cancel"));
        }
    }

    public static async Task ImportBG()
    {
        if (await Ask(Game.Desktop.ChooseFile(new FileKind("PNG, JPEG", "png;jpg;jpeg"))) is not { } path) return;
        if (await Task.Run(() => CopyBGToGame(path)) is { } reason)
        {
            Notify.Warn(Skipped(path, reason));
            return;
        }
        Notify.Done(Loc.Text("Background imported."));
        Game.background_?.ShowOwnPicture();
        Game.setting.OnSettingChanged("Background");
    }

    public static Task ExportAllDecks() => Export(Program.PATH_DECK, withGroups: true, copy: true);

    public static Task ExportAllReplays() => Export(Program.PATH_REPLAY, withGroups: false, copy: true);

    public static Task ExportAllPictures() => Export(Program.PATH_CARD_PIC, withGroups: false, copy: false);

    /// <summary>Returns the player's choice. Where the system has no file dialog, it explains how to do without.</summary>
    private static async Task<T?> Ask<T>(Task<T> dialog) where T : class?
    {
        try
        {
            return await dialog;
        }
        catch (FileDialogException)
        {
            Game.ui_.Alert(Loc.Text("No File Dialog"), Loc.Text(NoDialogText, Tools.GetPlatformPath("")), alignLeft: true);
            return null;
        }
    }

    private static async Task CopyFilesToGame(IReadOnlyList<string> paths, bool replaceOwn)
    {
        List<(bool Imported, string Text)> report = [];
        var files = paths.ToLookup(path => ImportKind.Of(path) is { IsExpansion: true });
        if (files[true].Any()) // these come first, since art needs its cards
        {
            await Game.ChangeDataFilesAsync(() => Copy(files[true]));
            var mistakes = await ExpansionMistakes.FindInAsync([.. files[true].Select(path => Path.GetFileName(path))]);
            report.AddRange(mistakes.Select(mistake => (false, mistake)));
        }
        await Task.Run(() => Copy(files[false])); // the game goes on meanwhile: a stranger's pictures and films can take minutes to read
        if (files[false].Any(path => ImportKind.Of(path) is { NeedsReload: true }))
            await Game.ChangeDataFilesAsync(() => { }); // they are there, and the reload waits until a duel is over

        if (report is [(true, var success)]) Notify.Done(success);
        else if (report is [(false, var failure)]) Notify.Warn(failure);
        else if (report.Count > 0)
        {
            var lines = report.OrderBy(line => line.Imported).Select(line => line.Text);
            Game.ui_.ShowText(Loc.Text("Import"), string.Join('\n', lines), PopupTextAlignment.Left);
        }

        void Copy(IEnumerable<string> batch) => report.AddRange(batch.Select(path => Import(path, replaceOwn)));
    }

    private static (bool Imported, string Text) Import(string path, bool replaceOwn)
    {
        if (ImportKind.Of(path) is not { } kind) return (false, Skipped(path, Loc.Text("The game can't use this kind of file.")));
        if (!replaceOwn && WouldReplaceOwnFile(path)) return (false, Skipped(path, Loc.Text("You have a file of that name.")));
        var failure = Try(() =>
        {
            if (kind.Check(path) is { } reason) throw new IOException(reason);
            kind.Install(path);
        });
        return failure is null ? (true, kind.NoticeFor(path)) : (false, Skipped(path, failure));
    }

    private static bool WouldReplaceOwnFile(string path) => ImportKind.Of(path) is { IsPersonal: true } kind && File.Exists(kind.TargetOf(path));

    /// <summary>Returns the reason of a failure, or null.</summary>
    private static string? CopyBGToGame(string path) => Try(() =>
    {
        var bytes = DataFile.ReadBytes(path);
        if (Texture.Decode(path, bytes) is null) throw new IOException(Loc.Text(ImportKind.DamagedText));
        SafeFile.WriteBytes(DataFolder.Current.PathOf(bgPath), bytes);
    });

    private static async Task Export(string folder, bool withGroups, bool copy)
    {
        var source = new DirectoryInfo(DataFolder.Current.PathOf(folder));
        DirectoryInfo[] folders = !source.Exists ? [] : withGroups ? [source, .. source.GetDirectories()] : [source];
        FileInfo[] files = [.. folders.SelectMany(each => each.GetFiles())]; // no deeper: a group can hold links that lead back up without end
        if (files.Length == 0)
        {
            Notify.Warn(Loc.Text("There is nothing to export yet."));
            return;
        }
        if (await Ask(Game.Desktop.ChooseFolder()) is not { } target) return;
        var exported = files.Select(file => new ExportedFile(file, Path.Combine(target, Path.GetRelativePath(source.FullName, file.FullName))));
        var work = await Task.Run(() => exported.ToLookup(file => file.WouldReplace));
        if (work[false].Any()) await ExportFiles(work[false], copy);
        if (!work[true].Any()) return;
        var names = MessageManager.Abridged([.. work[true].Select(file => file.Source.Name).Order()]);
        var question = Loc.Text("The folder has other versions of [?]. Replace them?", names);
        Game.ui_.Confirm(Loc.Text("Already There"), question, Loc.Text("Replace"), Loc.Text("Keep Them"), warning: true,
            onYes: () => ExportFiles(work[true], copy).Forget());
    }

    /// <summary>Exports all that can be exported, and tells of the first that can't.</summary>
    private static async Task ExportFiles(IEnumerable<ExportedFile> files, bool copy)
    {
        var failures = await Task.Run(() => files.Select(file => Try(() => file.Write(copy))).OfType<string>().ToList());
        if (failures.Count > 0) Notify.Warn($"{Loc.Text("Export failed.")} {failures[0]}");
        else Notify.Done(Loc.Text("Export complete."));
    }

    private static string Skipped(string path, string reason) => Loc.Text("“[?]” was skipped: ", Path.GetFileName(path)) + reason;

    /// <summary>Returns the message of a file error, or null.</summary>
    internal static string? Try(Action work)
    {
        try
        {
            work();
            return null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"A file operation failed: {failure.Message}");
            return failure.Message;
        }
    }
}
