using System.Runtime.CompilerServices;
using Auton.Game.AI;
using Corvane3.Rules.Messages;

namespace Auton.Game;

// With Debug=True a seat tells the log what it sees.
public sealed partial class GameBehavior
{
    private const string Unnamed = "UnKnowCard";

    private void Tell([InterpolatedStringHandlerArgument("")] ref DebugLine line)
    {
        if (_debug) Logger.WriteLine(line.ToString());
    }

    private void TellAttack(Attack attack, ClientCard attacker, ClientCard? target)
    {
        if (target == null) Tell($"({NameOf(attacker)} direct attack!!)");
        else
            Tell(
                $"({GetLocalPlayer(attack.Attacker.Controller)} 's {NameOf(attacker)} attack  {GetLocalPlayer(attack.Target.Controller)} 's {NameOf(target)})");
    }

    private void TellOwnCards()
    {
        Tell($"*********Bot Hand*********");
        foreach (var card in _duel.Fields[0].Hand) Tell($"{NameOf(card)}");
        Tell($"*********Bot Spell*********");
        foreach (var card in _duel.Fields[0].SpellZone) Tell($"{card?.Name}");
        Tell($"*********Bot Monster*********");
        foreach (var card in _duel.Fields[0].MonsterZone) Tell($"{card?.Name}");
        Tell($"*********Finish*********");
    }

    private static string NameOf(ClientCard card) => card.Name ?? Unnamed;

    private static string NameOf(int code) => NamedCardsManager.GetCard(code)?.Name ?? "";

    /// <summary>Text that is only put together when the log takes it.</summary>
    [InterpolatedStringHandler]
    private ref struct DebugLine
    {
        private DefaultInterpolatedStringHandler text;

        public DebugLine(int literalLength, int formattedCount, GameBehavior seat, out bool isTold)
        {
            isTold = seat._debug;
            if (isTold) text = new DefaultInterpolatedStringHandler(literalLength, formattedCount);
        }

        public void AppendLiteral(string part) => text.AppendLiteral(part);

        public void AppendFormatted<T>(T value) => text.AppendFormatted(value);

        public override string ToString() => text.ToStringAndClear();
    }
}
