using System.Text;

namespace Corvane3.Engine.Text;

/// <summary>Where a line may end: behind blanks and hyphens, and between ideographs, but not where punctuation would be torn off.</summary>
internal static class LineBreaks
{
    private const string NeverFirst =
        "!%),.:;?]}¢°’”‰′″℃…‥·‧・、。〃々〉》」』】〕〗〙〛〞゛゜ゝゞー～〜–—" +
        "ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ！％），．：；？］｝｡｣､･ｧｨｩｪｫｬｭｮｯｰﾞﾟ￠";

    private const string NeverLast = "([{$£¥‘“〈《「『【〔〖〘〚〝＄（［｛｢￡￥#＃№";

    public static bool IsBlank(int character) => character is ' ' or '\t' or 0x3000 or 0x200B or '\n';

    /// <summary>Whether a line may end between two neighbors.</summary>
    public static bool Between(int before, int after)
    {
        if (IsBlank(after)) return false;
        if (IsBlank(before)) return true;
        if (before is 0xA0 or 0x2060 || after is 0xA0 or 0x2060) return false;
        if (Holds(NeverFirst, after) || Holds(NeverLast, before)) return false;
        if (before is '-' or '/' or '—' or '–') return Rune.TryCreate(after, out var letter) && Rune.IsLetter(letter); // half a sign is none
        return IsIdeographic(before) || IsIdeographic(after);
    }

    /// <summary>True for Chinese characters, kana and their punctuation. Korean is written in words and is not among them.</summary>
    public static bool IsIdeographic(int character) => character switch
    {
        >= 0x2E80 and <= 0x312F => true,
        >= 0x3190 and <= 0x9FFF => true,
        >= 0xF900 and <= 0xFAFF => true,
        >= 0xFE30 and <= 0xFE4F => true,
        >= 0xFF00 and <= 0xFF9F => true,
        0xFFFC => true,
        >= 0x20000 and <= 0x3FFFF => true,
        _ => false,
    };

    private static bool Holds(string list, int character) => character <= 0xFFFF && list.Contains((char)character);
}
