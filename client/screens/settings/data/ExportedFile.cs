namespace Corvane3.UI;

/// <summary>A file of the player and its place in the folder that it is exported to.</summary>
internal sealed record ExportedFile(FileInfo Source, string Target)
{
    /// <summary>True if another version of the file lies there.</summary>
    public bool WouldReplace => File.Exists(Target) && !IsThere;

    private bool IsThere
    {
        get
        {
            try
            {
                return new FileInfo(Target).Length == Source.Length
                    && File.ReadAllBytes(Target).AsSpan().SequenceEqual(File.ReadAllBytes(Source.FullName));
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                return false; // writing it will fail, too, and tell the player why
            }
        }
    }

    /// <summary>Copies or moves the file, whatever lies there. It stays whole if both places are the same.</summary>
    public void Write(bool copy)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Target)!);
        if (!copy) Source.MoveTo(Target, overwrite: true);
        else if (!File.Exists(Target) || !IsThere) Source.CopyTo(Target, overwrite: true);
    }
}
