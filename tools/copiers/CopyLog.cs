namespace Corvane3.Tools.Copiers;

/// <summary>The file "FileList.txt": for each bundle its name, "-" and its container path, and "--" and each dependency.</summary>
public static class CopyLog
{
    public const string FileName = "FileList.txt";

    /// <summary>Dependencies may also be marked by "*". An entry that has no container line is incomplete and left out.</summary>
    public static List<AssetbundleInfo> Read(string file)
    {
        var entries = new List<AssetbundleInfo>();
        string? bundle = null;
        List<string> dependencies = [];
        foreach (var line in File.ReadLines(file))
        {
            if (line is ['-', '-', ..] or ['*', ..]) dependencies.Add(line[(line[0] == '*' ? 1 : 2)..]);
            else if (line is not ['-', ..]) (bundle, dependencies) = (line, []);
            else if (!string.IsNullOrEmpty(bundle)) entries.Add(new AssetbundleInfo(bundle, line[1..], dependencies));
        }
        return entries;
    }

    public static string Format(AssetbundleInfo entry) =>
        string.Concat(new[] { entry.path, "-" + entry.name }.Concat(entry.dependencies.Select(name => "--" + name))
            .Select(line => line.ReplaceLineEndings(" ") + "\r\n"));

    /// <summary>Starts on a line of its own, even where the file ends without one.</summary>
    public static void Append(string file, AssetbundleInfo entry) => SafeFile.AppendLine(file, Format(entry)[..^2]);
}
