using System.Globalization;
using Corvane3.Data;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <summary>Puts into words what a hint message tells both players.</summary>
internal static class HintTexts
{
    /// <summary>Null for hints that name a card or belong to a prompt.</summary>
    public static string? Describe(Hint hint, DuelSession session) => hint.Type switch
    {
        HintKind.Log or HintKind.Effect => StringHelper.Get(hint.Data),
        HintKind.Option => Loc.Text("Effect chosen: [?]", StringHelper.Get(hint.Data)),
        HintKind.Race => Loc.Text("Type chosen: [?]", StringHelper.Race(hint.Data)),
        HintKind.Attribute => Loc.Text("Attribute chosen: [?]", StringHelper.Attribute(hint.Data)),
        HintKind.Number => Loc.Text("Number chosen: [?]", hint.Data.ToString(CultureInfo.InvariantCulture)),
        HintKind.Zone => Loc.Text("Zone chosen: [?]", ZonesOf(hint, session)),
        _ => null,
    };

    private static string ZonesOf(Hint hint, DuelSession session) =>
        StringHelper.Zone((uint)session.Setup.LocalZones(hint.Player, hint.Data), session.Cast.WatchedName(0), session.Cast.WatchedName(1));
}
