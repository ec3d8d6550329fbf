using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;

namespace Corvane3.UI;

/// <summary>The row of the solo, replay and puzzle lists: card art, a title, and marks for new and cleared entries and for difficulty.</summary>
public sealed class PictureRow : ListRow
{
    private static readonly string[] Difficulties = ["Easy", "Normal", "Hard"];

    /// <param name="card">An unknown code gives no picture.</param>
    /// <param name="character">Shown in place of the card.</param>
    public void Show(string title, int card, bool isNew = false, bool isCleared = false, string? character = null)
    {
        GetElement<Label>("Title")!.Text = title;
        var known = CardsManager.Find(card)?.Id ?? 0;
        SetElementActive("Image", known != 0 || character is not null);
        if (character is not null) GetElement<ArtRawImageHandler>("Image")!.SetCharacter(character);
        else if (known != 0) GetElement<ArtRawImageHandler>("Image")!.SetArt(known);
        SetElementActive("NumBadge", isNew);
        SetElementActive("TextClear", isCleared);
    }

    /// <summary>Shows the mark of the difficulty that stands among a bot's flags, if one does.</summary>
    public void ShowDifficulty(IReadOnlyList<string> flags)
    {
        foreach (var flag in Difficulties) SetElementActive("Mark" + flag, flags.Contains(flag));
    }
}
