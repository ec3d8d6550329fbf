using System.Buffers.Binary;

namespace Corvane3.Net;

/// <summary>Builds the passwords of the platform's duel server: six bytes, scrambled with the user's secret, in Base64, and then the room id.</summary>
public sealed class RoomPasswords(RoomKeys keys, int secret)
{
    public string Join(string roomId, bool isPrivate) =>
        Encode([0, (byte)((int)(isPrivate ? RoomAction.JoinPrivate : RoomAction.JoinPublic) << 4), 0, 0, 0, 0]) + roomId;

    public string Create(QuillnetRoomOptions options, string roomId, bool isPrivate)
    {
        var action = isPrivate ? RoomAction.CreatePrivate : RoomAction.CreatePublic;
        var buffer = new byte[6];
        buffer[1] = (byte)((int)action << 4 | options.duel_rule << 1 | Bit(options.auto_death));
        buffer[2] = (byte)(options.rule << 5 | options.mode << 3 | Bit(options.no_check_deck) << 1 | Bit(options.no_shuffle_deck));
        BinaryPrimitives.WriteUInt16LittleEndian(buffer.AsSpan(3), (ushort)options.start_lp);
        buffer[5] = (byte)(options.start_hand << 4 | options.draw_count);
        return Encode(buffer) + roomId;
    }

    private static int Bit(bool flag) => flag ? 1 : 0;

    /// <summary>Encodes the bytes. Byte 0 becomes the checksum: all plain bytes add up to 0.</summary>
    private string Encode(byte[] buffer)
    {
        buffer[0] = (byte)-buffer.Skip(1).Sum(value => value);
        var key = secret % Math.Max(1, keys.Modulus) + keys.Offset;
        for (var offset = 0; offset < buffer.Length; offset += sizeof(ushort))
        {
            var word = buffer.AsSpan(offset);
            BinaryPrimitives.WriteUInt16LittleEndian(word, (ushort)(BinaryPrimitives.ReadUInt16LittleEndian(word) ^ key));
        }
        return Convert.ToBase64String(buffer);
    }
}
