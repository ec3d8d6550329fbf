using System.Globalization;
using Corvane3.Engine.Elements;

namespace Corvane3.UI;

/// <summary>Edits the hand test's options and starts it. Every way of closing the popup saves them.</summary>
public sealed class PopupHandTestSettings : Popup.Popup
{
    private HandTestSettings settings = new();

    /// <summary>Returns false if the test did not start; the popup then stays open.</summary>
    public Func<HandTestSettings, bool>? startAction { get; set; }

    public SelectionToggle toggleNoShuffle { get; set; } = null!;

    public SelectionToggle toggleSaveReplay { get; set; } = null!;

    public TextInput inputStartingHand { get; set; } = null!;

    public TextInput inputLifePoints { get; set; } = null!;

    public SelectionButton buttonRule { get; set; } = null!;

    public override void InitializeSelections()
    {
        settings = HandTestSettings.Load();
        ApplySettingsToControls();
        foreach (var field in new[] { inputStartingHand, inputLifePoints }) field.Submitted.Add(_ => Answer(OnDecide));
    }

    public override void OnDecide()
    {
        PersistSettings();
        if (startAction?.Invoke(settings) != false) base.Hide();
    }

    public override void Hide()
    {
        PersistSettings();
        base.Hide();
    }

    public void OpenRuleSelection() =>
        Ui.Choose(Loc.Text("Rules: "), "", [new Popup.Choice(HandTestSettings.GetRuleDisplayName(settings.MasterRule))], _ => PersistSettings());

    private static int NumberIn(TextInput field, int previous) =>
        int.TryParse(field.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : previous;

    private void PersistSettings()
    {
        settings = new HandTestSettings
        {
            NoShuffleDeck = toggleNoShuffle.isOn,
            StartingHand = NumberIn(inputStartingHand, settings.StartingHand),
            LifePoints = NumberIn(inputLifePoints, settings.LifePoints),
            SaveReplayWhenLeaving = toggleSaveReplay.isOn,
        };
        settings.Save();
        ApplySettingsToControls();
    }

    private void ApplySettingsToControls()
    {
        toggleNoShuffle.SetQuietly(settings.NoShuffleDeck);
        toggleSaveReplay.SetQuietly(settings.SaveReplayWhenLeaving);
        (inputStartingHand.Text, inputLifePoints.Text) = ($"{settings.StartingHand}", $"{settings.LifePoints}");
        buttonRule.SetButtonText(HandTestSettings.GetRuleDisplayName(settings.MasterRule));
    }
}
