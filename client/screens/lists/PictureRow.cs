namespace Corvane3.UI;

/// <summary>The row of the solo, replay and puzzle lists: card art, a title, and marks for new and cleared entries.</summary>
public sealed class PictureRow : ListRow
{
    /// <param name="card">0 for no picture.</param>
    public void Show(string title, int card, bool isNew = false, bool isCleared = false)
    {
        GetElement<Engine.Elements.Label>("Title")!.Text = title;
        SetElementActive("Image", card != 0);
        if (card != 0) GetElement<ArtRawImageHandler>("Image")!.SetArt(card);
        SetElementActive("NumBadge", isNew);
        SetElementActive("TextClear", isCleared);
    }
}
