using Corvane3.Engine.Elements;

namespace Corvane3.UI;

/// <summary>Builds the pages from their tables, and keeps the rows in step with the configuration.</summary>
public sealed partial class SettingServantUI
{
    private readonly List<SelectionButton_Setting> rows = [];
    private readonly List<(Label Label, string Source)> headings = [];

    public IReadOnlyList<SelectionButton_Setting> Rows => rows;

    public override void Initialize(Servant servant)
    {
        base.Initialize(servant);
        Fill(ToggleSystem, SystemPage.Sections());
        Fill(ToggleDuel, new ModePage(Appearance.Condition.Duel).Sections());
        Fill(ToggleWatch, new ModePage(Appearance.Condition.Watch).Sections());
        Fill(ToggleReplay, new ModePage(Appearance.Condition.Replay).Sections());
        Fill(TogglePort, DataPages.Port());
        Fill(ToggleExpansions, DataPages.Expansions(((SettingServant)servant).Downloads));
        Fill(ToggleAbout, AboutPage.Sections());
        foreach (var control in LeftColumn)
        {
            control.navigationEvent.onUpNavigation.Add(from => Step(from, -1));
            control.navigationEvent.onDownNavigation.Add(from => Step(from, 1));
        }
        Manager!.GetElement<Picture>("Logo")!.Texture = Logo.Picture;
        Manager.GetElement<Label>("Version")!.Text = "v" + Program.Version;
        SystemEvent.OnResolutionChange += RefreshRows;
        SystemEvent.OnLanguageChange += RefreshRows;
    }

    public void RefreshRows()
    {
        foreach (var (label, source) in headings) label.Text = Loc.Text(source);
        foreach (var row in rows) row.Refresh();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        SystemEvent.OnResolutionChange -= RefreshRows;
        SystemEvent.OnLanguageChange -= RefreshRows;
    }

    private void Fill(SelectionToggle_Setting tab, SettingSection[] sections)
    {
        var (library, page) = (Program.instance.Library, tab.scrollRect.Content!.Node);
        foreach (var section in sections)
        {
            if (section.Heading.Length > 0)
                headings.Add((library.Make("settings/Heading", page).GetInChildren<Label>(inactive: true).First(), section.Heading));
            foreach (var setting in section.Rows)
            {
                rows.Add(library.Make(setting.View, page).Get<SelectionButton_Setting>()!);
                rows[^1].Bind(setting);
            }
        }
    }
}
