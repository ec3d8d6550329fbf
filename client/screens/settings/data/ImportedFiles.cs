using Corvane3.IO;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Deletes imported files. Subfolders stay, and a file that cannot be deleted does not stop the rest.</summary>
internal static class ImportedFiles
{
    public static void ClearPictures() => Clear(Program.PATH_ALT_ART).Forget();

    /// <summary>Loads nothing anew, as that would take the videos out of their packs again. Whatever loads the packs next does so.</summary>
    public static void ClearVideos()
    {
        ResourceManager.ClearCardVideos();
        Program.instance.RedrawCards();
        Report(Delete(Program.PATH_VIDEO_ART));
    }

    public static void ClearExpansions() => Clear(Program.PATH_EXPANSIONS).Forget();

    /// <summary>The names of the files that would go.</summary>
    public static IReadOnlyList<string> NamesIn(string folder)
    {
        var files = new DirectoryInfo(DataFolder.Current.PathOf(folder));
        return files.Exists ? [.. files.GetFiles().Select(file => file.Name).Order(StringComparer.CurrentCulture)] : [];
    }

    /// <summary>Returns the names of the files that are still there.</summary>
    public static List<string> DeleteFilesIn(string folder, Action<FileInfo> delete) =>
        [.. Directory.CreateDirectory(DataFolder.Current.PathOf(folder)).GetFiles().Where(file => PortHelper.Try(() => delete(file)) is not null)
            .Select(file => file.Name)];

    private static async Task Clear(string folder)
    {
        List<string> left = [];
        await Program.instance.ChangeDataFilesAsync(() => left = Delete(folder));
        Report(left);
    }

    private static List<string> Delete(string folder)
    {
        List<string> left = [folder];
        PortHelper.Try(() => left = DeleteFilesIn(folder, file => file.Delete()));
        return left;
    }

    private static void Report(List<string> left)
    {
        if (left.Count == 0) Notify.Done(Loc.Text("Files deleted."));
        else Notify.Warn(Loc.Text("Couldn't delete [?]", MessageManager.Abridged(left)));
    }
}
