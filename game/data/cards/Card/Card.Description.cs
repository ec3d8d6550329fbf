namespace Corvane3.Duel.ArcanSharp;

public sealed partial class Card
{
    private const string LineEnd = "\r\n";

    /// <summary>Stands between the two effects of a pendulum monster.</summary>
    public static readonly string PendulumSeparatorLine = new('─', 14);

    private string[]? descLines;

    /// <summary>The whole text for the interface. A pendulum monster's own effect comes before the one it has as a scale.</summary>
    public string GetDescription(bool withSetName)
    {
        var text = withSetName ? GetSetNameWithColor() : "";
        if (!HasType(CardType.Pendulum)) return text + GetMonsterDescription(false);

        var parts = GetDescriptionSplit(false);
        var (pendulum, monster) = (parts[0].Trim('\r', '\n'), parts[1].Trim('\r', '\n'));
        var pendulumLabel = NormalizeBracketLabel(Loc.Text("[Pendulum Effect]"));
        if (Language.GetConfig() == Language.Korean)
        {
            var monsterLabel = NormalizeBracketLabel(Loc.Text(HasType(CardType.Effect) ? "[Monster Effect]" : "[Description]"));
            return $"{text}{pendulumLabel}\n{pendulum}\n{monsterLabel}\n{monster}";
        }

        text += monster;
        if (pendulum == "") return text;
        if (monster != "") text += $"\n{PendulumSeparatorLine}\n";
        else if (text != "") text += "\n";
        return $"{text}{pendulumLabel}\n{pendulum}";
    }

    public string GetMonsterDescription(bool render)
    {
        if (HasType(CardType.Pendulum)) return GetDescriptionSplit(render)[1];
        return render ? GetHastelDescriptionForRender() : GetHastelDescriptionForDisplay();
    }

    public string GetPendulumDescription(bool render) => HasType(CardType.Pendulum) ? GetDescriptionSplit(render)[0] : "";

    /// <summary>The effect as a scale, and the effect as a monster.</summary>
    public string[] GetDescriptionSplit(bool render)
    {
        var lines = (render ? GetHastelDescriptionForRender() : GetHastelDescriptionForDisplay()).Replace("\r", "").Split('\n');
        var language = render ? Language.GetCardConfig() : Language.GetConfig();
        var own = PendulumLayout(language);
        // The cards of a pack may be written in another language than the player's.
        var (marker, first, gap) = new[] { own, PendulumLayout(Language.English), PendulumLayout(Language.SimplifiedChinese) }
            .FirstOrDefault(layout => FindHeading(lines, layout.Marker, layout.First) > 0, own);
        var heading = FindHeading(lines, marker, first);

        // Between the two parts stand the heading and, in some languages, a line drawn above it.
        var pendulum = string.Join(LineEnd, lines.Take(heading - gap + 1).Skip(first));
        var monster = string.Join(LineEnd, lines.Skip(Math.Max(heading + 1, first)));
        if (language == Language.Spanish) pendulum = pendulum.Replace("-n/a-", "");
        return [pendulum, monster];
    }

    /// <summary>The line that heads the monster's part; 0 if there is none.</summary>
    private static int FindHeading(string[] lines, string marker, int first) =>
        Enumerable.Range(0, lines.Length).Skip(first).FirstOrDefault(i => lines[i].StartsWith(marker, StringComparison.Ordinal));

    /// <summary>How a heading begins, how many lines stand before the pendulum effect, and how many between the effects.</summary>
    private static (string Marker, int First, int Gap) PendulumLayout(string language) => language switch
    {
        Language.English or Language.Portuguese or Language.French or Language.German or Language.Italian => ("[", 2, 2),
        Language.Spanish => ("【", 2, 2),
        Language.TraditionalChinese => ("【", 0, 1),
        _ => ("【", 1, 1),
    };

    /// <summary>A label in the brackets of the interface's language.</summary>
    public static string NormalizeBracketLabel(string label) => label
        .Replace("[ ", "[").Replace(" ]", "]").Replace("【 ", "【").Replace(" 】", "】")
        .Replace("【", "[").Replace("】", "]")
        .Replace("[", Language.GetLeftBracket()).Replace("]", Language.GetRightBracket().TrimEnd())
        .Trim();
}
