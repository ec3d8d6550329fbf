using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Media;

namespace Corvane3.UI;

/// <summary>A view with a long list at the left, of which one entry is chosen, and that entry's details at the right.</summary>
public abstract class ListViewUI : ServantUI
{
    private const float Padding = 6;

    public SuperScrollView superScrollView => field ??= new SuperScrollView(
        1, RowSize.X, RowSize.Y, Padding, Padding, Element("RowTemplate"), (_, row) => Refresh(row.Get<ListRow>()!), Element<ScrollArea>("ScrollRect"));

    /// <summary>The index of the selected row; -1 while the list is empty.</summary>
    public int selectedIndex => superScrollView.selected;

    public override bool IsLoadingPictures => CardPictureHolder.AnyLoading(Node);

    public override Control? MainControl => Element<Control>("ButtonPlay");

    protected static Program Game => Program.instance;

    protected virtual Vector2 RowSize => new(700, PropertyOverrider.NeedMobileLayout() ? 180 : 150);

    /// <summary>Starts the chosen entry.</summary>
    public abstract void OnPlay();

    /// <summary>A visit begins in the list, and the way back from a duel leads there, too, whatever button was pressed last.</summary>
    public override void ShowEvent()
    {
        base.ShowEvent();
        if (Game.lastServant is KelCore || Game.lastServant == parentServant!.returnServant) parentServant!.lastSelectable = null;
    }

    /// <summary>Moves the focus from the list to the details.</summary>
    public virtual void SelectOnRight() => Element<Control>("ButtonPlay").Select();

    /// <summary>Selects the chosen row, or in an empty list one of the buttons around it, such as "Rename or Delete".</summary>
    public override void SelectDefaultSelectable()
    {
        var chosen = superScrollView.EnsureIndexVisible(selectedIndex)?.Get<Control>();
        (chosen ?? Node.GetInChildren<Button>().FirstOrDefault(button => button.CanBeUsed))?.Select();
    }

    public override void LayoutEvent() => superScrollView.SetItemSize(RowSize.X, RowSize.Y);

    internal void Choose(int index)
    {
        superScrollView.selected = index;
        ShowDetails(index);
    }

    /// <summary>Fills a row with the entry at its index.</summary>
    protected abstract void Refresh(ListRow row);

    protected abstract void ShowDetails(int index);

    /// <summary>Shows this many entries, with one of them chosen and in view.</summary>
    protected void PrintRows(int count, int chosen = 0)
    {
        superScrollView.selected = count == 0 ? -1 : Math.Clamp(chosen, 0, count - 1);
        superScrollView.Print([.. Enumerable.Repeat<string[]>([], count)]);
        (Element("TextEmpty").Active, Element("Details").Active) = (count == 0, count > 0);
        if (count == 0) return;
        superScrollView.EnsureIndexVisible(selectedIndex);
        ShowDetails(selectedIndex);
    }

    protected void RefreshRow(int index) => superScrollView.UpdateAt(index, []);

    protected void SetOverview(string text)
    {
        Element<Label>("TextOverview").Text = text;
        Element<ScrollArea>("Overview").VerticalPosition = 1;
    }

    protected Node Element(string label) => Manager!.GetNestedElement(label)!;

    protected T Element<T>(string label) where T : class => Element(label).Get<T>()!;
}
