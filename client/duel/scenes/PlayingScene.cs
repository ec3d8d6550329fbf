using System.Numerics;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using LumoSystem.Effect;

namespace Corvane3.Duel;

/// <summary>A template of the duel pack while it plays. Parts that it lacks are skipped, and disposing removes it however the scene ends.</summary>
internal sealed class PlayingScene : IDisposable
{
    private readonly DuelSession session;

    public PlayingScene(DuelSession session, string template)
    {
        this.session = session;
        Node = DuelEffects.Make(template, session.Stage.Root);
        Director = Node.GetOrAdd<Director>();
        Node.Get<ScreenEffect>()?.Setup(); // by itself it would take a frame, in which the table's camera shows the scene
    }

    public Node Node { get; }

    public Director Director { get; }

    public bool IsPlaying => Director.Alive() && Director.IsPlaying;

    public Node? Part(string name) => Node.Subtree().FirstOrDefault(node => node.Name == name);

    public void ShowCards(IReadOnlyList<int> codes) => Node.GetInChildren<CardFormation>(inactive: true).FirstOrDefault()?.Show(codes);

    public Task WaitAsync(double until = double.PositiveInfinity) => Director.WaitToTimeAsync(until, token: session.Token);

    public void Dispose()
    {
        if (Node.Alive()) Node.Destroy();
    }

    /// <summary>Where a card on the table covers the same pixels as a card in the middle of a flat scene.</summary>
    public static Vector3 PositionBehind(SceneCard card)
    {
        var cameras = Program.instance.camera_!;
        var share = card.Height / cameras.cameraDuelOverlay2D.Height;
        var distance = CardGeometry.Size.Y / (2 * share * MathF.Tan(float.DegreesToRadians(cameras.cameraMain.Angle / 2)));
        return cameras.cameraMain.Transform.ToWorld(new(0, 0, distance));
    }
}
