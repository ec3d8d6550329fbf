using System.Runtime.CompilerServices;
using Corvane3.Duel;
using Corvane3.Rules.Messages;

namespace Corvane3;

/// <summary>The codec's fields, for code that goes through a body with a <see cref="BinaryMaster"/>. Whole messages use <see cref="Package.Read"/>.</summary>
public static class BinaryExtensions
{
    private const byte Filler = 0xCC;

    /// <summary>The controller becomes a side of the current duel.</summary>
    [Contract] public static GPS ReadGPS(this BinaryReader reader) => Program.instance.kelcore.Setup.ToGps(reader.Read<CardPlace>());

    /// <summary>A place without a position, which counts as face-up attack.</summary>
    [Contract] public static GPS ReadShortGPS(this BinaryReader reader) => Program.instance.kelcore.Setup.ToGps(reader.Read<ShortPlace>());

    /// <summary>A field without a zero unit gives all of its text.</summary>
    [Contract] public static string ReadUnicode(this BinaryReader reader, int units) => new MessageReader(reader.ReadBytes(2 * units)).FixedText(units);

    [Contract] public static string ReadALLUnicode(this BinaryReader reader) => new MessageReader(reader.ReadToEnd()).Text();

    public static byte[] ReadToEnd(this BinaryReader reader) => reader.ReadBytes((int)(reader.BaseStream.Length - reader.BaseStream.Position));

    /// <summary>Writes a fixed field: the text, cut to fit, one zero unit, and filler.</summary>
    [Contract] public static void WriteUnicode(this BinaryWriter writer, string text, int units)
    {
        var field = new MessageWriter();
        field.Text(text, units);
        while (field.Length < 2 * units) field.Byte(Filler);
        writer.Write(field.Written);
    }

    private static T Read<T>(this BinaryReader reader) where T : unmanaged => new MessageReader(reader.ReadBytes(Unsafe.SizeOf<T>())).One<T>();
}
