using Corvane3.Duel;
using Corvane3.Engine.Input;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Tools.Lab;

/// <summary>The scenes of a duel without a duel. It lays out the table for each of the option "acts" in turn, and the key N plays it.</summary>
public sealed class ShowScene : DuelScene
{
    private const string Tour = "fusion:3,synchro:2,xyz:2:far,link:2,ritual:2,chain:4,effect:12580477,attack:89631139,win:16";

    public override string Name => "show";

    protected override void Begin(LabStage stage)
    {
        var scripts = stage.Option("acts", Tour).Split(',').Select(act => new ShowScript(act)).ToList();
        var (game, setup) = (Program.instance, Program.instance.kelcore.Setup);
        (setup.condition, setup.isFirst, setup.timeLimit) = (KelCore.Condition.Watch, true, 0);
        Config.Set(ModeOptions.Chain.In(setup.Mode), stage.Number("chain", 1) != 0);
        Config.Set(ClientOptions.FieldVfx, stage.Number("FieldVfx", 0) != 0);
        foreach (var seat in (string[])["0", "1"])
        {
            var mate = SeatOptions.Item(setup.Mode, "Mate", seat);
            Config.Set(mate, stage.Option("Mate" + seat, Config.Get(mate)));
        }
        game.ShiftToServant(game.kelcore);
        Play(stage, scripts).Forget();
    }

    private static async Task Play(LabStage stage, List<ShowScript> scripts)
    {
        var core = Program.instance.kelcore;
        foreach (var script in scripts)
        {
            await Show(core, script.Setup);
            var hud = core.GetUI<KelCoreUI>()!;
            hud.SetHint("Press N");
            await Frame.Until(() => stage.Input.Current.Keys.WasPressed(Key.N));
            hud.CloseHint();
            await Show(core, script.Scene);
        }
    }

    private static Task Show(KelCore core, List<Package> packages)
    {
        packages.ForEach(core.AddPackage);
        return Frame.Until(() => core.Session.IsIdle && Program.instance.TimeScale == 1);
    }
}
