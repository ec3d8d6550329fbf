/*
 * Makes the look of a passer-by from given words or, without any, from a random entry of Kinds. It
 * adds two dyes and a seed from the same dice, so the order of the draws decides who comes out.
 */
namespace Corvane3.Media.Art;

/// <summary>What people look like who are no characters of the game.</summary>
internal static class Villagers
{
    /// <summary>
    /// Split at single spaces. No entry names a skin or a dye, so CoatIn draws the skin by the
    /// seed.
    /// </summary>
    private static readonly string[] Kinds =
    [
        "gray bun shawl old smile glasses", "red beard cap coat round grin", "child tousled scarf laughing freckles", "white longbeard knitted coat old sly",
        "chestnut braids apron round smile lashes", "black short uniform thin mustache stern", "blond bob kerchief apron smile lashes",
        "gray whiskers tophat coat thin old calm", "black curls straw apron grin earrings", "chestnut long hood robe thin worried",
        "red braids scarf child grin freckles lashes", "black beard straw apron round laughing", "white bun kerchief shawl old round laughing",
        "blond short cap scarf thin calm", "gray mustache helmet armor round stern", "black bun apron thin sly lashes glasses",
        "chestnut goatee tricorn coat sly", "white bald coat old thin worried glasses", "red curls uniform smile lashes",
    ];

    private static readonly string[] Dyes = ["rust", "blue", "moss", "plum", "ochre", "teal", "rose", "indigo", "linen", "umber", "slate"];

    /// <param name="words">Those of a <see cref="PortraitLook"/>; without any, everything is drawn by chance.</param>
    public static PortraitLook LookOf(Dice dice, string[] words)
    {
        if (words.Length == 0) words = Kinds[dice.Way(Kinds.Length)].Split(' ');
        var dye = dice.Way(Dyes.Length);
        // The second dye lies at least 3 places on and short of a full round, so the two differ: 9
        // with a draw of 2 gives 14 % 11 = 3. Dyes among the given words come first and win.
        return new PortraitLook([.. words, Dyes[dye], Dyes[(dye + 3 + dice.Below(5)) % Dyes.Length]]) { Seed = dice.Below(0xFFFFFF) };
    }
}
