using Corvane3.Net.FromServer;
using Corvane3.Rules.Messages;
using Corvane3.UI;
using Kestrel.Characters;
using Kestrel.Duel;

namespace Corvane3.Tests.Client;

public sealed class DuelScreenTests
{
    [Fact]
    public void Surrender_is_asked_for_shows_the_result_and_leads_out()
    {
        using var game = new LinkedGame();
        var core = Launch(game);
        core.OnDuelResultConfirmed(manual: true);
        game.Until(() => game.Popup is UI.Popup.PopupYesOrNo);
        ((UI.Popup.PopupYesOrNo)game.Popup!).OnDecide();
        game.Until(() => core.GetUI<KelCoreUI>()!.Result.Node.Active);
        Assert.Equal(KelCore.DuelResult.Lose, KelCore.duelResult);
        Assert.NotEmpty(KelCore.winReason);

        core.OnDuelResultConfirmed(manual: false);
        game.UntilOutside();
    }

    [Fact]
    public void Declared_deck_seats_its_character_until_the_next_launch()
    {
        using var game = new LinkedGame();
        var character = CharacterRegistry.All().First(one => one.decks.Count > 0);
        Launch(game, afterLaunch: () => DuelSeats.DeclareOpponentDeck(character.decks[0].path));
        Assert.Equal((MultiplayerService.PlayerName, character.DisplayName), (DuelCharacters.ActiveName(0), DuelCharacters.ActiveName(1)));
        game.Until(() => DuelCharacters.Portrait(1) is not null);

        DuelLauncher.ClearDuelHooks();
        Assert.Null(DuelSeats.OpponentDeck);
    }

    [Fact]
    public void Own_clock_starts_only_when_the_table_has_reached_the_prompt()
    {
        using var duel = new TestDuel();
        duel.Start(player: 1);
        var started = new List<(int Side, bool IsAsked)>();
        duel.Session.ClockStarted += (side, _) => started.Add((side, duel.Session.IsPromptOpen));
        duel.Core.StocMessage_TimeLimit(new TimeLimit(0, 100));
        duel.Send(new Damage(0, 500));
        duel.Core.StocMessage_TimeLimit(new TimeLimit(1, 100));
        duel.Send(new SelectYesNo(1, 0));
        duel.RunUntil(() => started.Count == 2);
        Assert.Equal([(1, false), (0, true)], started);
    }

    [Fact]
    public void Lost_connection_ends_the_open_prompt_and_offers_the_way_out()
    {
        using var duel = new TestDuel();
        duel.Start();
        duel.Send(new SelectYesNo(0, 0));
        duel.CatchUp();
        duel.Core.ForceMSquit();
        duel.RunUntil(() => duel.Hud.Result.Node.Active);
        Assert.Equal((KelCore.DuelResult.DisLink, false), (duel.State.duelResult, duel.Session.IsPromptOpen));
    }

    private static KelCore Launch(LinkedGame game, Action? afterLaunch = null)
    {
        Assert.True(DuelLauncher.LaunchSolo(LinkedGame.Opponent()));
        afterLaunch?.Invoke();
        game.UntilDuel();
        game.Until(() => KelCore.turns > 0);
        return game.Program.kelcore;
    }
}
