using Corvane3.Media.Art;

namespace Corvane3.Media.Looks;

/// <summary>Who is who among faces, companions and the things that stand on mats.</summary>
internal static class PortraitSubjects
{
    private static readonly PortraitSubject[] Faces =
    [
        new(People.Warrior, 3, 30), new(Birds.Owl, 1, 50), new(Elementals.Hedge, 4, 20), new(People.Shroud, 1, 80),
        new(People.SpellCaster, 0, 10), new(Waters.Ringer, 4, 60), new(Machines.Servant, 1, 40), new(Machines.Abacus, 2, 90),
        new(People.BeastWarrior, 2, 110), new(Machines.Clock, 4, 100), new(Elementals.Menhir, 2, 70), new(People.Warrior, 4, 10),
        new(People.Psycho, 2, 120), new(Beasts.Hare, 4, 20), new(Elementals.Scarecrow, 2, 110), new(People.BoneKing, 4, 130),
        new(Machines.Servant, 2, 75), // sits behind every higher number
    ];

    /// <summary>What stands on graves, by the number of the house whose mat it goes with.</summary>
    private static readonly Dictionary<int, PortraitSubject> Graves = new()
    {
        [1] = new(Things.Grave, 6, 10), [2] = new(Things.Well, 2, 50), [3] = new(Things.Door, 3, 20), [4] = new(Things.Cauldron, 1, 40),
        [5] = new(Wares.Telescope, 2, 10), [6] = new(Neighbors.Ferry, 1, 30), [7] = new(Household.Furnace, 1, 50), [8] = new(Things.Scales, 1, 10),
        [9] = new(Wayside.Chimneys, 1, 40), [13] = new(Things.Chalice, 1, 10), [16] = new(Things.CrownOnStone, 1, 10),
    };

    /// <summary>Companions by code. Those that can change have a form for each of their codes.</summary>
    private static readonly Dictionary<int, PortraitSubject> Mates = new()
    {
        [1000001] = new(Beasts.Hare, 4, 30), [1000002] = new(Birds.Raven, 7, 50), [1000003] = new(Elementals.Flower, 4, 20),
        [1000004] = new(People.Shroud, 1, 80),
        [1000005] = new(Machines.Servant, 1, 10), [1000006] = new(Waters.Jelly, 0, 60), [1000007] = new(Machines.Clock, 4, 40),
        [1000020] = new(Birds.Owl, 1, 110), [1000021] = new(Birds.Diver, 3, 110),
        [1003001] = new(Elementals.Pyro, 1, 0), [1003101] = new(Elementals.Pyro, 2, 0), [1003002] = new(Beasts.Beast, 1, 70),
        [1003102] = new(People.BeastWarrior, 0, 70),
        [1003003] = new(People.Warrior, 2, 20), [1003203] = new(People.Warrior, 1, 20), [1003103] = new(People.Fairy, 1, 20),
        [1003004] = new(Elementals.Rock, 0, 90), [1003104] = new(Elementals.Rock, 2, 90), [1003005] = new(People.Psycho, 1, 60),
        [1003105] = new(People.Psycho, 2, 60),
    };

    public static IEnumerable<int> MateCodes => Mates.Keys;

    public static PortraitSubject Mate(int code) => Mates.GetValueOrDefault(code) ?? Mates[1000001];

    public static PortraitSubject Face(int code) => Faces[Math.Clamp(code % 10000, 1, Faces.Length) - 1];

    public static PortraitSubject Grave(int code) => Graves.GetValueOrDefault(Motif.Of(code).Number) ?? Graves[1];
}
