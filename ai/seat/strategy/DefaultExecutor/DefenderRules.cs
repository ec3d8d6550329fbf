/*
 * Holds two tables, keyed by monster code, that tell which attack targets are ruled out by a
 * monster's own effect. DefaultExecutor copies both into dictionaries of its own, so a deck can
 * add or replace rows there without touching these shared ones. The tests keep no state and judge
 * only by the cards handed to them. They do not ask whether the protecting monster is itself
 * face-up or negated, so a caller to whom that matters has to check it first.
 */
using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.DefaultExecutor;

namespace Auton.Game.AI;

/// <summary>Monsters that protect others from attacks, and monsters that cannot be attacked themselves.</summary>
internal static class DefenderRules
{
    /// <summary>
    /// The key is the guard, and the argument is the other monster that might be attacked. The
    /// guard itself is not passed in, so a row can leave it out only by its code, and that leaves
    /// out further copies too: with SergeantOfTheNarrowLane as guard another Warrior is protected,
    /// but a second Sergeant is not. Rows without such a test, like the one for
    /// HedgeOnTheWindwardSide, also cover a second copy that fits. A repeated key would silently
    /// replace the earlier row, because the indexer form does not throw.
    /// </summary>
    public static readonly Dictionary<int, Func<ClientCard, bool>> Protection = new()
    {
        [33655493] = card => card.IsFaceup(),
        [_CardId.HedgeOnTheWindwardSide] = card => card.HasRace(CardRace.Plant),
        [19050066] = _ => true,
        [_CardId.ImpWithABiggerBrother] = card => card.HasRace(CardRace.Fiend) && !card.IsCode(_CardId.ImpWithABiggerBrother),
        [4991081] = card => card.Level < 7 && card.HasSetcode(100),
        [25123713] = card => card.HasSetcode(276),
        [82260502] = card => card.IsFacedown(),
        [26420373] = card => card.HasSetcode(8214),
        [2333365] = card => card.HasSetcode(66),
        [_CardId.SergeantOfTheNarrowLane] = card => card.HasRace(CardRace.Warrior) && !card.IsCode(_CardId.SergeantOfTheNarrowLane),
        [75162696] = card => card.HasRace(CardRace.Fairy),
        [75363626] = card => card.HasSetcode(113) && !card.IsCode(75363626),
        [67511500] = card => card.HasRace(CardRace.Dragon),
        [_CardId.BreakwaterOldMan] = card => card.HasAttribute(CardAttribute.Water),
        [6924874] = card => card.HasSetcode(100) && !card.IsCode(6924874),
        [94535485] = _ => true,
        [_CardId.FalcryneOnTheWindowsill] = card => card.HasRace(CardRace.Dragon),
        [2460565] = card => card.HasRace(CardRace.Warrior),
        [2986553] = card => card.HasRace(CardRace.Plant),
        [70458081] = card => card.HasSetcode(159),
        [131182] = card => card.IsFaceup(),
        [25034083] = card => card.IsFaceup(),
        [_CardId.BogleapMotherOfForty] = _ => true,
        [12977245] = card => card.HasSetcode(259),
        [55401221] = card => card.HasRace(CardRace.Thunder) && !card.IsCode(55401221),
        [61380658] = card => card.HasSetcode(14) && card.IsFaceup(),
        [42166000] = _ => true,
        [22900219] = _ => true,
        [58672736] = _ => true,
        [45298492] = card => card.HasRace(CardRace.Warrior) && card.IsFaceup(),
        [_CardId.ScarecrowWhoOwnsTheField] = _ => true,
        [97453744] = _ => true,
        [75367227] = card => card.HasSetcode(141) || card.IsFacedown(),
        [_CardId.CrossroadsConstable] = _ => true,
        [_CardId.ThornwickTopiaryBear] = card => card.HasSetcode(_Setcode.Thornwick) && card.IsFaceup(),
        [_CardId.VeilthornGatepost] = card => card.HasSetcode(_Setcode.Veilthorn) && card.IsFaceup() && !card.IsCode(_CardId.VeilthornGatepost),
        [77967790] = _ => true,
        [41522092] = _ => true,
    };

    /// <summary>
    /// Here the key is the monster that might be attacked, passed as self, and the list holds its
    /// whole side, itself included. Rows that compare with self accept a second copy as company:
    /// two of ThirdInTheQueue hide each other, while one alone can be attacked. Rows that compare
    /// codes do not: two of 23093373 stay open until a different monster joins them. Where self is
    /// ignored and no code is excluded, the monster can meet the condition by itself if it fits the
    /// test.
    /// </summary>
    public static readonly Dictionary<int, Func<ClientCard, List<ClientCard>, bool>> Invisibility = new()
    {
        [1686814] = (self, all) => all.Exists(card => card != self && card.HasType(CardType.Synchro)),
        [92932860] = (_, all) => all.Exists(card => card.HasSetcode(153)),
        [40140448] = (self, all) => all.Exists(card => card != self && card.HasSetcode(311)),
        [40428851] = (self, all) => all.Exists(card => card != self && card.HasSetcode(311)),
        [_CardId.ThirdInTheQueue] = (self, all) => all.Exists(card => card != self),
        [_CardId.SparrowInTheSlipstream] = (self, all) => all.Exists(card => card != self && card.HasAttribute(CardAttribute.Wind)),
        [5969957] = (_, all) => all.Exists(card => card.IsExtraCard() && card.HasAttribute(CardAttribute.Dark)),
        [6103294] = (_, all) => all.Exists(card => card.HasType(CardType.Normal) && card.Level < 4),
        [_CardId.EggThiefsRegret] = (self, all) => all.Exists(card => card != self && card.HasRace(CardRace.Dinosaur)),
        [_CardId.ChildBehindTheMusicians] = (_, all) => all.Exists(card => !card.IsTuner()),
        [17285476] = (self, all) => all.Exists(card => card != self && card.HasSetcode(42)),
        [37617348] = (_, all) => all.Exists(card => card.HasSetcode(395) && !card.IsCode(37617348)),
        [11825276] = (_, all) => all.Exists(card => card.IsFacedown()),
        [73483491] = (_, _) => true,
        [75574498] = (self, all) => all.Exists(card => card != self),
        [1426714] = (_, all) => all.Exists(card => card.IsCode(1426715)),
        [60025883] = (_, all) => all.Exists(card => card.IsCode(60025884)),
        [45819647] = (_, all) => all.Exists(card => card.HasSetcode(298)),
        [10000080] = (_, _) => true,
        [23093373] = (_, all) => all.Exists(card => !card.IsCode(23093373)),
        [33206889] = (_, all) => all.Exists(card => card.HasSetcode(198) && !card.IsCode(33206889)),
        [99193444] = (_, all) => all.Exists(card => !card.IsCode(99193444)),
    };
}
