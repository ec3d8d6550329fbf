using System.Collections;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>A main phase: the turn player does one thing after another until they go on.</summary>
internal sealed class MainPhase(ManagedDuel duel)
{
    private readonly List<Card> summons = [];
    private readonly List<Effect> specialSummons = [];
    private readonly List<Card> turns = [];
    private readonly List<Card> sets = [];
    private readonly List<Card> spells = [];
    private readonly List<Effect> effects = [];
    private bool hasShuffled;

    /// <summary>Returns what the player goes on to: the battle phase or the end of the turn.</summary>
    public async Step<IdleCommand> Play(int player)
    {
        hasShuffled = false;
        while (true)
        {
            var command = await Command(player);
            switch (command.Idle)
            {
                case IdleCommand.Summon: await duel.Summons.Normal(summons[command.Index]); break;
                case IdleCommand.SpecialSummon: await duel.Summons.ByProcedure(await duel.Chain.ChooseProcedure(specialSummons[command.Index], player)); break;
                case IdleCommand.ChangePosition: await duel.Summons.ChangePosition(turns[command.Index]); break;
                case IdleCommand.SetMonster: await duel.Summons.SetMonster(sets[command.Index]); break;
                case IdleCommand.SetSpell: await duel.Summons.SetSpell(spells[command.Index]); break;
                case IdleCommand.Activate: await duel.Chain.Start(effects[command.Index], player); break;
                case IdleCommand.ShuffleHand:
                    hasShuffled = true;
                    await duel.Do.ShuffleHand(player);
                    break;
                default: return command.Idle;
            }
        }
    }

    private bool CanShuffle(int player) => !hasShuffled && duel.Table[player].Hand.Count > 1;

    private async Step<CommandAnswer> Command(int player)
    {
        ListChoices(player);
        TellChoices(player);
        while (true)
        {
            var edits = duel.Edits;
            await new Stop(duel, DuelStatus.Asking);
            var command = Read(player);
            if (duel.Edits == edits)
            {
                if (command is not null) return command.Value;
                duel.Messages.Send(GameMessage.Retry);
                continue;
            }
            await duel.EndIfWon();
            if (Recheck(command, player) is { } valid) return valid;
            TellChoices(player);
        }
    }

    /// <summary>The host has edited the duel under the prompt. Null if the chosen offer is gone, or a shuffle: that only asks for fresh offers.</summary>
    private CommandAnswer? Recheck(CommandAnswer? command, int player)
    {
        var offers = OffersOf(command?.Idle);
        var chosen = offers?[command!.Value.Index];
        ListChoices(player);
        if (offers is not null) return offers.IndexOf(chosen) is >= 0 and var index ? command!.Value with { Index = index } : null;
        return command?.Idle == IdleCommand.EndTurn || command?.Idle == IdleCommand.EnterBattlePhase && duel.HasBattleAhead ? command : null;
    }

    private IList? OffersOf(IdleCommand? command) => command switch
    {
        IdleCommand.Summon => summons,
        IdleCommand.SpecialSummon => specialSummons,
        IdleCommand.ChangePosition => turns,
        IdleCommand.SetMonster => sets,
        IdleCommand.SetSpell => spells,
        IdleCommand.Activate => effects,
        _ => null,
    };

    private CommandAnswer? Read(int player)
    {
        var command = CommandAnswer.From(duel.LastAnswer.Number);
        var isOffered = command.Idle switch
        {
            IdleCommand.EnterBattlePhase => duel.HasBattleAhead,
            IdleCommand.EndTurn => true,
            IdleCommand.ShuffleHand => CanShuffle(player),
            _ => command.Index < OffersOf(command.Idle)?.Count,
        };
        if (isOffered) return command;

        // The other end command, which some players send here; as a set it would need a list.
        return command == new CommandAnswer(BattleCommand.EndTurn) ? new CommandAnswer(IdleCommand.EndTurn) : null;
    }

    private void ListChoices(int player)
    {
        summons.Clear();
        turns.Clear();
        sets.Clear();
        spells.Clear();
        var side = duel.Table[player];
        var hasSummon = duel.Summons.HasNormalSummon(player);
        foreach (var card in side.Hand)
        {
            if (spells.Count < Prompts.MaxOffers && duel.Summons.CanSetSpell(card)) spells.Add(card);
            if (!hasSummon || Math.Max(summons.Count, sets.Count) == Prompts.MaxOffers) continue;
            if (duel.Summons.CanNormalSummon(card, isSet: false)) summons.Add(card);
            if (duel.Summons.CanNormalSummon(card, isSet: true) && !duel.Values.Is(Change.CannotBeSet, card)) sets.Add(card);
        }
        foreach (var card in side.Monsters)
        {
            if (card is null) continue;
            if (duel.Summons.CanChangePosition(card)) turns.Add(card);
            if (hasSummon && duel.Summons.CanSummonAgain(card)) summons.Add(card);
        }
        duel.Chain.ListProcedures(player, specialSummons);
        duel.Chain.ListOpen(player, effects);
    }

    private void TellChoices(int player)
    {
        Span<ListedCard> cards = stackalloc ListedCard[summons.Count + specialSummons.Count + turns.Count + sets.Count + spells.Count];
        Span<ListedEffect> listedEffects = stackalloc ListedEffect[effects.Count];
        for (var i = 0; i < effects.Count; i++)
        {
            var card = effects[i].Card!;
            listedEffects[i] = new ListedEffect(card.Code, card.Place, effects[i].Description);
        }
        var count = 0;
        duel.Messages.Send(new SelectIdleCmd
        {
            Player = player,
            Summons = List(summons, cards, ref count),
            SpecialSummons = ListProcedures(cards, ref count),
            PositionChanges = List(turns, cards, ref count),
            MonsterSets = List(sets, cards, ref count),
            SpellSets = List(spells, cards, ref count),
            Effects = listedEffects,
            CanEnterBattlePhase = duel.HasBattleAhead,
            CanEndTurn = true,
            CanShuffleHand = CanShuffle(player),
        });
    }

    private ReadOnlySpan<ListedCard> ListProcedures(Span<ListedCard> into, ref int count)
    {
        var start = count;
        foreach (var effect in specialSummons) into[count++] = new ListedCard(effect.Card!.Code, effect.Card.Place);
        return into[start..count];
    }

    private static ReadOnlySpan<ListedCard> List(List<Card> cards, Span<ListedCard> into, ref int count)
    {
        var start = count;
        foreach (var card in cards) into[count++] = new ListedCard(card.Code, card.Place);
        return into[start..count];
    }
}
