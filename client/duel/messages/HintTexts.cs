using System.Globalization;
using Corvane3.Data;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <summary>Puts into words what a hint message tells both players.</summary>
internal static class HintTexts
{
    /// <summary>Null for hints that name a card or belong to a prompt.</summary>
    public static string? Describe(Hint hint, DuelSetup setup) => hint.Type switch
    {
        HintKind.Log or HintKind.Effect => StringHelper.Get(hint.Data),
        HintKind.Option => InterString.Get("效果选择：[?]", StringHelper.Get(hint.Data)),
        HintKind.Race => InterString.Get("种族选择：[?]", StringHelper.Race(hint.Data)),
        HintKind.Attribute => InterString.Get("属性选择：[?]", StringHelper.Attribute(hint.Data)),
        HintKind.Number => InterString.Get("数字选择：[?]", hint.Data.ToString(CultureInfo.InvariantCulture)),
        HintKind.Zone => InterString.Get("区域选择：[?]", StringHelper.Zone((uint)setup.LocalZones(hint.Player, hint.Data))),
        _ => null,
    };
}
