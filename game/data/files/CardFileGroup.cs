using System.Globalization;

namespace Corvane3.Data;

/// <summary>Files that are named by the code of a card.</summary>
public sealed class CardFileGroup : FileGroup
{
    public string? GetCardPath(FileLookup files, int code) => Find(files, code.ToString(CultureInfo.InvariantCulture));

    /// <summary>The codes of all cards that have such a file.</summary>
    public IEnumerable<int> Codes(FileLookup files)
    {
        foreach (var path in files.GetFilesByPrefixesAndExtensions(Paths, Extensions))
        {
            if (int.TryParse(Path.GetFileNameWithoutExtension(path), NumberStyles.Integer, CultureInfo.InvariantCulture, out var code)) yield return code;
        }
    }
}
