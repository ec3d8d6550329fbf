using System.IO.Compression;

namespace Corvane3.Data;

/// <summary>Opens archives that come from elsewhere. One that is dangerous to list or to unpack is refused.</summary>
internal static class ArchiveFile
{
    /// <summary>An archive that unpacks to more than a small one's length must not grow by more than the ratio.</summary>
    private const int SmallLength = 16 << 20, MaxRatio = 100;

    /// <summary>Videos are unpacked into the data folder, and stay there. They hardly shrink in an archive; what does is made to fill the disk.</summary>
    private const int MaxVideoRatio = 10;

    /// <summary>How many videos, and how many text files. The start unpacks the videos once, and reads the texts each time.</summary>
    private const int MaxUnpacked = 10_000;

    /// <summary>The texts of all archives are in memory at a time. The game's own take less than a megabyte.</summary>
    private const int MaxTextLength = 32 << 20;

    /// <summary>For the card databases of an archive together, and for each outside of archives. 10,000 cards take some five megabytes.</summary>
    internal const int MaxDatabaseLength = 64 << 20;

    /// <summary>Each is copied out and opened at every start. Packs have one for each language at most.</summary>
    private const int MaxDatabases = 100;

    /// <summary>
    /// Art, over-frame art, a close-up and a script for each of 100,000 cards, and as many other files. An entry takes half a kilobyte of memory as long as the
    /// archive is open, ten times what it has in the file.
    /// </summary>
    private const int MaxEntries = 500_000;

    /// <summary>In bytes, for the list of so many files with names of usual length. A name can have 64 KB, and takes several times that in memory.</summary>
    private const int MaxListLength = 40 << 20;

    internal static readonly string[] VideoEndings = [".mp4", ".webm", ".mkv", ".mov", ".avi", ".gif"];

    /// <exception cref="InvalidDataException">It is damaged, or refused.</exception>
    public static ZipArchive Open(string path)
    {
        var length = DataFile.LengthOf(path);
        if (length == 0) throw new InvalidDataException("It is empty."); // or a pipe, which would keep whoever opens it waiting
        var file = new BoundedFile(File.OpenRead(path), MaxListLength);
        try
        {
            var zip = new ZipArchive(file);
            Validate(zip, length);
            file.Left = long.MaxValue; // so far, only the list was read
            return zip;
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    /// <summary>The declared lengths can be trusted: an entry's stream ends there, or where its packed bytes do if they were only stored.</summary>
    private static void Validate(ZipArchive zip, long packedLength)
    {
        if (zip.Entries.Count > MaxEntries) throw new InvalidDataException($"It has {zip.Entries.Count} files.");
        if (zip.Entries.Any(entry => entry.FullName.Contains('\0'))) throw new InvalidDataException("The name of an entry holds a NUL.");
        if (zip.Entries.Any(entry => entry.CompressedLength > entry.Length + entry.Length / 100 + 1024))
            throw new InvalidDataException("A file in it is longer than it says.");
        var length = LengthOf(zip.Entries);
        if (length > SmallLength && length > MaxRatio * packedLength) throw new InvalidDataException($"{packedLength} bytes unpack to {length}.");
        var videos = EntriesOf(VideoEndings).ToList();
        if (LengthOf(videos) > SmallLength && LengthOf(videos) > MaxVideoRatio * packedLength)
            throw new InvalidDataException($"{packedLength} bytes unpack to videos of {LengthOf(videos)}.");
        var texts = EntriesOf(".conf", ".ini").ToList();
        if (LengthOf(texts) > MaxTextLength) throw new InvalidDataException($"Its text files have {LengthOf(texts)} bytes.");
        if (Math.Max(videos.Count, texts.Count) > MaxUnpacked)
            throw new InvalidDataException($"It has {videos.Count} videos and {texts.Count} text files.");
        var databases = EntriesOf(".cdb").ToList();
        if (databases.Count > MaxDatabases) throw new InvalidDataException($"It has {databases.Count} card databases.");
        if (LengthOf(databases) > MaxDatabaseLength) throw new InvalidDataException($"Its card databases have {LengthOf(databases)} bytes.");

        IEnumerable<ZipArchiveEntry> EntriesOf(params string[] endings) => zip.Entries.Where(entry => DataPath.EndsWithAny(entry.Name, endings));

        static double LengthOf(IEnumerable<ZipArchiveEntry> entries) => entries.Sum(entry => (double)(ulong)entry.Length);
    }
}
