using System.Numerics;
using System.Text;

namespace Oxbrill;

/// <summary>The composite encodings that all formats share. No array aligns after itself.</summary>
public static class BinaryReaderExtensions
{
    /// <summary>Passes over fields that are not kept. Returns the reader, so that the next read can follow in the same expression.</summary>
    public static T Skip<T>(this T reader, long count) where T : EndianBinaryReader
    {
        reader.Require(count);
        reader.Position += count;
        return reader;
    }

    /// <summary>Aligns the stream after a value has been read, and returns that value.</summary>
    public static T Aligned<T>(this EndianBinaryReader reader, T value)
    {
        reader.AlignStream();
        return value;
    }

    /// <summary>A length that is not positive or does not fit gives the empty text.</summary>
    public static string ReadAlignedString(this EndianBinaryReader reader)
    {
        var length = reader.ReadInt32();
        return length > 0 && length <= reader.Remaining ? reader.Aligned(Encoding.UTF8.GetString(reader.ReadBytes(length))) : "";
    }

    public static string ReadStringToNull(this EndianBinaryReader reader, int maxLength = 32767)
    {
        var bytes = new List<byte>();
        while (bytes.Count < maxLength && reader.Remaining > 0 && reader.ReadByte() is not 0 and var next) bytes.Add(next);
        return Encoding.UTF8.GetString([.. bytes]);
    }

    public static Guid ReadGuid(this EndianBinaryReader r) => new(r.ReadBytes(16));
    public static Vector2 ReadVector2(this EndianBinaryReader r) => new(r.ReadSingle(), r.ReadSingle());
    public static Vector3 ReadVector3(this EndianBinaryReader r) => new(r.ReadSingle(), r.ReadSingle(), r.ReadSingle());
    public static Vector4 ReadVector4(this EndianBinaryReader r) => new(r.ReadSingle(), r.ReadSingle(), r.ReadSingle(), r.ReadSingle());
    public static Quaternion ReadQuaternion(this EndianBinaryReader r) => new(r.ReadSingle(), r.ReadSingle(), r.ReadSingle(), r.ReadSingle());
    public static Color ReadColor4(this EndianBinaryReader r) => new(r.ReadSingle(), r.ReadSingle(), r.ReadSingle(), r.ReadSingle());
    public static Matrix4x4 ReadMatrix(this EndianBinaryReader r) => new(r.ReadSingleArray(16));

    public static T[] ReadArray<T>(this EndianBinaryReader reader, Func<T> readOne) => reader.ReadArray(readOne, reader.ReadInt32());

    public static T[] ReadArray<T>(this EndianBinaryReader reader, Func<T> readOne, long length)
    {
        reader.Require(length);
        var items = new T[length];
        for (var i = 0; i < items.Length; i++) items[i] = readOne();
        return items;
    }

    /// <summary>A counted list of values, each behind its name.</summary>
    public static KeyValuePair<string, T>[] ReadNamed<T>(this EndianBinaryReader reader, Func<T> readOne) =>
        reader.ReadArray(() => KeyValuePair.Create(reader.ReadAlignedString(), readOne()));

    public static byte[] ReadUInt8Array(this EndianBinaryReader r) => r.ReadBytes(r.ReadInt32());
    public static bool[] ReadBooleanArray(this EndianBinaryReader r) => r.ReadArray(r.ReadBoolean);
    public static ushort[] ReadUInt16Array(this EndianBinaryReader r) => r.ReadArray(r.ReadUInt16);
    public static int[] ReadInt32Array(this EndianBinaryReader r) => r.ReadArray(r.ReadInt32);
    public static int[] ReadInt32Array(this EndianBinaryReader r, long length) => r.ReadArray(r.ReadInt32, length);
    public static uint[] ReadUInt32Array(this EndianBinaryReader r) => r.ReadArray(r.ReadUInt32);
    public static uint[] ReadUInt32Array(this EndianBinaryReader r, long length) => r.ReadArray(r.ReadUInt32, length);
    public static float[] ReadSingleArray(this EndianBinaryReader r) => r.ReadArray(r.ReadSingle);
    public static float[] ReadSingleArray(this EndianBinaryReader r, long length) => r.ReadArray(r.ReadSingle, length);
    public static uint[][] ReadUInt32ArrayArray(this EndianBinaryReader r) => r.ReadArray(r.ReadUInt32Array);
    public static string[] ReadStringArray(this EndianBinaryReader r) => r.ReadArray(r.ReadAlignedString);
    public static Vector2[] ReadVector2Array(this EndianBinaryReader r) => r.ReadArray(r.ReadVector2);
    public static Vector4[] ReadVector4Array(this EndianBinaryReader r) => r.ReadArray(r.ReadVector4);
    public static Matrix4x4[] ReadMatrixArray(this EndianBinaryReader r) => r.ReadArray(r.ReadMatrix);
}
