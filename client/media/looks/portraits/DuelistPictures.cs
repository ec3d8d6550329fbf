using System.Globalization;
using System.Text.RegularExpressions;

namespace Corvane3.Media.Looks;

/// <summary>
/// Maps the picture addresses of catalog duelists to those of <see cref="PortraitPainter"/>: "sn0001" is the avatar, "sn0001_2" the bust,
/// and "sn0001_3_N" the avatar with expression N.
/// </summary>
internal static partial class DuelistPictures
{
    /// <summary>The moods of the expressions from 2 on. Every other number shows the duelist's usual mood.</summary>
    private static readonly string[] Expressions = ["smile", "stern", "worried", "laughing", "sly", "grin", "sleepy", "calm"];

    /// <summary>Null for an address of another kind, and for a duelist who is not painted.</summary>
    public static string? PainterAddress(string address, Characters catalog)
    {
        if (Form().Match(address) is not { Success: true, Groups: var parts } || catalog.Find(parts["id"].Value) is not { look.Length: > 0 } duelist)
            return null;
        if (parts["bust"].Success) return $"Portrait/{duelist.look}";
        var number = parts["expression"].Success ? int.Parse(parts["expression"].Value, CultureInfo.InvariantCulture) : 1;
        return Expressions.ElementAtOrDefault(number - 2) is { } mood ? $"Avatar/{duelist.look}/{mood}" : $"Avatar/{duelist.look}";
    }

    [GeneratedRegex(@"^sn(?<id>[0-9]{4})((?<bust>_2)|_3_(?<expression>[0-9]{1,3}))?\z")]
    private static partial Regex Form();
}
