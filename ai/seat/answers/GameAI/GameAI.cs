using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Kestrel.Bot;

namespace Auton.Game;

/// <summary>
/// Answers the prompts of one seat. It asks the executor's hooks and its action table first, and decides itself what they leave open. It also passes on
/// the events of the duel and writes the chat lines.
/// </summary>
public sealed partial class GameAI
{
    private readonly Dialogs _dialogs;

    public GameAI(GameClient game, Duel duel)
    {
        Game = game;
        Duel = duel;
        Memory = new DuelMemory(duel);
        _dialogs = new Dialogs(game);
    }

    public GameClient Game { get; }
    public Duel Duel { get; }

    internal DuelMemory Memory { get; }

    /// <summary>The strategy of this seat. Set right after the construction, since an executor needs its <see cref="GameAI"/> first.</summary>
    public Executor Executor { get; set; } = null!;

    private Outlook Outlook => Executor.Outlook;

    /// <summary>The objections that were made in this duel, by name, each once a turn and card.</summary>
    public IReadOnlyCollection<(string Objection, int Card, int Turn)> Objections => Outlook.ObjectionsMade;

    public void OnRetry() => _dialogs.SendSorry();

    /// <summary>Called when the server refuses the deck because of this card. The seat apologizes and leaves.</summary>
    public void OnDeckError(string card)
    {
        _dialogs.SendDeckSorry(card);
        Game.After(TimeSpan.FromSeconds(1), () =>
        {
            _dialogs.SendSurrender();
            Game.Close();
        });
    }

    public void OnJoinGame() => _dialogs.SendWelcome();

    public void OnStart()
    {
        Memory.OnStart();
        _dialogs.SendDuelStart();
    }

    public void OnNewTurn()
    {
        _activatedCards.Clear();
        Executor.OnNewTurn();
    }

    public void OnNewPhase()
    {
        ForgetAnswers();
        Memory.OnBattleOver();
        _calledOffAttack = false;
        if (Duel.Player == 0 && Duel.Phase == DuelPhase.Draw) _dialogs.SendNewTurn();
        Executor.OnNewPhase();
        CheckSurrender();
    }

    public void OnDraw(int player) => Executor.OnDraw(player);

    public void OnMove(ClientCard? card, int previousControler, CardLocation previousLocation, int currentControler, CardLocation currentLocation) =>
        Executor.OnMove(card, previousControler, previousLocation, currentControler, currentLocation);

    public void OnAttack() => _calledOffAttack = false;

    /// <summary>Called when an opponent's monster attacks the AI directly.</summary>
    public void OnDirectAttack(ClientCard card)
    {
        _dialogs.SendOnDirectAttack(card.Name);
        CheckSurrender();
    }

    public void OnChaining(ClientCard card, int player) => Executor.OnChaining(player, card);

    public void OnChainSolved(int chainIndex) => Executor.OnChainSolved(chainIndex);

    public void OnChainEnd()
    {
        ForgetCardSelectors();
        Memory.OnChainEnd();
        Executor.OnChainEnd();
        CheckSurrender();
    }

    public void OnSpSummoned() => Executor.OnSpSummoned();

    public void OnPlayerHint(int player, PlayerHintType hintType, int description) =>
        Executor.OnPlayerHint(player, hintType, description);

    public void OnHintZone(int player, int zone) => Executor.OnHintZone(player, zone);

    public void OnReceivingAnnouce(int player, int data) => Executor.OnReceivingAnnouce(player, data);

    public void SendCustomChat(int index, params object?[] opts) => _dialogs.SendCustomChat(index, opts);

    public void CheckSurrender()
    {
        foreach (var exec in Executor.Executors)
        {
            if (exec.Type != ExecutorType.Surrender || !exec.Holds()) continue;
            _dialogs.SendSurrender();
            Game.Surrender();
        }
    }
}
