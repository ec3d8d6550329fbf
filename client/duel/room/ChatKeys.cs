using Corvane3.Engine.Input;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The keys that begin a line of chat between people, for whoever plays by mouse.</summary>
internal sealed class ChatKeys
{
    /// <summary>Whoever writes a letter so soon after an Enter that had nothing to press wants to chat.</summary>
    private const double LetterSeconds = 4;

    private double idleEnterAt = double.NegativeInfinity;

    private static Program Game => Program.instance;

    /// <summary>Others read the line, and the room or its duel has the input: no question or dialog lies over it.</summary>
    private static bool IsAmongPeople =>
        RoomServant.HasPeople && Game.ui_.Holders.Top is null or ChatPanel && Game.FrontServant is { servantUI: not { HasDialog: true } } front
        && !IsAlone && (front == Game.room || front == Game.kelcore && Game.kelcore.Setup.IsOfRoom);

    /// <summary>Nobody but AIs is in the player's own room, or was there for the duel: they leave before its result is read.</summary>
    private static bool IsAlone => RoomServant.FromLocalHost
        && (!Game.room.HasGuests || RoomServant.ObserverCount + Enumerable.Range(0, RoomServant.players.Count).Count(PersonPicture.IsPerson) <= 1);

    private bool MayLetterBegin => Frame.Clock.RealTime < idleEnterAt + LetterSeconds && IsAmongPeople && !Game.ui_.chatPanel.showing;

    public void Install()
    {
        Game.Input.EnterWrites = () => IsAmongPeople;
        Game.Tree.Events.BeginsText = typing => typing.Key == Key.Enter ? BeginsByEnter() : BeginsByLetter(typing);
        Game.Tree.Events.ExpectsText = () => MayLetterBegin;
    }

    /// <summary>Whoever leads by keys or pad presses what they have framed. That is nothing behind the curtain, where many greet their opponent.</summary>
    private bool BeginsByEnter()
    {
        idleEnterAt = Game.kelcore is { showing: true, Session.IsPromptOpen: false } ? Frame.Clock.RealTime : double.NegativeInfinity;
        var areKeysLeading = UserInput.NeedDefaultSelect() || Game.kelcore is { showing: true, Session.Controls.Cursor.IsShown: true };
        var isMeant = Game.ui_.IsCurtainSeen || Game.Input.Now.Keys.WasPressed(Key.Enter) && !areKeysLeading;
        if (!isMeant || !IsAmongPeople) return false;
        Game.ui_.chatPanel.OnEnter();
        return true;
    }

    /// <summary>While a duel asks nothing, Enter has nothing to press. Then the letter after it begins the line, and is no key of the table.</summary>
    private bool BeginsByLetter(Typing typing)
    {
        if (MayLetterBegin && !string.IsNullOrWhiteSpace(typing.Text ?? typing.Composing)) Game.ui_.chatPanel.OnEnter();
        return false; // the line takes it
    }
}
