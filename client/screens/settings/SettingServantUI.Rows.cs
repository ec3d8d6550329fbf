using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Builds the pages from their tables, and keeps the rows in step with the configuration.</summary>
public sealed partial class SettingServantUI
{
    private readonly List<SelectionButton_Setting> rows = [];
    private readonly List<(Label Label, string Source)> headings = [];
    private readonly List<SelectionButton_Setting> expansionRows = [];

    public IReadOnlyList<SelectionButton_Setting> Rows => rows;

    public override void Initialize(Servant servant)
    {
        base.Initialize(servant);
        Fill(ToggleSystem, SystemPage.Sections());
        Fill(ToggleDuel, new ModePage(DuelMode.Duel).Sections());
        Fill(ToggleWatch, new ModePage(DuelMode.Watch).Sections());
        Fill(ToggleReplay, new ModePage(DuelMode.Replay).Sections());
        Fill(TogglePort, DataPages.Port());
        Fill(ToggleExpansions, DataPages.Expansions(((SettingServant)servant).Downloads));
        ToggleExpansions.SetToggleOnEvent(RefreshExpansions);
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

    /// <summary>Lists the installed expansions again if the player looks at their page.</summary>
    public void RefreshExpansions()
    {
        if (ToggleExpansions.isOn) ListExpansionsAsync().Forget();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        SystemEvent.OnResolutionChange -= RefreshRows;
        SystemEvent.OnLanguageChange -= RefreshRows;
    }

    /// <summary>Puts the rows of the installed expansions below the last heading of their page.</summary>
    private async Task ListExpansionsAsync()
    {
        var reports = await ExpansionMistakes.FindAsync();
        if (Node.IsDestroyed) return;
        foreach (var old in expansionRows)
        {
            rows.Remove(old);
            old.Node.DestroyNow();
        }
        expansionRows.Clear();
        var page = ToggleExpansions.scrollRect.Content!.Node;
        page.Children.Last(child => child.Name == "Heading").Active = reports.Count > 0;
        foreach (var setting in reports.Select(DataPages.Expansion))
        {
            var row = MakeRow(setting, page);
            expansionRows.Add(row);
            row.Refresh();
        }
    }

    private SelectionButton_Setting MakeRow(Setting setting, Node page)
    {
        var row = page.AddView(setting.View).Get<SelectionButton_Setting>()!;
        rows.Add(row);
        row.Bind(setting);
        return row;
    }

    private void Fill(SelectionToggle_Setting tab, SettingSection[] sections)
    {
        var page = tab.scrollRect.Content!.Node;
        foreach (var section in sections)
        {
            if (section.Heading.Length > 0)
            {
                var heading = page.AddView("settings/Heading");
                heading.Active = section.Rows.Length > 0;
                headings.Add((heading.GetInChildren<Label>(inactive: true).First(), section.Heading));
            }
            foreach (var setting in section.Rows) MakeRow(setting, page);
        }
    }
}
