using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3;

/// <summary>Words for card faces that only the digital edition's texts have. See <see cref="EditionTexts"/>.</summary>
public static class IDS
{
    private static readonly string[] RaceKeys =
        ["RACE_MAGICAL_KNIGHT", "RACE_HYDRAGON", "RACE_OMEGAPSYCHO", "RACE_CELESTIAL_WARRIOR", "RACE_GALAXY", "RACE_CYBORG"];

    private static readonly (CardAttribute Attribute, string Key)[] AttributeKeys =
    [
        (CardAttribute.Light, "ATTR_LIGHT_RUBY"),
        (CardAttribute.Dark, "ATTR_DARK_RUBY"),
        (CardAttribute.Water, "ATTR_WATER_RUBY"),
        (CardAttribute.Fire, "ATTR_FIRE_RUBY"),
        (CardAttribute.Earth, "ATTR_EARTH_RUBY"),
        (CardAttribute.Wind, "ATTR_WIND_RUBY"),
        (CardAttribute.Divine, "ATTR_GOD_RUBY"),
    ];

    public static string GetIdsSysText(string key, string language) => DataFolder.Current.GameData.EditionTexts.Get(key, language);

    /// <summary>How the word in a card's attribute sign is read aloud.</summary>
    public static string GetAttributeRubyText(Card card, string language)
    {
        if (card.HasType(CardType.Spell)) return GetIdsSysText("ATTR_MAGIC_RUBY", language);
        if (card.HasType(CardType.Trap)) return GetIdsSysText("ATTR_TRAP_RUBY", language);
        var key = AttributeKeys.FirstOrDefault(row => card.IsAttribute(row.Attribute)).Key;
        return key == null ? "" : GetIdsSysText(key, language);
    }

    /// <summary>The name of a race from bit 26 on; empty for the others.</summary>
    public static string GetRaceText(int race, string language) =>
        race - (int)CardRace.Count is >= 0 and < 6 and var index ? GetIdsSysText(RaceKeys[index], language) : "";

    public static string GetTypeText(int type, string language) =>
        type == (int)CardType.Maximum ? GetIdsSysText("TYPE_MAXIMUM", language) : "";
}
