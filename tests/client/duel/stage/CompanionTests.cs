using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Client;

public sealed class CompanionTests : IDisposable
{
    private const int Fusion = 200160;

    private static readonly CardPlace Zone = new(0, CardLocation.MonsterZone, 0, CardPosition.FaceUpAttack);

    private readonly StagedGame game = new();

    private SideMate Near => game.Stage.Sides[0].Mate;

    public void Dispose() => game.Dispose();

    /// <summary>Each step is an event, and after "=" the form that must then be the only visible one.</summary>
    [Theory]
    [InlineData(1000020, "turn battle=1000021 main2=1000020 turn battle=1000020 turn battle=1000021 turn=1000020")]
    [InlineData(1003101, "turn=1003001 summon equip=1003001 fusion=1003101 turn=1003101 back=1003001")]
    [InlineData(1003002, "turn hit:7000=1003002 hurt:4999=1003002 hurt:1=1003102 heal=1003102")]
    [InlineData(1003003, "turn summon battle=1003103 main2 turn=1003103 turn battle hit:100=1003103 direct hit:0 hurt:1=1003103 hit:100=1003003")]
    [InlineData(1003004, "turn summon=1003004 equip=1003104")]
    [InlineData(1003005, "turn=1003005 turn=1003105 turn=1003005")]
    public void The_form_follows_the_duel(int chosen, string steps)
    {
        Begin(chosen);
        foreach (var step in steps.Split(' ').Select(step => step.Split('=')))
        {
            Happen(step[0]);
            if (step is not [_, var form]) continue;
            game.Wait(1);
            game.Until(() => !Near.Premium!.IsTransitioning);
            Assert.Equal($"{step[0]}={form}", $"{step[0]}={string.Join('+', Visible())}");
        }
    }

    [Fact]
    public void A_request_during_a_change_is_served_after_it_and_damage_is_held_back()
    {
        Begin(1000020);
        Near.Premium!.OnNewPhase(isOwnTurn: true, DuelPhase.BattleStart);
        Near.Premium.OnNewPhase(isOwnTurn: true, DuelPhase.End);
        Near.Play(Mate.MateAction.GetDamage);
        List<int> seen = [1000020];
        game.Until(() =>
        {
            Assert.NotEqual("Damage", StateOf(Near));
            if (Assert.Single(Visible()) is var form && form != seen[^1]) seen.Add(form);
            return !Near.Premium.IsTransitioning;
        });
        Assert.Equal([1000020, 1000021, 1000020], seen);
    }

    [Fact]
    public void It_answers_taps_damage_and_the_result()
    {
        Begin(1000002);
        var head = Near.Node.GetInChildren<Corvane3.Engine.Space.SpriteRenderer>().Last().Transform.ToWorld(new Vector3(0, 4, 0));
        game.Click(head);
        game.Until(() => StateOf(Near) == "Tap");
        game.Until(() => StateOf(Near) == "Idle");
        game.Click(head);
        game.Wait(0.1);
        Assert.Equal("Idle", StateOf(Near)); // less than a second after the first

        game.Play(new LpUpdate(0, 9000));
        Assert.Equal("Idle", StateOf(Near));
        game.Send(new Damage(0, 100));
        game.Until(() => StateOf(Near) == "Damage");
        game.Send(new Win(1, 1));
        game.Until(() => StateOf(Near) == "Defeat");
        Assert.Equal("Victory", StateOf(game.Stage.Sides[1].Mate));
    }

    [Fact]
    public void Nothing_is_left_after_leaving_in_a_change_of_form_under_rain_and_a_final_attack()
    {
        Config.Set(ClientOptions.FieldVfx, true);
        Begin(1003004);
        game.Play(WeatherTests.Lay(WeatherTests.Rain, 0));
        game.Play(new Move(89631139, new(0, CardLocation.Deck, 0), Zone, 0));
        game.Play(new Damage(1, 7900));
        Near.Premium!.OnEquipApplied();
        game.Send(new Attack(Zone, default));
        game.Send(new Battle(new(Zone, 3000, 0, 0), default));
        game.Until(() => game.Session.currentMessage == GameMessage.Battle);
        game.Wait(0.3);
        Assert.True(Near.Premium.IsTransitioning);
        game.Leave();
        game.Wait(5);

        var root = game.Program.Tree.Root;
        Assert.Empty(root.GetInChildren<Mate>(inactive: true));
        Assert.Empty(root.GetInChildren<ThemeFader>(inactive: true));
        Assert.Equal((1, 0), (game.Program.TimeScale, CameraManager.DuelOverlay2DCount));
    }

