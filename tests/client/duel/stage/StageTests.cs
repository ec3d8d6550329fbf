using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Space;
using Corvane3.Rules.Messages;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

public sealed class StageTests : IDisposable
{
    private readonly StagedGame game = new();

    public StageTests() => game.Begin();

    private DuelBGManager Stage => game.Stage;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Piles_show_their_count_and_only_a_face_up_top_card()
    {
        game.Play(StagedGame.MoveOf(CardLocation.Deck, 39, CardLocation.Grave, 0));
        game.Play(StagedGame.MoveOf(CardLocation.Deck, 38, CardLocation.Removed, 0, CardPosition.FaceDownAttack));
        game.Play(StagedGame.MoveOf(CardLocation.Deck, 37, CardLocation.Extra, 5, CardPosition.FaceUpDefence));
        game.Wait(2);

        CardLocation[] piles = [CardLocation.Deck, CardLocation.Grave, CardLocation.Removed, CardLocation.Extra];
        Assert.Equal([(37, 0), (1, StagedGame.Code), (1, 0), (6, StagedGame.Code)], piles.Select(pile => Shown(0, pile)));
        Assert.Equal([(40, 0), (0, 0), (0, 0), (5, 0)], piles.Select(pile => Shown(1, pile)));

        game.Click(Stage.PileOf(0, CardLocation.Grave)!.Zone.Center);
        Assert.True(game.Program.kelcore.GetUI<KelCoreUI>()!.CardList.showing);

        game.Session.Cards.GCS_Get(new GPS(0, CardLocation.Grave, 0))!.AddButton(0, "", ButtonType.Activate);
        game.Session.Controls.Advice.Read(inBattle: false, canGoOn: true, inPuzzle: false, good: null);
        Stage.ShowBgHint();
        Assert.Equal([false, true, false, false], piles.Select(pile => Stage.PileOf(0, pile)!.IsHinted));

        (int, int) Shown(int side, CardLocation pile) => (Stage.PileOf(side, pile)!.Count, Stage.PileOf(side, pile)!.TopCode);
    }

    [Fact]
    public void The_rehearsal_on_another_thread_comes_to_its_end_without_a_sound()
    {
        game.Heard.Take();
        var rehearsal = Task.Run(() => Rehearsal.Play(game.Program.Tree, CancellationToken.None));
        game.Until(() => rehearsal.IsCompleted);
        Assert.Null(rehearsal.Exception);
        var heard = game.Heard.Take().Split(' ', StringSplitOptions.RemoveEmptyEntries);
        Assert.All(heard, sound => Assert.StartsWith("SE_MATE", sound)); // companions get bored if it takes long
        Assert.Equal((0, 0), (CameraManager.DuelOverlay2DCount, CameraManager.DuelOverlay3DCount));
    }

    [Fact]
    public void The_phase_plate_names_the_step_of_a_battle()
    {
        game.Play(new NewTurn(0));
        game.Play(new NewTurn(1));
        (Package Told, string Step)[] steps =
        [
            (Package.Of(new NewPhase(DuelPhase.BattleStep)), "Battle Step"),
            (Package.Of(new NewPhase(DuelPhase.Damage)), "Damage Step"),
            (Package.Of(new NewPhase(DuelPhase.DamageCal)), "Damage Calculation"),
            (new Package(GameMessage.DamageStepStart), "Damage Step"),
            (new Package(GameMessage.DamageStepEnd), "End of the Damage Step"),
            (new Package(GameMessage.Waiting), "Opponent is playing…"),
            (new Package(GameMessage.DamageStepStart), "Damage Step"),
            (Package.Of(new NewPhase(DuelPhase.Main2)), "Opponent is playing…"),
        ];
        foreach (var (told, step) in steps)
        {
            game.Program.kelcore.AddPackage(told);
            game.Wait(1);
            Assert.Contains(step, Stage.PhaseButton!.Node.GetInChildren<Label>().Select(label => label.Text));
        }
    }

