/*
 * Builds NamedCard records from plain arguments, with defaults that give a level 4 effect monster,
 * so that a test names only the values it cares about.
 */
using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules;

namespace Corvane3.Tests.Ai;

/// <summary>Makes card records for scenes, without a database.</summary>
internal static class SceneCards
{
    public static NamedCard Make(
        int code, CardType type = CardType.Monster | CardType.Effect, int level = 4, int attack = 1500, int defense = 1000,
        CardAttribute attribute = CardAttribute.Earth, CardRace race = CardRace.Warrior, long sets = 0, int alias = 0,
        string text = "", int scale = 0, long category = 0)
    {
        // Only a monster keeps level, attack, defense, attribute and race; without this a spell
        // would take over the defaults, such as 1500 attack.
        var isMonster = (type & CardType.Monster) != 0;
        var data = new CardData
        {
            Code = code, Alias = alias, Setcode = sets, Type = type,
            Level = isMonster ? level : 0, Attack = isMonster ? attack : 0, Defense = isMonster ? defense : 0,
            Attribute = isMonster ? attribute : 0, Race = isMonster ? race : 0, LScale = scale, RScale = scale,
        };
        return new NamedCard(data, 3, $"Card {code}", text) { Category = category };
    }
}
