using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Media.Art;

/// <summary>Who is shown on which card, where, and in what weather.</summary>
internal static class Scenes
{
    private static readonly Dictionary<CardRace, (Action<Figure, Dice> Figure, Land[] Lands)> Races = new()
    {
        [CardRace.Warrior] = (People.Warrior, [Land.Moor, Land.Stones, Land.Village, Land.Ruin]),
        [CardRace.SpellCaster] = (People.SpellCaster, [Land.Stones, Land.Hall, Land.Wood, Land.Tors]),
        [CardRace.Fairy] = (People.Fairy, [Land.Peaks, Land.Hall, Land.Ruin, Land.Moor]),
        [CardRace.Fiend] = (Gods.Fiend, [Land.Ruin, Land.Peaks, Land.Wood]),
        [CardRace.Zombie] = (People.Zombie, [Land.Stones, Land.Wood, Land.Ruin]),
        [CardRace.Machine] = (Machines.Machine, [Land.Village, Land.Hall, Land.Tors, Land.Moor]),
        [CardRace.Aqua] = (Waters.Aqua, [Land.Deep, Land.Sea]),
        [CardRace.Pyro] = (Elementals.Pyro, [Land.Village, Land.Moor, Land.Ruin, Land.Hall]),
        [CardRace.Rock] = (Elementals.Rock, [Land.Tors, Land.Stones, Land.Peaks]),
        [CardRace.WindBeast] = (Birds.Bird, [Land.Peaks, Land.Tors, Land.Moor, Land.Sea]),
        [CardRace.Plant] = (Elementals.Plant, [Land.Wood, Land.Moor, Land.Village, Land.Ruin]),
        [CardRace.Insect] = (Beasts.Insect, [Land.Wood, Land.Moor, Land.Stones]),
        [CardRace.Thunder] = (Elementals.Thunder, [Land.Peaks, Land.Moor, Land.Sea]),
        [CardRace.Dragon] = (Dragons.Dragon, [Land.Peaks, Land.Tors, Land.Ruin, Land.Sea]),
        [CardRace.Beast] = (Beasts.Beast, [Land.Wood, Land.Moor, Land.Stones, Land.Tors]),
        [CardRace.BeastWarrior] = (People.BeastWarrior, [Land.Tors, Land.Wood, Land.Village]),
        [CardRace.Dinosaur] = (Beasts.Dinosaur, [Land.Peaks, Land.Moor, Land.Wood]),
        [CardRace.Fish] = (Waters.Fish, [Land.Deep]),
        [CardRace.SeaSerpent] = (Dragons.SeaSerpent, [Land.Sea]),
        [CardRace.Reptile] = (Beasts.Reptile, [Land.Stones, Land.Moor, Land.Ruin]),
        [CardRace.Psycho] = (People.Psycho, [Land.Hall, Land.Tors, Land.Stones]),
        [CardRace.DivineBeast] = (Gods.DivineBeast, [Land.Peaks]),
        [CardRace.CreatorGod] = (Gods.CreatorGod, [Land.Peaks]),
        [CardRace.Wyrm] = (Dragons.Wyrm, [Land.Peaks, Land.Tors]),
        [CardRace.Cyberse] = (Elementals.Cyberse, [Land.Peaks, Land.Hall]),
        [CardRace.Illustion] = (People.Illusion, [Land.Hall, Land.Wood, Land.Ruin]),
        [CardRace.MagicalKnight] = (Strangers.MagicalKnight, [Land.Hall, Land.Village]),
        [CardRace.Hydragon] = (Strangers.Hydragon, [Land.Sea, Land.Peaks]),
        [CardRace.OmegaPsycho] = (Strangers.OmegaPsycho, [Land.Tors, Land.Peaks]),
        [CardRace.CelestialWarrior] = (Strangers.CelestialWarrior, [Land.Peaks]),
        [CardRace.Galaxy] = (Strangers.Galaxy, [Land.Peaks]),
        [CardRace.Cyborg] = (Strangers.Cyborg, [Land.Village]),
    };

    private static readonly Land[] Anywhere = [Land.Moor, Land.Stones, Land.Ruin, Land.Hall, Land.Wood, Land.Tors];
    private static readonly Land[] Fields = [Land.Stones, Land.Village, Land.Wood, Land.Ruin];

    /// <summary>One figure for each race.</summary>
    public static IEnumerable<KeyValuePair<CardRace, Action<Figure, Dice>>> Faces => Races.Select(race => KeyValuePair.Create(race.Key, race.Value.Figure));

    public static Action<Figure, Dice> FigureOf(Card card) => RaceOf(card).Figure;

    public static Land LandOf(Card card)
    {
        var lands = card.HasType(CardType.Monster) ? RaceOf(card).Lands : card.HasType(CardType.Field) ? Fields : Anywhere;
        return lands[(int)(Dice.Spread(card.Id, 0.8191725f) * lands.Length)];
    }

    public static CardAttribute AirOf(Card card) => card.HasType(CardType.Monster)
        ? Enum.GetValues<CardAttribute>().FirstOrDefault(attribute => attribute != CardAttribute.All && card.IsAttribute(attribute))
        : card.HasType(CardType.Spell) ? CardAttribute.Light : CardAttribute.Dark;

    private static (Action<Figure, Dice> Figure, Land[] Lands) RaceOf(Card card)
    {
        var race = (CardRace)(uint)card.Race;
        foreach (var (known, scene) in Races)
        {
            if ((race & known) != 0) return scene;
        }
        return Races[CardRace.Illustion];
    }
}
