using Corvane3.Loop;

namespace Corvane3.Data;

/// <summary>
/// The data archives that the program brings along. Each is unpacked into the data folder once: "data.zip" into the folder
/// itself, "Picture_more.zip" into its folder "Picture".
/// </summary>
public sealed class PackagedArchives(DataFolder folder, string packaged)
{
    public PackagedArchives(DataFolder folder) : this(folder, PackagedFiles.Folder)
    {
    }

    /// <summary>The names of those still to be installed, without their endings.</summary>
    public IReadOnlyList<string> Missing =>
        [.. DataPath.FilesIn(packaged).Where(file => DataPath.EndsWithAny(file, [".zip"])).Select(file => Path.GetFileNameWithoutExtension(file)).Where(name => !folder.Config.GetBool(Flag(name)))];

    /// <summary>Only what has been unpacked whole counts as installed; all else is tried again at the next start. Answers what went wrong.</summary>
    public string? Install(string name, Action<int, int>? handled = null, CancellationToken token = default)
    {
        var target = name.Contains('_') ? name[..name.IndexOf('_')] : "";
        try
        {
            Unpacker.Unpack(Path.Combine(packaged, name + ".zip"), folder.PathOf(target), handled, token);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Error($"{name}.zip cannot be installed", failure);
            return failure.Message;
        }
        folder.Config.SetBool(Flag(name), true);
        folder.Config.Save();
        return null;
    }

    private static string Flag(string name) => name + "_install";
}
