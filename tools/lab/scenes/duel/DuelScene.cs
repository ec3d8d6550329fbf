using Auton.Game.AI;
using Corvane3.Loop;
using Corvane3.Server;

namespace Corvane3.Tools.Lab;

/// <summary>
/// The game, straight into a duel against an AI seat. Options: deck (of the library), ai (an executor), aideck (its list), seed,
/// first (the seat that begins: 0 the player, 1 the AI), lp, language; against (a deck of the library with its owner, in place of ai), and
/// any setting by its key, such as AutoPlace=0 or DuelPlayerName0=Dorrel.
/// </summary>
public class DuelScene : GameScene
{
    private const string DefaultAi = "Lucky";

    public override string Name => "duel";

    public override void Start(LabStage stage)
    {
        if (stage.Option("ai", DefaultAi) is var ai && !DecksManager.Has(ai)) throw Contestant.Unknown(ai); // a random one would play
        base.Start(stage);
        Config.Set(VersionIntroduction.WasShown, true); // the news of the version would cover the table
        foreach (var word in stage.Options)
            if (word.Split('=', 2) is [[>= 'A' and <= 'Z', ..] key, { Length: > 0 } value]) Config.Set(key, value); // the scene's own are in lower case
        BeginAfterBoot(stage).Forget();
    }

    protected virtual void Begin(LabStage stage)
    {
        var seed = stage.Number("seed", 1);
        Config.Set(GameOptions.DeckInUse, stage.Option("deck", "Good Boots"));
        var command = AiCommand.Empty.With("Name", "Quill").With("Deck", stage.Option("ai", DefaultAi)).With("Seed", $"{seed}");
        if (stage.Option("aideck", "") is { Length: > 0 } list) command = command.With("DeckFile", list);
        if (stage.Option("against", "") is { Length: > 0 } deck) command = BotRoster.CommandFor(BotRoster.ForDeck(deck), deck).With("Seed", $"{seed}");
        Program.instance.solo.Launch(command, new SoloOptions
        {
            Room = new RoomOptions { StartLp = stage.Number("lp", 8000) },
            Server = new ServerOptions { Seed = (uint)seed, FirstSeat = stage.Number("first", 0) },
        });
        Kestrel.Duel.DuelSeats.DeclareOpponentDeck(stage.Option("against", ""));
    }

    private async Task BeginAfterBoot(LabStage stage)
    {
        await Frame.Until(() => Program.instance.BootScreen is null);
        Begin(stage);
    }
}
