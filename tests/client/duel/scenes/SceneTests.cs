using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

public sealed class SceneTests : IDisposable
{
    private readonly TestDuel duel = new(KelCore.Condition.Watch);

    public SceneTests() => duel.Open();

    private Node Root => duel.Session.Stage.Root;

    private CameraManager Cameras => duel.Game.Program.camera_!;

    public void Dispose() => duel.Dispose();

    [Fact]
    public void Each_scene_plays_with_its_cards_and_leaves_nothing_behind()
    {
        (string Act, string Scene, int Cards)[] cases =
        [
            ("fusion:10", "SummonFusion", 9), ("synchro:7:far", "SummonSynchro", 7), ("xyz:1", "SummonXYZ", 2), ("link:8", "SummonLink", 9),
            ("ritual:2", "SummonRitual", 3), ("chain:2", "DuelChainStack01", 2), ("chain:6", "DuelChainStack02", 4),
            ("effect:12580477", "Ef04343_Far", 0), ("effect:12580477:far", "Ef04343_Near", 0), ("effect:59438930", "Ef11708", 1),
            ("effect:40366667", "Ef20555", 0), ("effect:63166096", "Ef03434", 1), ("attack:89631141:far", "FinalAttackFrostShot", 0),
            ("attack:10000000", "FinalAttackStoneHit", 0), ("win:25", "SpecialWinCommonCard", 3), ("win:16:far", "SpecialWin33396948", 5),
        ];
        foreach (var (act, name, cards) in cases)
        {
            var scene = PlayUntil(act, name);
            Assert.Equal((act, cards), (act, scene.GetInChildren<SceneCard>(inactive: true).Count(card => card.Code > 0)));
            Finish();
            Assert.False(scene.Alive(), act);
            AssertAtRest();
        }
    }

    [Fact]
    public void Every_row_names_templates_that_exist()
    {
        var library = duel.Game.Program.Library;
        var effects = SceneTable.Load("cardEffects").CardEffects.SelectMany(row => new[] { row.Effect, row.FarEffect, row.ColumnEffect, row.ColumnMark });
        var attacks = SceneTable.Load("finalAttacks").FinalAttacks.SelectMany(row => new[] { "CardSet", "Shot", "Hit" },
            (row, part) => $"FinalAttack{row.Look}{part}");
        var others = SceneTable.Load("summons").Summons.Select(row => row.Scene).Concat(SceneTable.Load("specialWins").SpecialWins.Select(row => row.Scene));
        Assert.All(effects.Concat(attacks).Concat(others).OfType<string>(), name => Assert.True(library.Has($"duel/{name}"), name));
    }

    [Fact]
    public void Click_skips_a_summon_to_its_strike()
    {
        var scene = PlayUntil("fusion:2", "SummonFusion");
        duel.Game.Wait(0.1);
        duel.Game.User.SetMouse(MouseButton.Left, true);
        duel.Game.Wait(0.1);
        Assert.Equal((false, true), (scene.Find("Materials")!.Active, scene.Find("DummyCard")!.Active));
    }

    [Fact]
    public void Resolving_link_is_on_top_and_on_its_own_side()
    {
        var scene = PlayUntil("chain:3", "DuelChainResolve02");
        var slots = scene.GetInChildren<ChainSlot>().Select(slot => (slot.Node.GetInChildren<SpaceText>().First().Text, IsFar: slot.Transform.Position.X > 0));
        Assert.Equal([("2", true), ("1", false)], slots);
    }

    [Fact]
    public void Staging_that_waits_for_a_move_ends_with_its_chain()
    {
        var script = new ShowScript("effect:63166096");
        script.Scene.RemoveAll(package => package.Id == GameMessage.Move);
        script.Setup.Concat(script.Scene).ToList().ForEach(duel.Core.AddPackage);
        duel.RunUntil(() => duel.Session.Stage.CardEffects.StagesNextMove);
        Finish();
        Assert.False(duel.Session.Stage.CardEffects.StagesNextMove);
    }

