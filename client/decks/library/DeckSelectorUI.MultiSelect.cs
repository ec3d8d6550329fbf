using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The layouts in which decks are marked, to be deleted, moved or copied together.</summary>
public sealed partial class DeckSelectorUI
{
    private const float SlideOutSeconds = 0.2f, SlideInSeconds = 0.3f;
    private string selectedType = "";

    public enum LayoutType { Default, Delete, MoveToType, CopyToType }

    public LayoutType layoutType { get; private set; }

    /// <summary>True while header and footer slide; input is ignored meanwhile.</summary>
    public bool buttonLayoutSwitching { get; private set; }

    public bool IsMultiSelecting => layoutType != LayoutType.Default;

    private RectTransform Header => Manager!.GetElement("Header")!.Rect!;

    private RectTransform Footer => Manager!.GetElement("Footer")!.Rect!;

    public void Mark(int index, bool marked) => superScrollView.items[index].args[MarkColumn] = marked ? Marked : Unmarked;

    public void OnDelete()
    {
        if (!buttonLayoutSwitching) SwitchButtonLayouts(LayoutType.Delete);
    }

    public void OnCancel()
    {
        if (!buttonLayoutSwitching) SwitchToDefaultLayout();
    }

    public void OnConfirm()
    {
        if (buttonLayoutSwitching || !IsMultiSelecting) return;
        var marked = superScrollView.items.Select(item => item.args).Where(row => row[MarkColumn] != Unmarked).Select(row => KeyOf(row[NameColumn])).ToList();
        if (layoutType == LayoutType.Delete && marked.Count > 0) DeckActions.ConfirmDeletion(marked, () => Finish(marked));
        else Finish(marked);
    }

    public void SwitchToDefaultLayout()
    {
        HideAllToggles();
        SwitchButtonLayouts(LayoutType.Default);
    }

    public void HideAllToggles()
    {
        foreach (var item in superScrollView.items) item.args[MarkColumn] = Unmarked;
        foreach (var tile in Tiles) tile.HideToggle();
    }

    /// <summary>Slides header and footer out, and back in with the buttons of the new layout.</summary>
    public void SwitchButtonLayouts(LayoutType layout)
    {
        if (layout == layoutType) return;
        (layoutType, buttonLayoutSwitching) = (layout, true);
        KillSlides();
        Program.instance.ui_.HideExitButton(SlideOutSeconds);
        Footer.AnchoredYTo(-Footer.Height, SlideOutSeconds).OnRealTime();
        Header.AnchoredYTo(Header.Height, SlideOutSeconds).OnRealTime().OnComplete(SlideIn);
    }

    private void SlideIn()
    {
        ShowButtons();
        if (Selector.showing) Program.instance.ui_.ShowExitButton(SlideInSeconds, Ease.OutQuart);
        if (IsMultiSelecting)
            foreach (var tile in Tiles) tile.ShowToggle();
        Footer.AnchoredYTo(0, SlideInSeconds).Eased(Ease.OutQuart).OnRealTime();
        Header.AnchoredYTo(0, SlideInSeconds).Eased(Ease.OutQuart).OnRealTime().OnComplete(() =>
        {
            buttonLayoutSwitching = false;
            if (Selector.NeedResponseInput()) Selector.Select(false);
        });
    }

    private void KillSlides()
    {
        TweenLifecycle.KillTarget(Header);
        TweenLifecycle.KillTarget(Footer);
    }

    private void ResetLayout()
    {
        KillSlides();
        (layoutType, buttonLayoutSwitching) = (LayoutType.Default, false);
        Header.AnchoredPosition = Footer.AnchoredPosition = default;
        ShowButtons();
    }

    private void ShowButtons()
    {
        foreach (var label in (string[])["ButtonDelete", "ButtonOnline", "InputField", "ButtonType"]) Manager!.GetElement(label)!.Active = !IsMultiSelecting;
        foreach (var label in (string[])["ButtonCancel", "ButtonConfirm"]) Manager!.GetElement(label)!.Active = IsMultiSelecting;
        Part<SelectionButton>("ButtonConfirm").SetButtonText(layoutType == LayoutType.Delete ? Loc.Text("Delete") : Loc.Text("OK"));
        Title!.Text = layoutType switch
        {
            LayoutType.Delete => Loc.Text("Delete Deck"),
            LayoutType.MoveToType => $"{Loc.Text("Move to Group")} [{DeckActions.GroupTitle(selectedType)}]",
            LayoutType.CopyToType => $"{Loc.Text("Copy to Group")} [{DeckActions.GroupTitle(selectedType)}]",
            _ => Selector.condition == DeckSelector.Condition.ForEdit ? Loc.Text("Edit Decks") : Loc.Text("Choose a Deck"),
        };
    }

    private void BeginTransfer(LayoutType layout, string target)
    {
        if (buttonLayoutSwitching) return;
        selectedType = target;
        SwitchButtonLayouts(layout);
    }

    private void Finish(List<DeckKey> marked)
    {
        var done = Apply(marked).ConvertAll(deck => deck.Name);
        if (layoutType != LayoutType.CopyToType) RemoveRows(done);
        else if (selectedType == deckType) RefreshList();
        SwitchToDefaultLayout();
    }

    /// <summary>Returns the decks for which it succeeded.</summary>
    private List<DeckKey> Apply(IEnumerable<DeckKey> marked) => layoutType switch
    {
        LayoutType.Delete => DeckActions.Delete(marked),
        LayoutType.MoveToType => [.. marked.Where(deck => DeckActions.Move(deck, selectedType))],
        _ => [.. marked.Where(deck => DeckActions.Copy(deck, selectedType))],
    };

    private void RemoveRows(List<string> names)
    {
        var selected = Selector.lastSelectedDeckItem.Alive() ? Selector.lastSelectedDeckItem.index : 0;
        foreach (var name in names)
        {
            superScrollView.RemoveAt(superScrollView.items.FindIndex(item => item.args[NameColumn] == name));
            decks.Remove(name);
        }
        SelectTile(selected);
        UpdateDeckNum();
    }
}