    [Fact]
    public void A_figure_from_a_card_plays_its_timelines_until_it_is_knocked_down()
    {
        Begin(89631139);
        Assert.Equal(Mate.MateType.Starfold, Near.Shown!.type);
        game.Until(() => !Near.Shown.Playing());
        Near.Play(Mate.MateAction.Defeat);
        Assert.True(Near.Shown.Playing());
        game.Until(() => !Near.Shown.Playing());
        Near.Play(Mate.MateAction.Tap);
        Assert.False(Near.Shown.Playing());
    }

    [Theory]
    [InlineData("Tap2", "idle Tap1", "", "Tap1")]
    [InlineData("Change", "idle ChangePreHide", "", "ChangePreHide")]
    [InlineData("Attack", "idle", "big_attack attack", "big_attack")]
    [InlineData("Tap", "idle", "jump long_wait", "jump")]
    [InlineData("Attack", "idle", "jump", "idle")]
    public void A_missing_trigger_falls_back_to_a_state_or_a_clip(string trigger, string states, string clips, string expected)
    {
        var figure = new Node("Figure", game.Program.container_3D);
        var animator = figure.Add<Animator>();
        animator.Controller = new AnimatorController([.. ClipsOf(states)]) { OtherClips = [.. ClipsOf(clips)] };

        var played = figure.Add<Mate>().TryPlayAetherfallTrigger(trigger, out var delay);

        Assert.Equal((expected != "idle", expected, played ? expected.Length : 0f), (played, animator.Current().State, delay));

        static IEnumerable<MotionClip> ClipsOf(string names) =>
            names.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(name => new MotionClip { Name = name, Length = name.Length });
    }

    [Theory]
    [InlineData("FX_ToDragon Other", true)]
    [InlineData("Other", true)]
    [InlineData("One Other", false)]
    public async Task A_label_plays_the_director_of_its_name_or_the_only_one(string directors, bool plays)
    {
        var effect = new Node("Effect", game.Program.container_3D);
        foreach (var name in directors.Split(' ')) new Node(name, effect).Add(new Director { PlaysOnActivation = false, Timeline = new() { Length = 1 } });

        Assert.Equal(plays, await SwapEffects.PlayLabelAsync(effect, "todragon", CancellationToken.None));
        Assert.Equal(plays ? [effect.Children[0]] : [], effect.Children.Where(child => child.Get<Director>()!.IsPlaying));
    }

    private static string StateOf(SideMate side) => side.Shown!.PrimaryAnimatorSnapshot()!.Value.State;

    private IEnumerable<int> Visible() => Near.Forms.Values.Where(form => form.Node.ActiveInTree).Select(form => form.code);

    private void Begin(int mate)
    {
        Config.Set(GameOptions.OverrideDeckAppearance, true);
        Config.Set(SeatOptions.Item(DuelMode.Duel, "Mate", "0"), $"{mate}");
        game.Begin();
    }

    private void Happen(string step)
    {
        var second = new CardPlace(0, CardLocation.MonsterZone, 1, CardPosition.FaceUpAttack);
        switch (step.Split(':'))
        {
            case ["turn"]: game.Play(new NewTurn(game.Session.State.turns % 2)); break;
            case ["battle"]: game.Play(new NewPhase(DuelPhase.BattleStart)); break;
            case ["main2"]: game.Play(new NewPhase(DuelPhase.Main2)); break;
            case ["summon"]: Summon(StagedGame.Code, CardLocation.Deck, Zone); break;
            case ["fusion"]: Summon(Fusion, CardLocation.Extra, second); break;
            case ["equip"]: game.Play(new Equip(Zone, Zone)); break;
            case ["direct"]: game.Play(new Attack(Zone, default)); break;
            case ["hurt", var amount]: game.Play(new Damage(0, int.Parse(amount))); break;
            case ["hit", var amount]: game.Play(new Damage(1, int.Parse(amount))); break;
            case ["heal"]: game.Play(new Recover(0, 5000)); break;
            case ["back"]:
                game.Session.FlushPackages([Package.Of(new Start(0, false, 5, 8000, 8000, 40, 5, 40, 5)), Package.Of(new NewTurn(0))]);
                game.Session.GoToTurn(1);
                game.Until(() => game.Session.IsIdle);
                break;
            default: throw new ArgumentException(step);
        }
    }

    private void Summon(int code, CardLocation from, CardPlace zone)
    {
        game.Play(new Move(code, new(0, from, 0), zone, 0));
        game.Play(new SpSummoning(code, zone));
    }
}
