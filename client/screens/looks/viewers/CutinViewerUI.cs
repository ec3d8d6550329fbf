using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The view of the cut-in viewer. Beside the list it shows the card of the row that is on.</summary>
public sealed class CutinViewerUI : ViewerListUI
{
    protected override string ButtonLabel => "ButtonAutoPlay";

    public void OnAutoPlay() => GetServant<CutinViewer>()!.AutoPlay();

    internal override void Open(int code)
    {
        if (!CutinViewer.CutinExist(code)) Log.Warn($"Cutin with code {code} does not exist.");
        else if (!CutinViewer.playing) CutinViewer.Play(code, 0).Forget();
    }

    internal override void Remember(ViewerRow row)
    {
        base.Remember(row);
        Manager!.GetElement<CardRawImageHandler>("ImageCard")!.SetCard(row.code);
    }

    protected override IEnumerable<(int Code, string Name)> Find(string search) =>
        CutinViewer.cards.Select(card => (Code: card.Id, Name: card.Name ?? "")).Where(card => Matches(card.Name, search) || $"{card.Code}" == search);

    protected override bool IsCustom(int code) => !CutinViewer.codes.Contains(code);
}