    /// <param name="isSkipped">The player goes on to the end of the duel.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Trap_that_was_set_in_an_earlier_turn_marks_its_column_until_the_turn_ends(bool isSkipped)
    {
        const int trap = 10045474;
        var (set, target) = (new CardPlace(0, CardLocation.SpellZone, 2, CardPosition.FaceDownAttack),
            new CardPlace(1, CardLocation.MonsterZone, 0, CardPosition.FaceUpAttack));
        duel.Start();
        duel.Send(new Move(trap, new(0, CardLocation.Deck, 0), set, 0));
        duel.Send(new Move(200120, new(1, CardLocation.Deck, 0), target, 0));
        duel.Send(new NewTurn(1));
        duel.Send(new PosChange(trap, set, CardPosition.FaceUpAttack));
        duel.Send(new Chaining(trap, set, default, 0, 1));
        duel.Send(new BecomeTarget([target]));
        duel.Send(new ChainSolving(1));
        Finish();
        Assert.Equal(4, Root.Children.Count(node => node.Name == "fxp_13631_Area_Loop"));
        if (isSkipped) duel.Session.GoToTurn(int.MaxValue);
        duel.Send(new NewTurn(0));
        if (isSkipped) duel.Send(new Win(0, 1));
        Finish();
        Assert.Null(Root.Find("fxp_13631_Area_Loop"));
    }

    [Fact]
    public void Summon_scene_without_materials_lands_its_card()
    {
        duel.Start();
        var move =
            duel.State.Apply(
                Package.Of(new Move(215160, new(0, CardLocation.Extra, 0), new(0, CardLocation.MonsterZone, 2, CardPosition.FaceUpAttack), 0))).Moves[0];
        var scene = duel.Session.Stage.Summons.PlaySummonTimelineAsync(move, []);
        duel.RunUntil(() => scene.IsCompletedSuccessfully);
        Assert.Equal(duel.Session.Table.PositionOf(move.To), duel.Session.Table.ViewOf(move.Card).Position);
    }

    [Fact]
    public void Damage_comes_with_the_hit_and_slow_motion_yields_to_a_chosen_speed()
    {
        PlayUntil("attack:74677422", "FinalAttackCoalHit");
        duel.Game.Wait(0.1);
        Assert.True(duel.State.life1 == 0 && duel.Game.Program.TimeScale < 0.2f);
        duel.Hud.OnAcc();
        var chosen = duel.Game.Program.TimeScale;
        Finish();
        Assert.Equal(chosen, duel.Game.Program.TimeScale);
    }

    [Fact]
    public void Lethal_attack_that_turns_to_another_target_is_no_final_blow_any_more()
    {
        var script = new ShowScript("attack:89631139");
        script.Setup.Append(script.Scene[0]).ToList().ForEach(duel.Core.AddPackage);
        duel.CatchUp();
        Assert.Equal((true, false), (duel.Session.Stage.IsFinalBlow(), duel.Session.Stage.PhaseButton!.Node.Active));

        var blocker = new CardPlace(1, CardLocation.MonsterZone, 0, CardPosition.FaceUpDefence);
        duel.Send(new Move(200120, new(1, CardLocation.Deck, 0), blocker, 0));
        duel.Send(script.Scene[0].Read<Attack>() with { Target = blocker });
        duel.CatchUp();
        Assert.Equal((false, true), (duel.Session.Stage.IsFinalBlow(), duel.Session.Stage.PhaseButton.Node.Active));
    }

