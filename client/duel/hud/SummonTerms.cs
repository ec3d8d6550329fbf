using System.Text.RegularExpressions;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.UI;

/// <summary>
/// Finds monsters whose own text says how they are Normal Summoned, or that they are not, whatever their level. For one that needs no Tribute only at times,
/// such as on an empty field, the level counts at others.
/// </summary>
internal static partial class SummonTerms
{
    public static bool AreIn(Card card) => Terms().IsMatch(card.Desc ?? "");

    [GeneratedRegex(@"You\s+can\s+Normal\s+Summon\s+this\s+card\s+without|Tributes\s+to\s+Normal\s+Summon|needs\s+no\s+Tribute|Cannot\s+be\s+Normal\s+Summoned|"
        + "^这张卡可以不用解放作召唤|解放的场合才能通常召唤|通常召唤不需要解放|不能通常召唤")]
    private static partial Regex Terms();
}
