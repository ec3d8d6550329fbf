using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Duel;

/// <summary>
/// Plays what every duel shows on another thread, in an invisible scene. That compiles its code, paints its pictures and has the graphics driver build its
/// programs, which would otherwise cost frames at the first summon and the first attack.
/// </summary>
internal static class Rehearsal
{
    private const int Frames = 6, FramesPerPicture = 3, Side = 16;
    private const double FrameSeconds = 0.3;

    /// <summary>The effects to prepare, in the order in which a duel needs them.</summary>
    private static readonly string[] Effects =
    [
        "DuelMain01Phase_near", "InlayTrail", "LightLooks", "fxp_bff_active_001", "fxp_somldg_Hand_001", "FieldCardChangeIconAttack", "fxp_som_mgctrpfld_001",
        "fxp_atk_select_arrow_001", "fxp_atkdak_S1_001", "fxp_hitdak_S1_001", "fxp_cardbrk_bff_001", "fxp_grave_brksol_trail_001", "ChainSpot",
        "fxp_dithit_near_001", "fxp_sacrifice_rls_001", "fxp_somldg_Advance_S1_001", "fxp_somldg_Advance_S1imp_001", "FieldCardChangeIconDefense",
        "fxp_somldg_Special_S1_001", "fxp_somldg_Special_S1imp_001", "fxp_card_decide_001", "fxp_cardparm_up_001", "fxp_cardparm_down_001",
        "FusionTrailFieldCard01",
    ];

    /// <summary>What is only built and painted: playing, it would be heard, or take the cameras of the game.</summary>
    private static readonly string[] Scenes =
    [
        "DuelTurnChange01", "DuelDirectAtk00", "SummonFusion", "SummonSynchro", "SummonXYZ", "SummonLink", "SummonRitual", "DuelChainStack01",
        "DuelChainResolve01",
    ];

    private static readonly Texture Unseen = Texture.Scratch(Side, Side);

    private static int isBegun;

    /// <summary>Prepares the effects, once in a run of the program. The packs of the duel have to be open.</summary>
    public static void Begin(CancellationToken token)
    {
        var game = Program.instance.Tree;
        if (Interlocked.Exchange(ref isBegun, 1) == 0) Task.Run(() => Play(game, token), token).Forget();
    }

    /// <param name="game">The game's own scene, which draws the effects unseen.</param>
    internal static void Play(SceneTree game, CancellationToken token)
    {
        using var loop = FrameLoop.CreateManual();
        using var tree = new SceneTree(loop) { Views = game.Views };
        try
        {
            var picture = new SpacePicture(SetUpCamera(tree.Root));
            DrawPictures(game, token);
            ShowLabels(tree.Root);
            foreach (var effect in Effects)
            {
                token.ThrowIfCancellationRequested();
                var node = DuelEffects.Make(effect, tree.Root);
                Paint(node);
                for (var i = 0; i < Frames; i++)
                {
                    loop.Step(FrameSeconds);
                    if (i % FramesPerPicture != 0) continue;
                    picture.Refresh();
                    Draw(new DrawPass(picture.List), game, token);
                }
                if (node.Alive()) node.DestroyNow();
            }
            foreach (var table in (string[])["summons", "cardEffects", "finalAttacks"]) _ = SceneTable.Load(table);
            foreach (var scene in Scenes)
            {
                token.ThrowIfCancellationRequested();
                Paint(DuelEffects.Make(scene));
            }
        }
        catch (Exception failure) when (token.IsCancellationRequested && failure is not OperationCanceledException)
        {
            throw new OperationCanceledException("The duel ended meanwhile.", failure, token);
        }
    }

    /// <summary>Sees the middle of the table as the duel's own camera does.</summary>
    private static Camera SetUpCamera(Node root)
    {
        var place = new Node("Camera", root).Transform;
        (place.Position, place.Angles) = (CameraManager.mainCameraDefaultPosition, CameraManager.mainCameraDefaultAngle);
        var camera = place.Node.Add<Camera>();
        (camera.Angle, camera.Background) = (30, Rgba.Black);
        return camera;
    }

    /// <summary>
    /// Draws pictures in the interface and on the table as both show them: in their own color or not, pixel by pixel or not, over what lies behind or
    /// hiding it.
    /// </summary>
    private static void DrawPictures(SceneTree game, CancellationToken token)
    {
        var area = new Rect(0, 0, Side, Side);
        var list = new DrawList();
        list.Fill(area, new Rgba(0, 0, 0, 0.5f));
        foreach (var background in (SKColor[])[SKColors.White, SKColors.Transparent])
            foreach (var keepsPixels in (bool[])[true, false])
            {
                var picture = Texture.Paint("look", Side, Side, canvas => canvas.Clear(background));
                picture.KeepsPixels = keepsPixels;
                foreach (var tint in (Rgba[])[Rgba.White, Rgba.Black]) list.Quad(area, picture, Rect.Unit, tint);
            }
        var view = Projection.Flat(area);
        var table = new SpaceList { Background = Rgba.Black, View = view };
        table.Steps.Add(new TransparentStep(list, 0, 0));
        Draw(new DrawPass(list, view), game, token);
        Draw(new DrawPass(table), game, token);
    }

    /// <summary>Waits until a frame of the game has drawn the pass.</summary>
    private static void Draw(DrawPass pass, SceneTree game, CancellationToken token)
    {
        var drawn = new TaskCompletionSource();
        pass.Target = Unseen;
        game.Loop.Post(() =>
        {
            game.Guests.Add(pass);
            game.Loop.Post(() =>
            {
                game.Guests.Remove(pass);
                drawn.TrySetResult();
            });
        });
        drawn.Task.Wait(token);
    }

    private static void ShowLabels(Node root)
    {
        foreach (var race in Enum.GetValues<CardRace>()) _ = TextureManager.GetCardRaceIcon((long)race).Texture.Pixels; // paints it
        var zone = new GPS(0, CardLocation.MonsterZone, 2, CardPosition.FaceUpAttack);
        _ = InlayTrails.Route(new GPS(0, CardLocation.Hand, 0), zone);
        if (DuelEffects.Make("DuelCardLabel", root).Get<CardLabel>() is not { } label) return; // a damaged pack lacks it
        foreach (var attribute in Enum.GetValues<CardAttribute>())
        {
            if (!int.IsPow2((int)attribute)) continue;
            var card = new Card { Type = (int)(CardType.Monster | CardType.Effect), Attribute = (int)attribute, Race = 1, Level = 4, Attack = 1000 };
            label.Show(LabelValues.Of(card, zone, masterRule: 5, materials: 0, counter: default, isDetailed: true));
            Paint(label.Node);
        }
    }

    /// <summary>Waits on another thread than that of the loop, which stands still meanwhile.</summary>
    private static void Paint(Node node) => Task.Run(() => ABLoader.PaintAsync(node)).GetAwaiter().GetResult();
}
