using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Space;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Client;

/// <summary>
/// A duel against the scripted host, and a player who clicks with the real pointer. The player goes second, so sides and the engine's players
/// differ. Both have monsters in zones 0 to 2; the player also has three cards in the hand and two in the graveyard.
/// </summary>
internal sealed class PromptTable : IDisposable
{
    public const int Me = 1, Rival = 0;

    public PromptTable(string? viewFolder = null)
    {
        Duel = new TestDuel(viewFolder: viewFolder);
        Duel.Start(Me);
        Duel.Session.Dispatcher.MessageApplied -= Duel.Session.Adviser.OnMessage; // every card may be played, whatever it is
        Code = CardsManager.AnnounceSearch("", [1]).First(card => card.HasType(CardType.Monster)).Id;
        foreach (var place in (CardPlace[])[.. Row(Mine), .. Row(Theirs), .. Row(Hand), Grave(0), Grave(1)])
            Duel.Send(new Move(Code, new CardPlace(place.Controller, CardLocation.Deck, 0, CardPosition.FaceDownAttack), place, 0));
        Duel.CatchUp();

        static IEnumerable<CardPlace> Row(Func<int, CardPlace> at) => Enumerable.Range(0, 3).Select(at);
    }

    public TestDuel Duel { get; }

    /// <summary>The code of every card on the table.</summary>
    public int Code { get; }

    private Engine.Space.Camera Camera => Duel.Game.Program.camera_!.cameraMain;

    public static CardPlace Mine(int zone) => new(Me, CardLocation.MonsterZone, zone);

    public static CardPlace Theirs(int zone) => new(Rival, CardLocation.MonsterZone, zone);

    public static CardPlace Spell(int zone) => new(Me, CardLocation.SpellZone, zone);

    public static CardPlace Hand(int index) => new(Me, CardLocation.Hand, index);

    public static CardPlace Grave(int index) => new(Me, CardLocation.Grave, index);

    /// <summary>
    /// Does each step: "mine1", "theirs0", "spell0", "hand2", "grave", "next" and "end" click the table, "mine0>theirs1" drags, "back" presses Escape, "@Left"
    /// that key, "~hand2" clicks with the right button, and any other word is the name or the caption of a button.
    /// </summary>
    public void Play(string steps)
    {
        foreach (var step in steps.Split(", ", StringSplitOptions.RemoveEmptyEntries))
        {
            Duel.Game.Wait(UserInput.DoubleClickSeconds);
            if (step == "back") Duel.Game.Press(Key.Escape);
            else if (step[0] == '@') Duel.Game.Press(Enum.Parse<Key>(step[1..]));
            else if (step[0] == '~') Drag([PixelOf(step[1..])], MouseButton.Right);
            else Drag([.. step.Split('>').Select(PixelOf)], MouseButton.Left);
        }
    }

    /// <summary>The answers that have left by now, in hexadecimal.</summary>
    public string TakeAnswers()
    {
        Duel.Game.Wait(1);
        var answers = string.Join(' ', Duel.Answers.Select(Convert.ToHexString));
        Duel.Answers.Clear();
        return answers;
    }

    public void Dispose() => Duel.Dispose();

    public Vector2 PixelOf(string thing)
    {
        if (thing is "next" or "end")
        {
            var choices = Duel.Session.Stage.PhaseButton!.Choices.ToList();
            var button = choices[thing == "next" ? 0 : ^1].Node;
            return Camera.ToScreen(button.Transform.WorldPosition + button.Get<HitBox>()!.Center)!.Value;
        }
        if (thing == "grave") return Camera.ToScreen(Duel.Session.Stage.PileOf(0, CardLocation.Grave)!.Zone.Center)!.Value;
        var index = thing[^1] - '0';
        CardPlace? place = thing[..^1] switch { "mine" => Mine(index), "theirs" => Theirs(index), "spell" => Spell(index), "hand" => Hand(index), _ => null };
        if (place is { } at) return Camera.ToScreen(Duel.Session.Table.PositionOf(Duel.Session.Setup.ToGps(at)))!.Value;
        var node = Duel.Game.Program.Tree.Root.Subtree().LastOrDefault(node => node.ActiveInTree && (node.Name == thing || node.Get<Label>()?.Text == thing));
        Assert.True(node is not null,
            $"There is no {thing} in {Duel.Session.currentMessage}, with the popup {Duel.Hud.currentPopup?.GetType().Name}. "
            + $"{string.Join(" ", Duel.Game.Notices)}");
        return node.Rect!.ToScreen(node.Rect.Area.Center)!.Value;
    }

    private void Drag(Vector2[] way, MouseButton button)
    {
        var user = Duel.Game.User;
        user.MovePointer(way[0]);
        Duel.Step();
        user.SetMouse(button, true);
        Duel.Step();
        foreach (var point in way.Skip(1))
        {
            user.MovePointer(point);
            Duel.Step();
        }
        Duel.Step();
        user.SetMouse(button, false);
        Duel.Step();
    }
}
