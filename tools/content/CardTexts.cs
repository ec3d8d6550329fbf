using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Tools.Content;

/// <summary>Lays out a card's text as the databases hold it.</summary>
internal static class CardTexts
{
    private const string LineEnd = "\r\n";

    /// <summary>Marks the end of a line on card faces too. Without it they join the line with the next one.</summary>
    private const string EndsOnCardToo = "\t";

    public static string Layout(CardEntry entry, string language)
    {
        var materials = entry.Materials.In(language);
        var text = Lines(materials == "" ? "" : materials + EndsOnCardToo, entry.Text.In(language));
        if (entry.Card.HasType(CardType.Pendulum)) text = Pendulum(entry, text, language);
        if (!entry.Card.IsBlitzformCard()) return text;
        var attack = entry.MaximumAttack == "" ? "" : new BilingualText("Maximum ATK ", "极大攻击 ").In(language) + entry.MaximumAttack;
        return Lines(entry.Number, attack, text);
    }

    /// <summary>Each language has its own order of headings, by which the game finds the two parts again.</summary>
    private static string Pendulum(CardEntry entry, string text, string language)
    {
        var scale = entry.ScaleText.In(language);
        var isEffect = entry.Card.HasType(CardType.Effect);
        var (left, right) = (entry.Card.LScale, entry.Card.RScale);
        return language == Language.SimplifiedChinese
            ? Lines($"←{left} 【灵摆】 {right}→", scale, isEffect ? "【怪兽效果】" : "【怪兽描述】", text)
            : Lines($"Pendulum Scale: {(left == right ? $"{left}" : $"{left}/{right}")}", "[ Pendulum Effect ]", scale,
                "----------------------------------------", isEffect ? "[ Monster Effect ]" : "[ Flavor Text ]", text);
    }

    private static string Lines(params IEnumerable<string> lines) => string.Join(LineEnd, lines.Where(line => line != ""));
}