    [Fact]
    public void The_phase_plate_tells_the_turn_and_offers_the_allowed_phases_until_the_prompt_closes()
    {
        var plate = Stage.PhaseButton!;
        var chosen = new List<DuelPhase>();
        plate.Clicked += chosen.Add;
        game.Play(new NewTurn(0));
        game.Play(new NewTurn(1));
        game.Play(new NewPhase(DuelPhase.BattleStep));
        Assert.Superset(new HashSet<string> { "Opponent's Turn", "Turn 2", "Battle Phase" }, Texts());
        Assert.Empty(plate.Choices);

        game.Play(new NewTurn(0));
        game.Play(new NewPhase(DuelPhase.Main1));
        game.Session.Dispatcher.prompts = null;
        game.Send(new SelectYesNo(0, 0));
        game.Until(() => game.Session.IsPromptOpen);
        plate.battlePhase = plate.endPhase = true;
        game.Wait(0.1);
        foreach (var choice in plate.Choices.ToList())
        {
            game.Click(choice.Transform.WorldPosition + choice.Node.Get<HitBox>()!.Center);
            game.Wait(UserInput.DoubleClickSeconds);
        }
        Assert.Equal([DuelPhase.BattleStart, DuelPhase.End], chosen);
        Assert.Superset(new HashSet<string> { "Your Turn", "Main Phase 1", "Battle", "End Turn" }, Texts());

        game.Session.SendReturn(0);
        game.Until(() => game.Session.IsIdle);
        Assert.False(plate.CanChangePhase);
        game.Wait(3);
        Assert.Contains("Waiting for the server…", Texts());

        game.Program.kelcore.AddPackage(new Package(GameMessage.Waiting));
        game.Wait(1);
        Assert.Contains("Opponent is deciding…", Texts());

        plate.SetShown(false);
        plate.SetShown(true);
        Assert.Equal(0, plate.Node.GetInChildren<CanvasGroup>().First().Opacity); // it fades in, without a flash before

        HashSet<string> Texts() => [.. plate.Node.GetInChildren<Label>().Select(label => label.Text)];
    }

    [Theory]
    [InlineData(0, 0.3)] // a slow frame
    [InlineData(0.6, 0.1)] // a slow answer, for which the player did not wait
    public void Another_click_on_a_phase_does_not_go_through_the_next(double delay, double pause)
    {
        var plate = Stage.PhaseButton!;
        var chosen = new List<DuelPhase>();
        plate.Clicked += phase =>
        {
            chosen.Add(phase);
            plate.battlePhase = false;
        };
        plate.battlePhase = true;
        game.Wait(0.1);
        ClickNext();
        game.Wait(delay);
        plate.main2Phase = true;
        game.Wait(pause);
        ClickNext();
        Assert.Equal([DuelPhase.BattleStart], chosen);
        game.Wait(UserInput.DoubleClickSeconds);
        ClickNext();
        Assert.Equal([DuelPhase.BattleStart, DuelPhase.Main2], chosen);

        void ClickNext() => game.Click(plate.Choices.First().Transform.WorldPosition + plate.Choices.First().Node.Get<HitBox>()!.Center);
    }

    [Fact]
    public void The_partners_turn_is_called_so_and_runs_on_the_near_clock()
    {
        game.Setup.isTag = true;
        game.Play(new Start(0, false, 5, 8000, 8000, 40, 5, 40, 5));
        game.Program.kelcore.AddPackage(Package.Of(new TagSwap(0, 40, 0, 0, [], [])));
        var clocks = new List<(int, int)>();
        game.Session.ClockStarted += (side, seconds) => clocks.Add((side, seconds));
        game.Program.kelcore.StocMessage_TimeLimit(new Net.FromServer.TimeLimit(0, 90));
        game.Program.kelcore.AddPackage(new Package(GameMessage.Waiting));
        game.Play(new NewTurn(0));
        game.Wait(0.1);

        Assert.Equal([(0, 90)], clocks);
        var texts = Stage.PhaseButton!.Node.GetInChildren<Label>().Select(label => label.Text).ToHashSet();
        Assert.Superset(new HashSet<string> { "Your Partner's Turn", "Your partner is playing…" }, texts);
    }

    [Fact]
    public void A_mat_wears_with_the_life_points_and_is_fresh_for_the_next_game()
    {
        var cloth = Stage.Sides[0].Mat.Node.GetInChildren<MatCloth>().Single();
        foreach (var (side, loss, near, far) in ((int, int, int, int)[])[(0, 2000, 1, 1), (0, 1, 2, 1), (1, 7000, 2, 4)])
        {
            game.Play(new Damage(side, loss));
            Assert.Equal((near, far), (Stage.bgPhase0, Stage.bgPhase1));
        }
        Assert.Equal(["SE_FIELD_MAT001_PHASE1_P", "SE_FIELD_MAT001_PHASE3_P"],
            game.Heard.Take().Split(' ').Where(sound => sound.StartsWith("SE_FIELD_MAT001_PHASE", StringComparison.Ordinal)));

        Stage.ShowBGEnd(KelCore.DuelResult.Lose);
        game.Wait(1.5);
        Assert.True(cloth.Tint.R < 0.6f);

        game.Play(new Start(0, false, 5, 8000, 8000, 40, 5, 40, 5));
        Assert.Equal((1, 1, Loop.Rgba.White), (Stage.bgPhase0, Stage.bgPhase1, cloth.Tint));

        // Who comes back to a running duel finds the wear that it has brought.
        game.Play(new ReloadField(5, new FieldSide(5999, 30, 5, 0, 0, 5, 0), new FieldSide(1000, 30, 5, 0, 0, 5, 0)));
        Assert.Equal((2, 4), (Stage.bgPhase0, Stage.bgPhase1));
    }

