using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using LumoSystem.ElementSystem;

namespace Corvane3.UI;

/// <summary>A side panel of buttons below titles. Its entries come one after the other.</summary>
public sealed class SubMenu : SidePanel, IInputBlocker
{
    private const double EntryPause = 0.03, ButtonDelay = 0.12, TitleDelay = 0.09, EntrySeconds = 0.3;
    private const float EntryWay = 150;
    private readonly List<Tween> itemTweens = [];
    private CancellationTokenSource? generator;
    private int interruptions;

    private ScrollArea MenuList => manager!.GetElement<ScrollArea>("MenuList")!;

    private Node TitleTemplate => Template("TitleTemplate");

    private Node ButtonTemplate => Template("ButtonTemplate");

    private Node Spacer => Template("Spacer");

    /// <summary>Shows these entries. One without an action is the title of those below it.</summary>
    /// <param name="notes">What stands beside an entry, by its text.</param>
    public void Show(List<string> menus, List<Action?> actions, IReadOnlyDictionary<string, string>? notes = null)
    {
        StopEntries();
        interruptions = Ui.Holders.Interruptions;
        Show();
        generator = new CancellationTokenSource();
        AddEntries(menus, actions, notes, generator.Token).Forget();
        MenuList.VerticalPosition = 1;
    }

    public override void ShowCompleteCallback()
    {
        base.ShowCompleteCallback();
        if (Ui.Holders.Interruptions > interruptions) Hide();
    }

    public override void Hide()
    {
        if (showing && !shifting) StopEntries();
        base.Hide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TitleTemplate.Active = ButtonTemplate.Active = Spacer.Active = false;
    }

    protected override void OnDestroyed()
    {
        StopEntries();
        base.OnDestroyed();
    }

    private async Task AddEntries(List<string> menus, List<Action?> actions, IReadOnlyDictionary<string, string>? notes, CancellationToken token)
    {
        var buttons = 0;
        for (var i = 0; i < menus.Count; i++)
        {
            if (actions.ElementAtOrDefault(i) is { } action) AddButton(menus[i], notes?.GetValueOrDefault(menus[i]), action, buttons++);
            else AddTitle(menus[i], isFirst: i == 0);
            await Frame.Delay(EntryPause, token, this);
        }
    }

    private void AddButton(string text, string? note, Action action, int index)
    {
        var button = Add(ButtonTemplate, ButtonDelay).Get<SelectionButton>()!;
        button.SetButtonText(text);
        button.Node.Get<ElementObjectManager>()!.GetElement<Label>("NoteText")!.Text = note ?? "";
        button.index = index;
        button.SetClickEvent(() =>
        {
            if (!showing || shifting) return;
            action();
            Hide();
        });
        if (defaultSelectable.Alive()) return;
        defaultSelectable = button.Selectable;
        if (UserInput.gamepadType != PadFamily.None || UserInput.NeedDefaultSelect()) Select(forced: true);
    }

    private void AddTitle(string text, bool isFirst)
    {
        if (!isFirst) Add(Spacer, TitleDelay);
        Add(TitleTemplate, TitleDelay).Get<ElementObjectManager>()!.GetElement<Label>("TitleText")!.Text = text;
    }

    /// <summary>What an entry holds slides in from the right while the entry has its place already.</summary>
    private Node Add(Node template, double delay)
    {
        var entry = template.Clone(MenuList.Content!.Node);
        entry.Active = true;
        if (entry.Children.FirstOrDefault() is not { Rect: { } moving } part) return entry;
        moving.AnchoredPosition = new Vector2(EntryWay, 0);
        itemTweens.Add(moving.AnchoredXTo(0, EntrySeconds).Delayed(delay).Eased(Ease.OutQuart));
        if (part.Get<CanvasGroup>() is not { } group) return entry;
        group.Opacity = 0;
        itemTweens.Add(group.FadeTo(1, EntrySeconds).Delayed(delay));
        return entry;
    }

    private void StopEntries()
    {
        generator?.Cancel();
        generator?.Dispose();
        generator = null;
        TweenLifecycle.KillAndClear(itemTweens);
    }

    private Node Template(string label) => manager!.GetNestedElement("MenuList/" + label)!;
}
