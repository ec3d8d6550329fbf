/*
 * Cuts a loaded name bar down to one card: it writes the texts, then destroys the icons and stars
 * that don't apply. What is destroyed can't come back, so each cut-in needs a freshly loaded bar.
 */
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using LumoSystem.ElementSystem;

namespace Corvane3.Media;

/// <summary>Writes a monster's name, stars or link rating, attack and defense into the name bar of a cut-in.</summary>
internal static class CutinNameBar
{
    /// <summary>
    /// The last star looked for under the kept icon: level 7 destroys Icon8 to Icon13, level 13
    /// none.
    /// </summary>
    private const int MaxStars = 13;
    private const string LinkIcon = "Icon_LINK";

    /// <summary>
    /// Must hold each name that Fill can build, or an unwanted icon stays.
    /// </summary>
    private static readonly string[] Icons = ["Icon_Level", "Icon_Level_Odd", "Icon_Rank", "Icon_Rank_Odd", LinkIcon];

    public static void Fill(ElementObjectManager bar, Card card)
    {
        var isLink = card.HasType(CardType.Link);
        bar.GetElement<Label>("Monster_Name_TMP")?.Text = card.Name ?? "";
        bar.GetElement<Label>("Monster_Para")?.Text = $"ATK {card.GetAttackString()}" + (isLink ? "" : $" DEF {card.GetDefenseString()}");
        // A level 7 Xyz card keeps Icon_Rank_Odd, a level 4 non-Xyz card Icon_Level.
        var kept = isLink ? LinkIcon : (card.HasType(CardType.Xyz) ? "Icon_Rank" : "Icon_Level") + (card.Level % 2 == 1 ? "_Odd" : "");
        foreach (var icon in Icons.Where(icon => icon != kept)) bar.GetElement(icon)?.DestroyNow();
        if (!isLink)
            for (var star = card.Level + 1; star <= MaxStars; star++) bar.GetNestedElement($"{kept}/Icon{star}")?.DestroyNow();
        else if (TextureManager.container.GetKelLinkCount(card.GetLinkCount()) is { } badge)
            bar.GetNestedElement<Picture>($"{LinkIcon}/LINK1")?.Sprite = badge;
    }
}
