using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Duel;

/// <summary>
/// Plays what every duel shows on another thread, in an invisible scene. That compiles its code and paints its pictures, which would otherwise cost frames at
/// the first summon and the first attack.
/// </summary>
internal static class Rehearsal
{
    private const int Frames = 6;
    private const double FrameSeconds = 0.3;

    /// <summary>The effects to prepare, in the order in which a duel needs them.</summary>
    private static readonly string[] Effects =
    [
        "DuelMain01Phase_near", "InlayTrail", "fxp_bff_active_001", "fxp_somldg_Hand_001", "FieldCardChangeIconAttack", "fxp_som_mgctrpfld_001",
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

    private static int isBegun;

    /// <summary>Prepares the effects, once in a run of the program. The packs of the duel have to be open.</summary>
    public static void Begin(CancellationToken token)
    {
        if (Interlocked.Exchange(ref isBegun, 1) == 0) Task.Run(() => Play(token), token).Forget();
    }

    internal static void Play(CancellationToken token)
    {
        using var loop = FrameLoop.CreateManual();
        using var tree = new SceneTree(loop);
        try
        {
            ShowLabels(tree.Root);
            foreach (var effect in Effects)
            {
                token.ThrowIfCancellationRequested();
                var node = DuelEffects.Make(effect, tree.Root);
                Paint(node);
                for (var i = 0; i < Frames; i++) loop.Step(FrameSeconds);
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
