using System.Globalization;
using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

/// <summary>What a monster of the extra deck asks of each of its materials, as far as its English text names one set, one type or one level for all.</summary>
internal sealed partial class MaterialText
{
    private readonly string set;
    private readonly CardRace race;
    private readonly int level;
    private readonly bool isLower;
    private readonly bool isNormal, isEffect, isPendulum, isNoToken;

    public MaterialText(NamedCard monster)
    {
        var line = Materials().Match(monster.Description).Groups;
        set = line["set"].Value;
        if (Enum.TryParse<CardRace>(line["type"].Value, ignoreCase: true, out var named)) race = named;
        isPendulum = line[0].Value.Contains("Pendulum Monster", StringComparison.Ordinal);
        if (monster.HasType(CardType.Link) && LevelOfEach().Match(monster.Description) is { Success: true } each)
            (level, isLower) = (int.Parse(each.Groups["level"].ValueSpan, CultureInfo.InvariantCulture), each.Groups["lower"].Success);
        isNormal = NormalMonster().IsMatch(monster.Description);
        isEffect = EffectMonsters().IsMatch(monster.Description);
        isNoToken = NoToken().IsMatch(monster.Description);
    }

    public bool Allows(NamedCard card) => CardTexts.Current.IsOf(card, set) && (race == 0 || (card.Race & race) != 0)
        && (!isNormal || card.HasType(CardType.Normal | CardType.Token)) && (!isEffect || card.HasType(CardType.Effect))
        && (level == 0 || (!card.HasType(CardType.Xyz | CardType.Link) && (card.Level == level || (isLower && card.Level < level))))
        && (!isPendulum || card.HasType(CardType.Pendulum))
        && !(isNoToken && card.HasType(CardType.Token));

    [GeneratedRegex(
        """^\d( or more)? (Level \d+ (or lower )?)?("(?<set>[^"]+)"|(?<type>[A-Z][a-z]+)) (Pendulum )?[Mm]onsters?(, except .*)?\s*$""",
        RegexOptions.Multiline)]
    private static partial Regex Materials();

    [GeneratedRegex(@"^\d( or more)? Level (?<level>\d+) (?<lower>or lower )?", RegexOptions.Multiline)]
    private static partial Regex LevelOfEach();

    [GeneratedRegex(@"^1 Normal Monster\b", RegexOptions.Multiline)]
    private static partial Regex NormalMonster();

    [GeneratedRegex(@"^\d( or more)? Effect Monsters\b", RegexOptions.Multiline)]
    private static partial Regex EffectMonsters();

    [GeneratedRegex(@"^(\d.*, except (a )?Tokens?|1 Normal Monster)\s*$", RegexOptions.Multiline)]
    private static partial Regex NoToken();
}