    [Fact]
    public void Grave_and_stand_tremble_with_their_mat_and_the_other_mat_answers()
    {
        game.Wait(2); // the light of the opening has gone round
        var (own, other) = (Stage.Sides[0], Stage.Sides[1].Mat.Node.FindPath("Half/Opening")!);
        Assert.False(other.Active);
        game.Program.kelcore.AddPackage(Package.Of(new Damage(0, 2001)));
        game.Until(() => own.Grave.Node.Transform.Position.X != 0 && own.Stand!.Node.Transform.Position.X != 0 && other.Active);

        game.Wait(2);
        Assert.Equal((0f, 0f, false), (own.Grave.Node.Transform.Position.X, own.Stand!.Node.Transform.Position.X, other.Active));
    }

    [Fact]
    public void The_clock_runs_in_real_time_and_only_the_own_one_can_be_paused()
    {
        var text = Stage.timerHandler!.Node.GetInChildren<Label>().Single();
        game.Program.TimeScale = 2;
        foreach (var (side, seconds, expected) in ((int, int, string)[])[(0, 180, "180"), (1, 180, "179"), (1, 1, "0")])
        {
            Stage.SetTimeLimit(side, seconds);
            Stage.PauseTime();
            game.Wait(1.5);
            Assert.Equal(expected, text.Text);
        }

        // The server's clock does not wait for a hitch.
        Stage.SetTimeLimit(0, 60);
        game.Program.Tree.Loop.Step(0.25, 20);
        Assert.Equal("40", text.Text);
    }

    [Fact]
    public void A_pendulum_summon_shows_the_left_and_the_right_scale_for_four_seconds()
    {
        foreach (var (left, right) in ((int, int)[])[(12, 3), (5, 0)])
        {
            var scale = new GameCard(new GPS(0, CardLocation.SpellZone, 0));
            scale.SetCode(StagedGame.Code);
            (scale.data.LScale, scale.data.RScale) = (left, right);
            game.Session.State.cardsBeTarget.Add(scale);
        }
        var before = Stage.Root.Children.ToList();
        var summon = Stage.PlaySummonPendulum();
        game.Wait(3.9);
        Assert.Equal(["12", "0"], Stage.Root.Find("SummonPendulum01")!.GetInChildren<Label>().Take(2).Select(label => label.Text));
        game.Wait(0.3);
        Assert.True(summon.IsCompletedSuccessfully);
        Assert.Empty(Stage.Root.Children.Except(before));
    }

    [Fact]
    public void Banners_hold_the_duel_for_half_a_second_at_most_and_lines_go_with_the_next_press()
    {
        Assert.True(Stage.ShowTurnChangeBanner(0).IsCompleted); // the first turn
        Assert.True(Stage.ShowPhaseBanner(0, DuelPhase.DamageCal).IsCompleted);
        var banner = Stage.ShowPhaseBanner(1, DuelPhase.Standby);
        game.Wait(0.3);
        Assert.False(banner.IsCompleted);
        game.Wait(0.3);
        Assert.True(banner.IsCompleted);
        Assert.Contains("SE_PHASE_OPP_STANDBY", game.Heard.Take());

        Stage.ShowTargetLines(Vector3.Zero, [new GameCard(new GPS(0, CardLocation.Hand, 0)), new GameCard(new GPS(1, CardLocation.MonsterZone, 0))]);
        var line = Assert.Single(Stage.Root.Children, node => node.Name == "fxp_target_arrow_001");
        Assert.Equal(new Vector3(17.2f, 1, 9.51f), line.GetInChildren<Ribbon>().First().Points[^1]);
        game.Click(Vector3.Zero);
        Assert.True(line.IsDestroyed);

        var table = Stage.Root.Children.ToList();
        Assert.False(Stage.ShowPhaseBanner(1, DuelPhase.End).IsCompleted);
        game.Program.kelcore.OnExit();
        game.Wait(0.1);
        Assert.Empty(Stage.Root.Children.Except(table));
    }
}
