using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The button that stands for the deck the player will use: its name, its case and, while hovered, its showcase cards.</summary>
public sealed class SelectionButton_DeckSelector : SelectionButton
{
    public const string LABEL_TEXT_DECK_NAME = "TextDeckName";

    private Deck? deck;
    private string deckName = "";

    private DeckShowcase Showcase => GetElement<DeckShowcase>("DeckCaseIcon")!;

    /// <summary>Shows the deck in use, or the hint if there is none.</summary>
    public void SetConfigDeck(string hint)
    {
        var path = DeckKey.InUse.ToString();
        var inUse = DeckStore.TryRead(DeckKey.Parse(path));
        SetDeck(inUse, inUse is null ? hint : path);
    }

    public void SetDeck(Deck? shown, string name)
    {
        (deck, deckName) = (shown, name);
        SetDeckInteral();
    }

    public void SetDeckInteral()
    {
        GetElement<Label>(LABEL_TEXT_DECK_NAME)!.Text = deckName.StartsWith('/') ? Path.GetFileNameWithoutExtension(deckName) : Loc.DeckTitle(deckName);
        var shown = deck ?? new Deck();
        Showcase.Show(shown.Case, $"{shown.Protector}", [.. shown.Pickup]);
    }

    public void ShowPickup() => Showcase.SetRaised(true);

    public void HidePickup() => Showcase.SetRaised(false);

    public override void CallHoverOnEvent()
    {
        base.CallHoverOnEvent();
        ShowPickup();
    }

    public override void CallHoverOffEvent()
    {
        base.CallHoverOffEvent();
        HidePickup();
    }
}