    [Fact]
    public void Paused_replay_that_goes_back_from_a_lethal_attack_has_its_phase_plate_again()
    {
        var script = new ShowScript("attack:89631139");
        duel.Core.FlushPackages([.. script.Setup, script.Scene[0]]);
        duel.CatchUp();
        Assert.True(duel.Session.Stage.IsEnding);
        duel.Hud.OnStop();
        duel.Session.GoToTurn(1);
        duel.Game.Wait(1);
        Assert.Equal((1, true), (duel.State.turns, duel.Session.Stage.PhaseButton!.Node.Active));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void Attack_that_was_answered_with_life_points_gets_no_final_scene(int gain, bool isFinal)
    {
        var script = new ShowScript("attack:89631139");
        script.Setup.Append(script.Scene[0]).Append(Package.Of(new Recover(1, gain))).Append(script.Scene[1]).ToList().ForEach(duel.Core.AddPackage);
        var scenes = 0;
        duel.RunUntil(() =>
        {
            scenes += Root.Subtree().Count(node => node.Name == "FinalAttackFrostShot");
            return duel.Session.IsIdle;
        });
        Assert.Equal(isFinal, scenes > 0);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Attack_leaves_nothing_on_the_table_when_somebody_surrenders_or_its_damage_step_ends_before_it_strikes(bool isGivenUp)
    {
        var script = new ShowScript("attack:89631139");
        script.Setup.Append(script.Scene[0]).ToList().ForEach(duel.Core.AddPackage);
        duel.CatchUp();
        if (isGivenUp) duel.Send(new Win(0, (int)WinReason.Surrender));
        else duel.Core.AddPackage(new Package(GameMessage.DamageStepEnd));
        Finish();
        Assert.Equal((false, false), (duel.Session.Stage.IsFinalBlow(), Root.Find("fxp_atk_select_arrow_001")!.Active));
    }

    [Theory]
    [InlineData("attack:46986414", "FinalAttackRuneShot")]
    [InlineData("ritual:1", "Cut-in")]
    public void Leaving_midway_gives_the_cameras_back(string act, string scene)
    {
        var loading = CutinViewer.CacheCutin(200180);
        WaitUntil(() => loading.IsCompletedSuccessfully, duel.Step);
        PlayUntil(act, scene);
        duel.Core.OnExit();
        WaitUntil(() => duel.Game.Program.container_3D.Children.Count == 0, duel.Step);
        AssertAtRest();
    }

    [Fact]
    public void Last_list_with_the_code_or_alias_decides_the_final_attack()
    {
        Assert.Equal(DuelBGManager.FinalAttackType.Normal, DuelBGManager.FinalAttackOf(CardsManager.Get(200120)));
        Settings.Data.FinalAttackCard10000020.Add(89631139);
        Assert.Equal(DuelBGManager.FinalAttackType.Card10000020, DuelBGManager.FinalAttackOf(CardsManager.Get(89631141)));
    }

    [Fact]
    public void Cut_ins_follow_the_switch_of_the_mode_and_play_one_at_a_time()
    {
        Assert.Equal((true, false), (CutinViewer.CutinExist(200260), CutinViewer.CutinExist(200120)));
        var first = CutinViewer.Play(200260, 0);
        Assert.True(CutinViewer.Play(211300, 1).IsCompletedSuccessfully);
        WaitUntil(() => first.IsCompletedSuccessfully, duel.Step);
        Config.Set(ModeOptions.Cutin.In(DuelMode.Watch), false);
        Assert.False(CutinViewer.CutinExist(200260));
    }

    private Node PlayUntil(string act, string name)
    {
        var script = new ShowScript(act);
        script.Setup.ForEach(duel.Core.AddPackage);
        Finish();
        script.Scene.ForEach(duel.Core.AddPackage);
        Node? found = null;
        WaitUntil(() => (found = Find()) is not null || duel.Session.IsIdle, duel.Step);
        Assert.True(found is not null, $"{act} shows no {name}");
        return found;

        Node? Find() => Root.Subtree().Concat(duel.Game.Program.container_2D.Children).FirstOrDefault(node => node.Name == name);
    }

    private void Finish()
    {
        WaitUntil(() => duel.Session.IsIdle, () => duel.Game.Program.Tree.Loop.Step(0.05));
        duel.Game.Wait(2.1);
    }

    private void AssertAtRest()
    {
        Assert.Equal((0, 0, 0), (CameraManager.DuelOverlay2DCount, CameraManager.DuelOverlayEffect2DCount, CameraManager.DuelOverlay3DCount));
        Assert.Equal((1, false, false), (duel.Game.Program.TimeScale, CameraManager.overlaySticking, CutinViewer.playing));
        Assert.Equal(CameraManager.mainCameraDefaultPosition, Cameras.cameraMain.Transform.Position);
    }
}
