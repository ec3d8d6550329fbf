/*
 * Turns raw vertex bytes into numbers, without any state. Mesh first maps a stored format number
 * with ToVertexFormat, then asks GetFormatSize for the bytes per component to gather, and passes
 * the gathered bytes to one of the two converters. Format numbers outside the tables throw.
 */
using System.Runtime.InteropServices;

namespace Oxbrill;

/// <summary>Converts the vertex formats of all versions into one list, and their bytes into numbers.</summary>
public static class MeshHelper
{
    /// <summary>
    /// The position is the stored number, the value the VertexFormat: stored 3 becomes 6 here, but
    /// 2 in the table below.
    /// </summary>
    private static readonly int[] FormatsBefore2017 = [0, 1, 2, 6, 10];
    private static readonly int[] FormatsBefore2019 = [0, 1, 2, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11];
    /// <summary>
    /// Bytes per component, indexed by VertexFormat, so it must change together with that enum.
    /// </summary>
    private static readonly int[] Sizes = [4, 2, 1, 1, 2, 2, 1, 1, 2, 2, 4, 4];

    /// <summary>
    /// From 2019 on the stored number is used unchecked; a bad one fails later, in GetFormatSize.
    /// </summary>
    public static VertexFormat ToVertexFormat(int format, int[] version) =>
        (VertexFormat)(version[0] >= 2019 ? format : LookUp(version[0] >= 2017 ? FormatsBefore2019 : FormatsBefore2017, format));

    public static int GetFormatSize(VertexFormat format) => LookUp(Sizes, (int)format);

    /// <summary>
    /// Relies on the enum listing the integer formats from UInt8 onwards.
    /// </summary>
    public static bool IsIntFormat(VertexFormat format) => format >= VertexFormat.UInt8;

    /// <summary>
    /// Normalised formats are divided by their largest value, so a byte of 255 gives 1. Signed ones
    /// have one more negative step, -128 / 127 being about -1.008, which is cut to -1. Integer
    /// formats go through BytesToIntArray.
    /// </summary>
    public static float[] BytesToFloatArray(byte[] bytes, VertexFormat format) => format switch
    {
        VertexFormat.Float => As<float>(bytes),
        VertexFormat.Float16 => Array.ConvertAll(As<Half>(bytes), value => (float)value),
        VertexFormat.UNorm8 => Array.ConvertAll(bytes, value => value / 255f),
        VertexFormat.SNorm8 => Array.ConvertAll(As<sbyte>(bytes), value => Math.Max(value / 127f, -1)),
        VertexFormat.UNorm16 => Array.ConvertAll(As<ushort>(bytes), value => value / 65535f),
        VertexFormat.SNorm16 => Array.ConvertAll(As<short>(bytes), value => Math.Max(value / 32767f, -1)),
        _ => Array.ConvertAll(BytesToIntArray(bytes, format), value => (float)value),
    };

    public static int[] BytesToIntArray(byte[] bytes, VertexFormat format) => GetFormatSize(format) switch
    {
        1 => Array.ConvertAll(bytes, value => (int)value),
        2 => Array.ConvertAll(As<short>(bytes), value => (int)value),
        _ => As<int>(bytes),
    };

    /// <summary>
    /// Reinterprets the bytes and copies them; left-over bytes too few for a T are dropped.
    /// </summary>
    private static T[] As<T>(byte[] bytes) where T : unmanaged => MemoryMarshal.Cast<byte, T>(bytes).ToArray();

    /// <summary>
    /// The cast to uint makes negative numbers fail the same check as those that are too large.
    /// </summary>
    private static int LookUp(int[] table, int format) =>
        (uint)format < table.Length ? table[format] : throw new ArgumentOutOfRangeException(nameof(format), $"There is no vertex format {format}.");
}
