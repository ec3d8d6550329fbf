using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;

namespace Corvane3.UI;

/// <summary>The view of the companion viewer. It lists the companions that come from cards first, then those of the item catalog.</summary>
public sealed class MateViewerUI : ViewerListUI
{
    /// <summary>The part of the screen in which the companion stands.</summary>
    public RectTransform ViewingArea => Manager!.GetElement("ViewingArea")!.Rect!;

    public override bool IsLoadingPictures => Viewer.IsLoading;

    protected override string ButtonLabel => "ButtonInteraction";

    private MateViewer Viewer => GetServant<MateViewer>()!;

    public override void ShowEvent()
    {
        base.ShowEvent();
        if (LastRow is { } first) Open(first.code);
    }

    public void OnMateTap() => Viewer.Tap();

    internal override void Open(int code)
    {
        Manager!.GetElement<Label>("TextName")!.Text = Find("").FirstOrDefault(mate => mate.Code == code).Name ?? "";
        Manager.GetElement<Label>("TextDescription")!.Text = Program.instance.items.Find(code)?.description ?? "";
        Viewer.ViewMate(code);
    }

    protected override IEnumerable<(int Code, string Name)> Find(string search) =>
        GuestMates.Cards().Select(card => (Code: card.Id, Name: card.Name ?? ""))
            .Concat(from item in Program.instance.items.mates where item is { notReady: false, name.Length: > 0 } select (Code: item.id, Name: item.name))
            .Where(mate => Matches(mate.Name, search));
}
