/*
 * Puts the sample writers together into named byte arrays, which SampleFuzzer takes as its input.
 * Containers wraps the same small file in different bundles and wrappers, some nested, such as a
 * bundle in web data. AllClasses writes one file for each of several engine versions, with its
 * objects made by SampleLayout. The arrays are built anew on each call.
 */
namespace Oxbrill.Samples;

/// <summary>A small file of every container form. Each holds the text asset "note".</summary>
public static class SampleSet
{
    public static byte[] Note => "A note from the moor."u8.ToArray();

    public static Dictionary<string, byte[]> Containers()
    {
        var plain = FileOf(new SampleFile());
        // Small blocks make even this little file span several, so that a reader has to cross
        // block borders.
        var bundle = new SampleBundle { BlockSize = 100 };
        var packed = bundle.Write(("CAB-1", plain), ("CAB-1.resS", [1, 2, 3]));
        // Bundles below version 6 get a file of format 6, whose metadata lies behind its data, so
        // that the oldest layouts are covered together.
        var old = FileOf(new SampleFile(Format: 6, BigEndian: true));
        return new()
        {
            ["plain.assets"] = plain,
            ["lz4"] = packed,
            ["lz4hc-6"] = (bundle with { Version = 6, Compression = CompressionType.Lz4HC }).Write(("CAB-1", plain)),
            ["lzma-table-last"] = (bundle with { Compression = CompressionType.Lzma, Flags = ArchiveFlags.BlocksInfoAtTheEnd }).Write(("CAB-1", plain)),
            ["stored-padded"] = (bundle with { Compression = 0, Flags = ArchiveFlags.BlockInfoNeedPaddingAtStart }).Write(("CAB-1", plain)),
            ["web-6"] = new SampleBundle("UnityWeb", 6).Write(("CAB-1", plain)),
            ["web-3"] = new SampleBundle("UnityWeb", 3).Write(("CAB-1", old)),
            ["raw-1"] = new SampleBundle("UnityRaw", 1).Write(("CAB-1", old)),
            ["raw-2"] = new SampleBundle("UnityRaw", 2).Write(("CAB-1", old)),
            ["raw-4"] = new SampleBundle("UnityRaw", 4).Write(("x.resS", [9]), ("CAB-1", old)),
            ["web.data"] = SampleWrappers.WebData(("a/inner", packed), ("b.resource", [4])),
            ["gzip"] = SampleWrappers.GZip(packed),
            ["brotli"] = SampleWrappers.Brotli(packed),
            ["zip"] = SampleWrappers.GZip(SampleWrappers.Zip(("d/x.split1", packed[50..]), ("d/x.split0", packed[..50]))),
        };
    }

    /// <summary>Files with an object of every class, from old to new.</summary>
    public static Dictionary<string, byte[]> AllClasses() =>
        new SampleFile[] { new("3.4.0f1", 9, BigEndian: true), new("4.6.1f1", 10), new("5.6.0f1", 17), new("2019.4.1f1", 21), new("2022.1.0f1") }
            .ToDictionary(file => $"all-{file.Version}.assets", file => file.Write([.. SampleLayout.Classes
                .Where(type => file.Format >= 16 || type != ClassIDType.SpriteAtlas).Select(type => new SampleLayout(file, type).Object)]));

    /// <summary>
    /// The text asset comes first and so has the id 1, the contents 2. Both must be made by the
    /// file they go into, as their bytes depend on its format and byte order.
    /// </summary>
    private static byte[] FileOf(SampleFile file) => file.Write(file.TextAsset("note", Note), file.Contents("assets/note.txt"));
}
