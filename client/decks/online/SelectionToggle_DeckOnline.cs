namespace Corvane3.UI;

/// <summary>A tile of the online deck list. A click opens the deck in the editor, read-only until it is saved.</summary>
public sealed class SelectionToggle_DeckOnline : SelectionToggle_Deck
{
    public string deckAuthor { get; set; } = "";
    public string deckId { get; set; } = "";
    public string lastDate { get; set; } = "";
    public int like { get; set; }

    protected override bool IsDeck => true;

    public override void Refresh()
    {
        base.Refresh();
        SetText("TextDeckAuthor", Loc.Text("by [?]", deckAuthor));
        SetText("TextDeckDate", lastDate);
        SetText("TextDeckLike", $"{like}");
    }

    public override void OnClick()
    {
        PlayClick();
        var editor = Program.instance.deckEditor;
        DeckEditor.onlineDeckID = deckId;
        editor.SwitchCondition(DeckEditor.Condition.OnlineDeck, deckName);
        Nav.To(editor);
    }

    protected override void RememberTile() => Program.instance.onlineDeckViewer.lastSelectedDeckItem = this;
}
