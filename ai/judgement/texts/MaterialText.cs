using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

/// <summary>What a monster of the extra deck asks of each of its materials, as far as its English text names one set, one type or one level for all.</summary>
internal sealed class MaterialText
{
    private readonly string set;
    private readonly CardRace race;
    private readonly int? level;
    private readonly bool isLower;
    private readonly bool isNormal, isEffect, isPendulum, isNoToken;

    public MaterialText(NamedCard monster)
    {
        var text = monster.Description;
        var line = text.Find(
            """(?m)^\d( or more)? (Level \d+ (or lower )?)?("(?<set>[^"]+)"|(?<type>[A-Z][a-z]+)) (Pendulum )?[Mm]onsters?(, except .*)?\s*$""");
        set = line.Groups["set"].Value;
        if (Enum.TryParse<CardRace>(line.Groups["type"].Value, ignoreCase: true, out var named)) race = named;
        isPendulum = line.Value.Contains("Pendulum Monster", StringComparison.Ordinal);
        if (monster.HasType(CardType.Link) && text.Find(@"(?m)^\d(?: or more)? Level (?<level>\d+) (?<lower>or lower )?") is { Success: true } each)
            (level, isLower) = (each.Groups["level"].Number, each.Groups["lower"].Success);
        isNormal = text.Fits(@"(?m)^1 Normal Monster\b");
        isEffect = text.Fits(@"(?m)^\d( or more)? Effect Monsters\b");
        isNoToken = text.Fits(@"(?m)^(\d.*, except (a )?Tokens?|1 Normal Monster)\s*$");
    }

    public bool Allows(NamedCard card) => CardTexts.Current.IsOf(card, set) && (race == 0 || (card.Race & race) != 0)
        && (!isNormal || card.HasType(CardType.Normal | CardType.Token)) && (!isEffect || card.HasType(CardType.Effect))
        && (level == null || (!card.HasType(CardType.Xyz | CardType.Link) && (card.Level == level || (isLower && card.Level < level))))
        && (!isPendulum || card.HasType(CardType.Pendulum))
        && !(isNoToken && card.HasType(CardType.Token));
}
