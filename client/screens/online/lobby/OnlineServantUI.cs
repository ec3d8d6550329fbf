using Corvane3.Engine.Elements;

namespace Corvane3.UI;

/// <summary>The classic online lobby: three tabs, to join by address, to host, and for the platform.</summary>
public sealed class OnlineServantUI : ServantUI
{
    public SelectionToggle_Online ToggleLegacy => Manager!.GetElement<SelectionToggle_Online>("ToggleLegacy")!;

    public SelectionToggle_Online ToggleHost => Manager!.GetElement<SelectionToggle_Online>("ToggleLocal")!;

    public SelectionToggle_Online ToggleQuillnet => Manager!.GetElement<SelectionToggle_Online>("ToggleQuillnet")!;

    public PageLegacy PageLegacy => Manager!.GetElement<PageLegacy>("PageLegacy")!;

    public PageHost PageHost => Manager!.GetElement<PageHost>("PageHost")!;

    public PageQuillnet PageQuillnet => Manager!.GetElement<PageQuillnet>("PageQuillnet")!;

    private SelectionToggle_Online[] Tabs => [ToggleLegacy, ToggleHost, ToggleQuillnet];

    private LobbyPage? ShownPage => Array.Find<LobbyPage>([PageLegacy, PageHost, PageQuillnet], page => page.Node.Active);

    public override void Initialize(Servant servant)
    {
        base.Initialize(servant);
        ToggleLegacy.SetToggleOn();
    }

    public override void ShowEvent()
    {
        PageLegacy.ResetLegacy();
        PageLegacy.PrintAddresses("");
        PageHost.ReplaceMissingBanlist();
    }

    public override void LayoutEvent() => PageLegacy.FitRows();

    public override void SelectDefaultSelectable() => ShownPage?.SelectDefault();

    /// <summary>Selects the control if it lies on the page that is shown, else that page's default.</summary>
    public void SelectLastSelectable(Control? lastSelectable)
    {
        if (lastSelectable is { IsActive: true } && ShownPage is { } page && lastSelectable.Node.IsInside(page.Node)) lastSelectable.Select();
        else SelectDefaultSelectable();
    }

    public void PageLeft() => Turn(-1);

    public void PageRight() => Turn(1);

    /// <summary>Moves to another tab. The tabs form a ring.</summary>
    private void Turn(int step)
    {
        var tabs = Tabs;
        var next = tabs[(Array.FindIndex(tabs, tab => tab.isOn) + step + tabs.Length) % tabs.Length];
        Sounds.PlaySE(next.SoundLabelClick);
        next.SetToggleOn();
        parentServant!.Select(false);
    }
}
