using System.Text;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>How puzzles lay out a field, before a duel begins or while it waits.</summary>
internal static class FieldSetup
{
    /// <summary>The option by which the first player may attack in the first turn.</summary>
    private const int AttackInFirstTurn = 0x2;

    /// <summary>Two players' cards in one hand must fit into a message.</summary>
    private const int MaxCardsOfPlayer = 120;

    public static readonly HostFunction[] All =
    [
        HostFunction.Command("Debug.ReloadFieldBegin", Begin),
        HostFunction.Command("Debug.SetPlayerInfo", call => call.Duel.SetPlayer(call.PlayerOf(1), call.Int(2), call.Int(3), call.Int(4))),
        HostFunction.Command("Debug.AddCard", AddCard),
        HostFunction.Command("Debug.ReloadFieldEnd", call => call.Duel.IsLaidOut = true),
        HostFunction.Command("Debug.SetAIName", call => call.Duel.Messages.Send(new AiName(Encoding.UTF8.GetBytes(call.Text(1))))),
        HostFunction.Command("Debug.ShowHint", call => call.Duel.Messages.Send(new ShowHint(Encoding.UTF8.GetBytes(call.Text(1))))),
    ];

    /// <summary>Takes options and the generation of the rules. The field is seen even if the script forgets to end it.</summary>
    private static void Begin(ScriptCall call)
    {
        call.Duel.IsLaidOut = true;
        call.Duel.AttacksInFirstTurn = (call.Int(1) & AttackInFirstTurn) != 0;
        if (!call.IsNone(2)) call.Duel.Generation = call.Int(2);
    }

    /// <summary>Takes code, owner, player, location, sequence and position. A card laid on a monster becomes its material.</summary>
    private static void AddCard(ScriptCall call)
    {
        var (owner, player, location, sequence) = (call.PlayerOf(2), call.PlayerOf(3), (CardLocation)call.Int(4), call.Int(5));
        if (call.Duel.AllCards.Count(card => card.Owner == owner) >= MaxCardsOfPlayer) throw new ScriptUsageException("the player has too many cards");
        if (location == CardLocation.MonsterZone && call.Duel.Table.At(player, location, sequence) is { } holder)
            call.Duel.AddMaterial(call.Int(1), owner, holder);
        else call.Duel.AddCard(call.Int(1), owner, player, location, sequence, (CardPosition)call.Int(6));
    }
}
