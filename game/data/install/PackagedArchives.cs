using System.IO.Compression;
using Corvane3.Loop;

namespace Corvane3.Data;

/// <summary>
/// The data archives that the program brings along. Each is unpacked into the data folder once, and again when a newer program
/// brings a newer one: "data.zip" into the folder itself, "Picture_more.zip" into its folder "Picture".
/// </summary>
public sealed class PackagedArchives(DataFolder folder, string packaged)
{
    public PackagedArchives(DataFolder folder) : this(folder, PackagedFiles.Folder)
    {
    }

    /// <summary>The names of those still to be installed, without their endings.</summary>
    public IReadOnlyList<string> Missing =>
        [.. DataPath.FilesIn(packaged).Where(file => DataPath.EndsWithAny(file, [".zip"]))
            .Select(file => Path.GetFileNameWithoutExtension(file)).Where(IsMissing)];

    /// <summary>Only what has been unpacked whole counts as installed; all else is tried again at the next start. Answers what went wrong.</summary>
    public string? Install(string name, Action<int, int>? handled = null, CancellationToken token = default)
    {
        var target = folder.PathOf(name.Contains('_') ? name[..name.IndexOf('_')] : "");
        var installed = new InstalledFiles(folder, name);
        try
        {
            var isUpdate = folder.Config.GetBool(Flag(name));
            if (isUpdate) installed.Read();
            var brought = new List<string>();
            Unpacker.Unpack(FileOf(name), target, handled, IsWanted, token);
            foreach (var path in brought) installed.Add(path);
            installed.Save(InstalledFiles.EditionOf(FileOf(name)));

            bool IsWanted(string path, ZipArchiveEntry entry)
            {
                var isWanted = !isUpdate || !installed.IsPlayers(path, entry);
                if (isWanted) brought.Add(path);
                else if (TranslationFile.Is(path) && File.Exists(path)) TranslationFile.Merge(path, entry.Open());
                return isWanted;
            }
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            Log.Error($"{name}.zip cannot be installed", failure);
            return failure.Message;
        }
        folder.Config.SetBool(Flag(name), true);
        folder.Config.Save();
        return null;
    }

    private bool IsMissing(string name)
    {
        try
        {
            return !folder.Config.GetBool(Flag(name)) || new InstalledFiles(folder, name).Read().Edition != InstalledFiles.EditionOf(FileOf(name));
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            return true; // the installation reports it
        }
    }

    private static bool IsFileFailure(Exception failure) => failure is IOException or UnauthorizedAccessException or InvalidDataException;

    private string FileOf(string name) => Path.Combine(packaged, name + ".zip");

    private static string Flag(string name) => name + "_install";
}
