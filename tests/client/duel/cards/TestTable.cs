using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Engine.Space;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Client;

/// <summary>A card table over a real duel state with two decks of 20 cards, without stage, HUD or message loop.</summary>
internal sealed class TestTable : IDisposable
{
    public const int Code = 4711;

    public TestTable(bool hasTemplates = true)
    {
        Game.Program.AddCameras();
        Cameras.Initialize();
        Cameras.ShiftTo3D();
        Cameras.cameraMain.Angle = 30;
        Cameras.cameraMain.Node.GetOrAdd<Picker>();
        Game.Ui.Node.Active = false;
        if (hasTemplates) Game.Loop.Await(ABLoader.CacheAetherfallBundles());
        Table = CardTable.Create(Game.Tree.Root, Session, Cameras);
        Apply(new Start(0, false, 5, 8000, 8000, 20, 0, 20, 0));
    }

    public TestGame Game { get; } = new();

    public DuelSession Session { get; } = new(new DuelSetup());

    public CardTable Table { get; }

    public CameraManager Cameras => Game.Program.camera_!;

    public StateChange Apply<T>(T message) where T : IMessage<T> => Session.State.Apply(Package.Of(message));

    /// <summary>Takes a card from a deck and settles it at a place.</summary>
    public CardView Put(CardPlace place, int code = Code)
    {
        var card = Apply(new Move(code, new(place.Controller, CardLocation.Deck, 0), place, 0)).Moves[0].Card;
        Session.Settle();
        Game.Loop.Step();
        return Table.ViewOf(card);
    }

    public Task Move(CardPlace from, CardPlace to, MoveReason reason = 0) => Table.MoveAsync(Apply(new Move(Code, from, to, (int)reason)).Moves[0]);

    /// <summary>Steps until the task has ended, and returns the game time that this took.</summary>
    public double Time(Task animation)
    {
        var start = Game.Loop.Clock.Time;
        for (var frame = 0; frame < 600 && !animation.IsCompleted; frame++) Game.Loop.Step();
        Assert.True(animation.IsCompletedSuccessfully);
        return Game.Loop.Clock.Time - start;
    }

    public void Dispose() => Game.Dispose();
}
