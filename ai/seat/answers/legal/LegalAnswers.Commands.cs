using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Auton.Game.AI;

public static partial class LegalAnswers
{
    private static bool Accepts(SelectBattleCmd prompt, CommandAnswer answer) => answer.Battle switch
    {
        BattleCommand.Activate => IsIndex(answer.Index, prompt.Effects.Length),
        BattleCommand.Attack => IsIndex(answer.Index, prompt.Attackers.Length),
        BattleCommand.EnterMainPhase2 => prompt.CanEnterMainPhase2,
        BattleCommand.EndTurn or BattleCommand.EndTurnToo => prompt.CanEndTurn,
        _ => false,
    };

    private static CommandAnswer OneFor(SelectBattleCmd prompt)
    {
        if (prompt.CanEnterMainPhase2) return new CommandAnswer(BattleCommand.EnterMainPhase2);
        if (prompt.CanEndTurn) return new CommandAnswer(BattleCommand.EndTurn);
        return new CommandAnswer(prompt.Attackers.IsEmpty ? BattleCommand.Activate : BattleCommand.Attack);
    }

    private static bool Accepts(SelectIdleCmd prompt, CommandAnswer answer) => answer.Idle switch
    {
        IdleCommand.Summon => IsIndex(answer.Index, prompt.Summons.Length),
        IdleCommand.SpecialSummon => IsIndex(answer.Index, prompt.SpecialSummons.Length),
        IdleCommand.ChangePosition => IsIndex(answer.Index, prompt.PositionChanges.Length),
        IdleCommand.SetMonster => IsIndex(answer.Index, prompt.MonsterSets.Length),
        IdleCommand.SetSpell => IsIndex(answer.Index, prompt.SpellSets.Length),
        IdleCommand.Activate => IsIndex(answer.Index, prompt.Effects.Length),
        IdleCommand.EnterBattlePhase => prompt.CanEnterBattlePhase,
        IdleCommand.EndTurn => prompt.CanEndTurn,
        IdleCommand.ShuffleHand => prompt.CanShuffleHand,
        _ => false,
    };

    private static CommandAnswer OneFor(SelectIdleCmd prompt)
    {
        if (prompt.CanEndTurn) return new CommandAnswer(IdleCommand.EndTurn);
        if (prompt.CanEnterBattlePhase) return new CommandAnswer(IdleCommand.EnterBattlePhase);
        for (var command = IdleCommand.Summon; command <= IdleCommand.Activate; command++)
            if (Accepts(prompt, new CommandAnswer(command))) return new CommandAnswer(command);
        return new CommandAnswer(IdleCommand.EndTurn);
    }

    private static bool Accepts(SelectChain prompt, int answer) =>
        answer == -1 ? FirstForced(prompt) == -1 : IsIndex(answer, prompt.Effects.Length);

    private static int OneFor(SelectChain prompt) => FirstForced(prompt);

    private static int FirstForced(SelectChain prompt)
    {
        for (var i = 0; i < prompt.Effects.Length; i++)
            if (prompt.Effects[i].IsForced) return i;
        return -1;
    }

    private static AnnounceRace AsRace(AnnounceAttrib prompt) => new(prompt.Player, prompt.Count, (CardRace)prompt.Attributes);

    private static bool Accepts(AnnounceRace prompt, int answer) =>
        (answer & ~(int)prompt.Races) == 0 && BitOperations.PopCount((uint)answer) == prompt.Count;

    private static int OneFor(AnnounceRace prompt) => LowestBits((int)prompt.Races, prompt.Count);

    private static int OneFor(AnnounceCard prompt)
    {
        var filter = new DeclarationFilter(prompt.Filter);
        foreach (var card in NamedCardsManager.GetAllCards())
            if (filter.Accepts(card.Data)) return card.Id;
        return 0;
    }
}
