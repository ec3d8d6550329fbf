using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Engine.Input;
using Corvane3.Rules.Messages;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

/// <summary>The started game, with the test as the host of its duel screen.</summary>
internal sealed class StagedGame : IDisposable
{
    /// <summary>A card of the shipped database.</summary>
    public const int Code = 200120;

    private readonly StartedGame game = new();

    public StagedGame()
    {
        game.Start();
        Program.Sounds = Heard;
        (Setup.condition, Setup.isFirst) = (KelCore.Condition.Duel, true);
    }

    public Program Program => game.Program;

    public TestFolder Folder => game.Folder;

    public RecordedSounds Heard { get; } = new();

    public DuelSetup Setup => Program.kelcore.Setup;

    public DuelSession Session => Program.kelcore.Session;

    public DuelBGManager Stage => Session.Stage;

    public static Move MoveOf(CardLocation from, int fromIndex, CardLocation to, int toIndex, CardPosition position = CardPosition.FaceUpAttack) =>
        new(Code, new CardPlace(0, from, fromIndex, CardPosition.FaceDownAttack), new CardPlace(0, to, toIndex, position), 0);

    public void Show() => Program.ShiftToServant(Program.kelcore);

    /// <summary>Shows the screen and plays the start of a duel with decks of 40 and extra decks of 5.</summary>
    public void Begin()
    {
        Show();
        Play(new Start(0, false, 5, 8000, 8000, 40, 5, 40, 5));
    }

    public void Send<T>(T message) where T : struct, IMessage<T> => Program.kelcore.AddPackage(Package.Of(message));

    /// <summary>Sends a message and waits until it has been shown.</summary>
    public void Play<T>(T message) where T : struct, IMessage<T>
    {
        Send(message);
        Until(() => Stage.loaded && Session.IsIdle);
        game.Step();
    }

    /// <summary>Leaves, and waits until the curtain has gone.</summary>
    public void Leave()
    {
        Program.kelcore.OnExit();
        Until(() => Program.container_3D.Children.Count == 0 && Program.currentServant!.NeedResponseInput());
        Wait(1.2);
    }

    public void Click(Vector3 point)
    {
        game.User.MovePointer(Program.camera_!.cameraMain.ToScreen(point)!.Value);
        game.Step();
        foreach (var isDown in (bool[])[true, false])
        {
            game.User.SetMouse(MouseButton.Left, isDown);
            game.Step();
        }
    }

    public void Wait(double seconds) => game.Wait(seconds);

    public void Until(Func<bool> condition) => WaitUntil(condition, game.Step);

    public void Dispose() => game.Dispose();
}
