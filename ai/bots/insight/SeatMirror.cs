using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network.Enums;
using Auton;
using Auton.Game;
using Auton.Game.AI;
using Corvane3;

namespace Kestrel.Bot;

/// <summary>Follows one seat's packets with a duel model of its own, which then knows what that seat knows of its cards.</summary>
internal sealed class SeatMirror(string key, string? dialog)
{
    private const string DialogFolder = "Data/Auton/Dialogs";

    private readonly Lock sync = new();
    private GameBehavior? mirror;
    private bool mirrorFailed;
    private int turnSeen = -1;
    private int[] handAtTurnStart = [];

    public string Key => key;

    public SeatRole Role { get; set; }

    public bool Started { get; private set; }

    public void Feed(ReadOnlySpan<byte> packet)
    {
        lock (sync)
        {
            if (mirrorFailed) return;
            try
            {
                (mirror ??= CreateMirror()).KSTR_MirrorPacket(packet);
            }
            catch (Exception failure)
            {
                mirrorFailed = mirror == null;
                var reason = $"{failure.GetType().Name}: {failure.Message}";
                DuelStateBus.Warn(mirrorFailed ? $"{key}: no mirror ({reason}) — insight unavailable for this seat" : $"{key}: mirror packet: {reason}");
                return;
            }
            Started |= packet is [(byte)StocMessage.GameMsg, (byte)GameMessage.Start, ..];
            if (mirror.KSTR_MirrorDuel.Turn != turnSeen) (turnSeen, handAtTurnStart) = (mirror.KSTR_MirrorDuel.Turn, Codes(own => own.Hand));
        }
    }

    /// <summary>The known codes among some of the seat's own cards.</summary>
    public int[] Codes(Func<ClientField, IEnumerable<ClientCard?>> cards)
    {
        lock (sync) return mirror == null ? [] : [.. cards(mirror.KSTR_MirrorDuel.Fields[0]).Select(card => card?.Id ?? 0).Where(code => code != 0)];
    }

    /// <summary>The codes of the cards that joined the hand since the turn began. Copies are counted separately.</summary>
    public int[] DrawnThisTurn()
    {
        lock (sync)
        {
            var earlier = handAtTurnStart.ToList();
            return [.. Codes(own => own.Hand).Where(code => !earlier.Remove(code))];
        }
    }

    private GameBehavior CreateMirror()
    {
        var info = new AutonInfo { Name = "mirror:" + key, Dialog = ResolveDialog(), Debug = false, Chat = false, Hand = 0 };
        return GameBehavior.KSTR_CreateMirror(new GameClient(info), (ai, duel) => new MirrorExecutor(ai, duel));
    }

    /// <summary>The name of an existing dialog file. The packet handler needs one, although a mirror never writes in the chat.</summary>
    private string ResolveDialog()
    {
        var folder = DataFolder.Current.PathOf(DialogFolder);
        var present = Directory.Exists(folder) ? Directory.GetFiles(folder, "*.json").Select(Path.GetFileNameWithoutExtension).ToList() : [];
        return new[] { dialog, "default" }.Concat(present).FirstOrDefault(present.Contains) ?? dialog ?? "default";
    }

    private sealed class MirrorExecutor(GameAI ai, Duel duel) : Executor(ai, duel);
}
