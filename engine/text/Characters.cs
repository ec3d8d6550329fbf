namespace Corvane3.Engine.Text;

/// <summary>What has to be known of single characters to choose a font for them.</summary>
internal static class Characters
{
    /// <summary>Asks for the colored picture of the character before it.</summary>
    public const int EmojiMark = 0xFE0F;

    /// <summary>Makes a key of the digit before it.</summary>
    public const int Keycap = 0x20E3;

    /// <summary>True for joiners, variation marks and the like: they change their neighbors and are never seen themselves.</summary>
    public static bool IsUnseen(int character) => character switch
    {
        < 0x20 or 0x7F or (>= 0x80 and < 0xA0) => true,
        0xAD or 0x34F or 0x61C or 0x115F or 0x1160 or 0x3164 or 0xFEFF or 0xFFA0 => true,
        0x17B4 or 0x17B5 or (>= 0x180B and <= 0x180F) => true,
        >= 0x200B and <= 0x200F => true,
        >= 0x2028 and <= 0x202E => true,
        >= 0x2060 and <= 0x206F => true,
        >= 0xFE00 and <= 0xFE0F => true,
        >= 0xE0000 and <= 0xE0FFF => true,
        _ => false,
    };

    /// <summary>True for most characters that are pictures by themselves. Others are when <see cref="EmojiMark"/> follows.</summary>
    public static bool IsEmoji(int character) => character is >= 0x1F000 and <= 0x1FAFF;
}
