using Corvane3.Duel;
using Corvane3.Engine.Input;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Net.FromServer;

namespace Corvane3.UI;

/// <content>The keys and clicks that belong to no single thing on the table.</content>
public sealed partial class KelCore
{
    private static readonly (Key Key, ChainCondition Timing)[] TimingKeys =
        [(Key.A, ChainCondition.All), (Key.S, ChainCondition.No), (Key.D, ChainCondition.Smart)];

    /// <summary>Pure colors to key out, by digit.</summary>
    private static readonly Rgba[] BackdropColors =
    [
        new(0, 0, 0), new(1, 0, 0), new(1, 0.5f, 0), new(1, 1, 0), new(0, 1, 0),
        new(0, 1, 1), new(0, 0, 1), new(0.6f, 0, 1), new(0.5f, 0.5f, 0.5f), new(1, 1, 1),
    ];

    private Rgba backdropColor = new(0, 1, 0);

    /// <summary>The prompt over which the backdrop was put up. Any other brings the table back.</summary>
    private RunningMessage? promptUnderBackdrop;

    /// <summary>The last press began on a panel. Who scrolls one may let go beside it.</summary>
    private bool isPanelPressed;

    /// <summary>A plain color hides table and HUD, so that the overlays can be recorded alone.</summary>
    public bool greenOn { get; private set; }

    /// <summary>The mouse reaches the table, maybe beside a question or the chat.</summary>
    private bool IsTableOpen =>
        showing && Session.Stage.loaded && Game.currentSubServant is null && Game.ui_.Holders.Top is null or PopupDuel or ChatPanel;

    /// <summary>Nothing lies over the table but one of its questions, and no text is being written.</summary>
    private bool HasKeys => IsTableOpen && Game.ui_.Holders.Top is not ChatPanel && !UserInput.InputFieldActivating;

    /// <summary>Letters are keys of the table, but not on its result: whoever writes there may not have opened the chat yet.</summary>
    private bool HearsLetters => !Session.inputMode && !Hud.Result.Node.Active;

    /// <summary>Keys and pad ask for the card at the left.</summary>
    private bool WantsCardLarge => HasKeys && (HearsLetters && Game.Input.Now.Keys.WasPressed(Key.C) || UserInput.WasGamepadButtonWestPressed);

    /// <summary>Handles clicks and Back. Back never leaves a duel: it only closes what has set a return action.</summary>
    public override void PerFrameFunction()
    {
        Session.IsHidden = Setup.condition == Condition.Replay && Game.currentSubServant is not null;
        if (WantsCardLarge) Hud.CardDescription.Enlarge();
        if (HasKeys && UserInput.WasGamepadStartPressed) Hud.OnSetting();
        if (HasKeys && !Session.inputMode && Game.Input.Now.Keys.WasPressed(Key.Tab)) Hud.OnLog(silent: false);
        if (HasKeys && HearsLetters && Hud.ButtonTiming.Node.Active) ReadTiming(Game.Input.Now); // or nobody would see what has changed
        if (!IsTableOpen) return;
        if (UserInput.MouseLeftDown) isPanelPressed = Game.Tree.Events.IsPointerOver;
        if (UserInput.MouseLeftUp && !isPanelPressed && UserInput.HoverObject is null && !Game.Tree.Events.IsPointerOver) ClosePanels();
        if (UserInput.InputFieldActivating || Game.ui_.Holders.Top is not null) return;
        if (greenOn && (UserInput.TakeBack() || Session.IsPromptOpen && Session.Current != promptUnderBackdrop)) GreenBackgroundOff();
        else if (returnAction is { } back && UserInput.TakeBack()) back();
        else if ((!Session.Controls.Cursor.IsShown || Session.State.duelEnded) && UserInput.WasCancelPressed && UserInput.TakeBack())
        {
            if (!Session.Controls.GoBack()) GoBack();
        }
        else if (UserInput.MouseRightDown && UserInput.TakeBack()) Session.Controls.OnRightClick();
        else if (Hud.Result.Node.Active) PressMainControl();
        if (HearsLetters) ReadLetters(Game.Input.Now);
    }

    public void ToChat()
    {
        if (Setup.IsOfRoom) Game.ui_.chatPanel.Switch();
    }

    /// <summary>Shows a chat line over the duel, where the player wants that.</summary>
    public void Chat(int speaker, string name, string text)
    {
        if (!Setup.ShowsChatOf(speaker)) return;
        var hasName = speaker is (>= 0 and < RoomSeat.MaxDuelists) or TypeChange.Observer;
        MessageManager.CastChat(hasName ? $"{name}: {text}" : text, wanted: true);
    }

    public void GreenBackgroundOn()
    {
        (greenOn, promptUnderBackdrop) = (true, Session.IsPromptOpen ? Session.Current : null);
        Game.camera_!.Backdrop = backdropColor;
        Hud.Conceal();
    }

    public void GreenBackgroundOff()
    {
        if (!greenOn) return;
        greenOn = false;
        Game.camera_!.Backdrop = null;
        Hud.Reveal();
    }

    /// <summary>Leaves the result, and leads from anywhere else to the menu.</summary>
    private void GoBack()
    {
        if (Hud.Result.Node.Active) Hud.OnLeaveResult();
        else Hud.OnSetting();
    }

    private void ClosePanels()
    {
        Hud.CardDescription.Hide();
        Hud.CardList.Hide();
    }

    private void ReadTiming(InputSnapshot input)
    {
        foreach (var (key, timing) in TimingKeys)
            if (input.Keys.WasPressed(key)) Hud.SetTiming(timing);
    }

    private void ReadLetters(InputSnapshot input)
    {
        if (input.Keys.WasPressed(Key.G))
        {
            if (greenOn) GreenBackgroundOff();
            else GreenBackgroundOn();
            if (greenOn) Notify.Done(Loc.Text("G brings the table back."));
        }
        for (var digit = BackdropColors.Length - 1; greenOn && digit >= 0; digit--)
            if (input.Keys.WasPressed(Key.Digit0 + digit)) Game.camera_!.Backdrop = backdropColor = BackdropColors[digit];
    }
}
