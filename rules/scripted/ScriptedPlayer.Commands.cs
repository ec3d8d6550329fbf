using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

public sealed partial class ScriptedPlayer
{
    private bool Command(SelectIdleCmd prompt)
    {
        if (lines.First?.Value.StartsWith("attack ", StringComparison.OrdinalIgnoreCase) == true || Take("battle") is not null)
            return prompt.CanEnterBattlePhase && Say(new CommandAnswer(IdleCommand.EnterBattlePhase).Value);
        if (Take("end turn") is not null) return Say(new CommandAnswer(IdleCommand.EndTurn).Value);
        if (Take("shuffle") is not null) return Say(new CommandAnswer(IdleCommand.ShuffleHand).Value);
        return On("special summon ", prompt.SpecialSummons, IdleCommand.SpecialSummon)
            || On("summon ", prompt.Summons, IdleCommand.Summon)
            || On("turn ", prompt.PositionChanges, IdleCommand.ChangePosition)
            || On("set ", prompt.MonsterSets, IdleCommand.SetMonster)
            || On("set ", prompt.SpellSets, IdleCommand.SetSpell)
            || Activate(prompt.Effects, new CommandAnswer(IdleCommand.Activate));
    }

    private bool Command(SelectBattleCmd prompt)
    {
        if (Take("main 2") is not null) return Say(new CommandAnswer(BattleCommand.EnterMainPhase2).Value);
        if (Take("end turn") is not null) return Say(new CommandAnswer(BattleCommand.EndTurn).Value);
        if (Activate(prompt.Effects, new CommandAnswer(BattleCommand.Activate))) return true;

        codes.Clear();
        foreach (var attacker in prompt.Attackers) codes.Add(attacker.Code);
        if (Take("attack with ") is not { } attack) return false;
        var names = attack.Split(" at ", 2);
        if (names.Length == 2) lines.AddFirst("choose " + names[1]);
        var index = IndexOf(names[0]);
        return index >= 0 && Say(new CommandAnswer(BattleCommand.Attack, index).Value);
    }

    /// <summary>Gives a command if the next line asks for it with a card of the list. Otherwise the line stays, since another list may have the card.</summary>
    private bool On(string words, ReadOnlySpan<ListedCard> list, IdleCommand command)
    {
        codes.Clear();
        foreach (var card in list) codes.Add(card.Code);
        if (lines.First?.Value is not { } line || !line.StartsWith(words, StringComparison.OrdinalIgnoreCase)) return false;
        var index = IndexOf(line[words.Length..]);
        if (index < 0) return false;
        lines.RemoveFirst();
        return Say(new CommandAnswer(command, index).Value);
    }

    /// <summary>Follows "activate NAME", or "activate NAME: 2" for the second of its effects that are offered.</summary>
    private bool Activate(ReadOnlySpan<ListedEffect> effects, CommandAnswer command)
    {
        codes.Clear();
        foreach (var effect in effects) codes.Add(effect.Code);
        return Take("activate ") is { } text && IndexOfEffect(text) is >= 0 and var index && Say((command with { Index = index }).Value);
    }

    /// <summary>"NAME" or "NAME: 2".</summary>
    private int IndexOfEffect(string text)
    {
        var parts = text.Split(':', 2);
        var index = IndexOf(parts[0]);
        for (var skip = parts.Length == 2 ? int.Parse(parts[1]) - 1 : 0; skip > 0 && index >= 0; skip--) index = IndexOf(parts[0], index + 1);
        return index;
    }

    /// <summary>Responds only if told to.</summary>
    private bool Chain(SelectChain prompt)
    {
        var mustAnswer = false;
        foreach (var effect in prompt.Effects)
        {
            codes.Add(effect.Code);
            mustAnswer |= effect.IsForced;
        }
        if (Take("chain ") is { } text) return IndexOfEffect(text) is >= 0 and var index && Say(index);
        _ = Take("pass");
        return Say(mustAnswer ? 0 : -1);
    }
}
