using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A button of the puzzle portal, for one puzzle or a group: card art, two lines of text, and a mark.</summary>
public sealed class PuzzleButton : SelectionButton
{
    [NotCopied]
    public Action? Pressed { get; set; }

    public void Show(string title, string note, int? card, bool isNew, bool isCleared)
    {
        SetButtonText(title);
        GetElement<Label>("TextCategoryName")!.Text = note;
        GetElement<ArtRawImageHandler>("ImageGate")!.SetArt(PuzzleSelectorUI.PictureOf(card));
        SetElementActive("NumBadge", isNew && !isCleared);
        SetElementActive("TextComplete", isCleared);
    }

    public void OnPressed()
    {
        if (Program.instance.puzzlePortal.showing) Pressed?.Invoke();
    }
}
