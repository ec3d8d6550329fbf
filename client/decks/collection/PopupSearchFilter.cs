using System.Globalization;
using Corvane3.Data;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Edits the collection's filter. Nothing is applied until the player confirms.</summary>
public sealed class PopupSearchFilter : Popup.Popup
{
    private const int FirstRange = (int)CardFilterEntry.LevelFrom;

    private readonly List<SelectionToggle_SearchFilter> toggles = [];
    private List<TextInput> topRow = [];
    private CollectionQuery query = null!;
    private Action applied = null!;
    private string pack = "";

    public ScrollArea FilterMenuArea { get; set; } = null!;

    /// <summary>Holds a "GroupTitle", and the "Choices" for clones of <see cref="ToggleTemplate"/>.</summary>
    public Node GroupTemplate { get; set; } = null!;

    public Node ToggleTemplate { get; set; } = null!;

    /// <summary>The ends of the ranges, in the order of <see cref="CardFilterEntry"/>.</summary>
    public List<TextInput> Numbers { get; set; } = [];

    public SelectionButton ButtonPack { get; set; } = null!;

    public void Prepare(CollectionQuery edited, Action onApplied) => (query, applied) = (edited, onApplied);

    public override void InitializeSelections()
    {
        foreach (var group in FilterTable.Groups()) AddGroup(group);
        foreach (var field in Numbers) field.Submitted.Add(_ => Answer(OnDecide));
        foreach (var ends in Numbers.Chunk(2))
        {
            ShowWhatItMeans(ends[0], ends[1]);
            ShowWhatItMeans(ends[1], ends[0]);
        }
        lastSelectable = toggles[0].Selectable;
        ShowChoices(query.filters.Count > 0 ? query.filters : CardFilter.NewList(), query.packName);
        Rect!.LayoutNow();
        topRow = Numbers.FindAll(field => field.Neighbor(MoveDirection.Up) is null);
        if (!UserInput.IsCursorLocked) FilterMenuArea.VerticalPosition = query.FilterScrollPosition;
        Sounds.PlaySE("SE_SYS_VERIFY");
    }

    public override void Hide()
    {
        if (!UserInput.IsCursorLocked) query.FilterScrollPosition = FilterMenuArea.VerticalPosition;
        base.Hide();
    }

    public override void OnDecide()
    {
        var filters = CardFilter.NewList();
        foreach (var toggle in toggles.Where(toggle => toggle.isOn)) filters[(int)toggle.group] |= toggle.filterCode;
        foreach (var (i, field) in Numbers.Index())
            if (int.TryParse(field.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)) filters[FirstRange + i] = number;
        (query.filters, query.packName) = (filters.SequenceEqual(CardFilter.NewList()) ? [] : filters, pack);
        Hide();
        applied();
    }

    public void OnReset() => ShowChoices(CardFilter.NewList(), "");

    public void OnPack()
    {
        string[] packs = ["", .. PacksManager.packs.Select(entry => entry.fullName)];
        Ui.Choose(Loc.Text("Pack"), "", [.. packs.Select(name => new Popup.Choice(TitleOf(name)))], index => ShowPack(packs[index]));
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // A held direction ends at the top. The next press leads past the long list.
        foreach (var field in topRow) field.Navigation.Up = UserInput.MoveInput.Y > 0 ? null : DefaultButton;
        if (!NeedResponseInput() || !UserInput.WasGamepadButtonWestPressed) return;
        Sounds.PlaySE("SE_MENU_DECIDE");
        if (UserInput.WasLeftShoulderPressing) OnReset();
        else OnDecide();
    }

    private void AddGroup(FilterTable.Group group)
    {
        var panel = GroupTemplate.Clone(GroupTemplate.Parent);
        panel.Find("GroupTitle")!.Get<Label>()!.Text = group.Title;
        panel.Active = true;
        foreach (var (label, code) in group.Choices)
        {
            var toggle = ToggleTemplate.Clone(panel.Find("Choices")).Get<SelectionToggle_SearchFilter>()!;
            (toggle.group, toggle.filterCode, toggle.Node.Active) = (group.Entry, code, true);
            toggle.SetButtonText(label);
            toggles.Add(toggle);
        }
    }

    /// <summary>One end alone means exactly that value, so the other end shows it while it is empty.</summary>
    private static void ShowWhatItMeans(TextInput end, TextInput other)
    {
        var hint = (Label)other.Placeholder!;
        var usual = hint.Text;
        end.Changed.Add(number => hint.Text = number == "" ? usual : number);
    }

    private void ShowChoices(IReadOnlyList<long> filters, string packName)
    {
        foreach (var toggle in toggles) toggle.SetQuietly((filters[(int)toggle.group] & toggle.filterCode) != 0);
        foreach (var (i, field) in Numbers.Index())
        {
            var number = filters[FirstRange + i];
            field.Text = number == CardFilter.NoLimit ? "" : number.ToString(CultureInfo.InvariantCulture);
        }
        ShowPack(packName);
    }

    private void ShowPack(string packName)
    {
        pack = packName;
        ButtonPack.SetButtonText(TitleOf(pack));
    }

    /// <summary>Translates the name behind the date.</summary>
    private static string TitleOf(string packName) =>
        packName == "" ? Loc.Text("All Packs") : packName.Split(' ', 2) is [var date, var name] ? $"{date} {Loc.NameTitle(name)}" : Loc.NameTitle(packName);
}
