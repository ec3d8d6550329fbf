using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network.Enums;
using Auton.Game.AI;

namespace Auton.Game;

public sealed partial class GameBehavior
{
    private GameBehavior(GameClient game, Func<GameAI, Duel, Executor> executorFactory)
    {
        Game = game;
        _hand = game.Hand;
        RegisterPackets();
        RegisterMessages();
        _ai = new GameAI(game, _duel);
        _createExecutor = executorFactory;
        _ai.Executor = _createExecutor(_ai, _duel);
    }

    /// <summary>The messages that a mirror follows: all that change the duel, but no prompts and nothing that only one player receives.</summary>
    public static IReadOnlySet<GameMessage> KSTR_MirrorMessages { get; } = new HashSet<GameMessage>
    {
        GameMessage.Start, GameMessage.NewTurn, GameMessage.NewPhase,
        GameMessage.Draw, GameMessage.ShuffleDeck, GameMessage.ShuffleHand, GameMessage.ShuffleExtra, GameMessage.ShuffleSetCard,
        GameMessage.SwapGraveDeck, GameMessage.TagSwap, GameMessage.ConfirmCards, GameMessage.UpdateCard, GameMessage.UpdateData,
        GameMessage.Damage, GameMessage.PayLpCost, GameMessage.Recover, GameMessage.LpUpdate,
        GameMessage.Move, GameMessage.Swap, GameMessage.PosChange,
        GameMessage.Attack, GameMessage.Battle, GameMessage.AttackDisabled,
        GameMessage.Chaining, GameMessage.ChainSolving, GameMessage.ChainNegated, GameMessage.ChainDisabled,
        GameMessage.ChainSolved, GameMessage.ChainEnd, GameMessage.BecomeTarget,
        GameMessage.Equip, GameMessage.Unequip, GameMessage.CardTarget, GameMessage.CancelTarget,
        GameMessage.Summoning, GameMessage.Summoned, GameMessage.SpSummoning, GameMessage.SpSummoned,
        GameMessage.FlipSummoning, GameMessage.FlipSummoned,
    };

    /// <summary>Raised when a seat has received the replay of its duel, with the seat's name. Runs on the seat's thread.</summary>
    public static event Action<string, byte[]>? KSTR_Replay;

    /// <summary>Raised when a seat's duel is over, with the seat's name, the result (0 won, 1 lost, 2 draw) and the turn.</summary>
    public static event Action<string, int, int>? KSTR_DuelResult;

    public Duel KSTR_MirrorDuel => _duel;

    /// <summary>Creates a handler that follows a duel through packets that somebody else received, without a connection and without answers.</summary>
    public static GameBehavior KSTR_CreateMirror(GameClient game, Func<GameAI, Duel, Executor> executorFactory) => new(game, executorFactory);

    public void KSTR_MirrorPacket(ReadOnlySpan<byte> packet)
    {
        if (packet.Length > 1 && packet[0] == (byte)StocMessage.GameMsg && KSTR_MirrorMessages.Contains((GameMessage)packet[1]))
            OnGameMessage(packet[1..]);
    }

    private void Raise(Action<string, byte[]>? listeners, byte[] replay) => Guarded(() => listeners?.Invoke(Game.Username, replay));

    private void Raise(Action<string, int, int>? listeners, int result, int turn) => Guarded(() => listeners?.Invoke(Game.Username, result, turn));

    /// <summary>Raises an event and logs what its listeners throw, so that they cannot harm the seat.</summary>
    private static void Guarded(Action raise)
    {
        try
        {
            raise();
        }
        catch (Exception failure)
        {
            Logger.WriteErrorLine($"A listener failed: {failure.Message}");
        }
    }
}
