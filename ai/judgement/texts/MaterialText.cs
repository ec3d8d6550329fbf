using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

/// <summary>What a monster of the extra deck asks of each of its materials, as far as its English text names one set or one type for all.</summary>
internal sealed partial class MaterialText
{
    private readonly string set;
    private readonly CardRace race;

    public MaterialText(NamedCard monster)
    {
        var line = Materials().Match(monster.Description).Groups;
        set = line["set"].Value;
        if (Enum.TryParse<CardRace>(line["type"].Value, ignoreCase: true, out var named)) race = named;
    }

    public bool Allows(NamedCard card) => card.Name.Contains(set, StringComparison.Ordinal) && (race == 0 || (card.Race & race) != 0);

    [GeneratedRegex("""^\d( or more)? (Level \d+ )?("(?<set>[^"]+)"|(?<type>[A-Z][a-z]+)) (Pendulum )?[Mm]onsters\s*$""", RegexOptions.Multiline)]
    private static partial Regex Materials();
}
