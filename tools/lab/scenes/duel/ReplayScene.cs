using Corvane3.Server;
using Corvane3.UI;

namespace Corvane3.Tools.Lab;

/// <summary>The game, straight into the record of a duel between two AI seats. Options: a and b (as for "lab duel"), seed, language.</summary>
public sealed class ReplayScene : DuelScene
{
    public override string Name => "replay";

    protected override void Begin(LabStage stage)
    {
        Auton.Program.InitDatas("cards.cdb");
        using var table = new DuelTable([Contestant.Parse(stage.Option("a", "Test")), Contestant.Parse(stage.Option("b", "Lucky"))]);
        using var engine = CardRules.Current();
        var record = ReplayRunner.Record(engine, table.Play(stage.Number("seed", 1)).Replay, out _);
        var (game, setup) = (Program.instance, Program.instance.kelcore.Setup);
        setup.condition = KelCore.Condition.Replay;
        setup.isFirst = true;
        setup.timeLimit = 0;
        setup.CurrentReplayGodView = true;
        game.ShiftToServant(game.kelcore);
        game.kelcore.FlushPackages(TcpHelper.GetPackages(record));
    }
}
