using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>A row of the settings screen. It shows a <see cref="UI.Setting"/> and holds no value of its own.</summary>
public sealed class SelectionButton_Setting : SelectionButton
{
    private const float LockedOpacity = 0.5f;

    public Slider? slider { get; set; }
    public Label? modeText { get; set; }
    public Label? noteText { get; set; }

    /// <summary>The fill of a switch, visible while it is on.</summary>
    public CanvasGroup? switchLight { get; set; }

    public RectTransform? switchKnob { get; set; }

    /// <summary>How far the knob moves to each side.</summary>
    public float knobTravel { get; set; }

    [NotCopied]
    public Setting Setting { get; private set; } = null!;

    public void Bind(Setting setting)
    {
        Setting = setting;
        Node.Name = setting.Label;
        SetClickEvent(Press);
        if (setting is not SliderSetting range || slider is null) return;
        (slider.WholeNumbers, slider.Max) = (true, range.Steps);
        slider.Changed.Add(position => range.MoveTo((int)position));
    }

    /// <summary>Shows the stored value in the current language. Stores nothing.</summary>
    public void Refresh()
    {
        Node.Active = Setting.HasEffect?.Invoke() != false;
        SetButtonText(Setting.IsTranslated ? Setting.Title : Loc.Text(Setting.Title));
        SetNoteText(Setting.IsTranslated ? Setting.Note : Loc.Text(Setting.Note));
        SetModeText(Setting.ValueText);
        Node.Get<CanvasGroup>()!.Opacity = Setting.Guard?.Invoke() is null ? 1 : LockedOpacity;
        if (Setting is SliderSetting range) slider?.Set(range.Position, tells: false);
        if (Setting is SwitchSetting flag) ShowSwitch(flag.IsOn);
    }

    [Contract] public string GetModeText() => modeText?.Text ?? "";

    public void SetModeText(string text) => modeText?.Text = text;

    public void SetNoteText(string text)
    {
        if (noteText is not null) (noteText.Text, noteText.Node.Active) = (text, text.Length > 0);
    }

    public override void OnSelect(bool playSE)
    {
        base.OnSelect(playSE);
        Node.GetInParents<SettingServant>()?.lastSelectedButton = this;
    }

    /// <summary>Handles keys and pad: up and down stay on the page, left and right move the slider; without one, left leads to the tab.</summary>
    public override void OnNavigation(MoveDirection direction)
    {
        if (direction is MoveDirection.Up or MoveDirection.Down) SelectNeighbor(direction);
        else if (slider is not null)
        {
            if (!ReturnToSight()) slider.Value += direction == MoveDirection.Right ? 1 : -1;
        }
        else if (direction == MoveDirection.Left && Node.GetInParents<SettingServant>()?.lastSelectedToggle is { } tab) SelectByAxis(tab.Node, direction);
    }

    private void SelectNeighbor(MoveDirection direction)
    {
        var rows = Node.Parent!.GetInChildren<SelectionButton_Setting>().ToList();
        var next = rows.IndexOf(this) + (direction == MoveDirection.Down ? 1 : -1);
        if (rows.ElementAtOrDefault(next) is not { } row) return;
        SelectByAxis(row.Node, direction);
        if (next == 0) Node.GetInParents<ScrollArea>()!.VerticalPosition = 1; // shows the heading above it too
    }

    /// <summary>Brings back a row that the wheel has taken out of sight. The key that was pressed changes nothing then.</summary>
    private bool ReturnToSight()
    {
        var events = Node.Tree!.Events;
        if (Rect!.ToScreen(Rect.Area.Center) is { } middle && events.NodesAt(middle).Any(node => node.IsInside(Node))) return false;
        events.Focus.Select(null);
        SelectByAxis(Node);
        return true;
    }

    private void Press()
    {
        if (UserInput.WasSubmitPressed && ReturnToSight()) return;
        if (Setting.Guard?.Invoke() is { } warning) Notify.Warn(warning);
        else Setting.Press();
    }

    private void ShowSwitch(bool isOn)
    {
        if (switchLight is null || switchKnob is null) return;
        var x = isOn ? knobTravel : -knobTravel;
        switchLight.Opacity = isOn ? 1 : 0;
        TweenLifecycle.KillTarget(switchKnob);
        if (hoverd) switchKnob.AnchoredXTo(x, Node.Theme.Number("quick")).Eased(Ease.OutCubic).OnRealTime();
        else switchKnob.AnchoredPosition = switchKnob.AnchoredPosition with { X = x };
    }
}
