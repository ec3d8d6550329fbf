using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>The battle phase: attacks one after another, each with its own damage step.</summary>
internal sealed class BattlePhase(ManagedDuel duel)
{
    private readonly List<Card> attackers = [];
    private readonly List<Effect> effects = [];
    private readonly DamageStep damageStep = new(duel);

    private Side Other(int player) => duel.Table[1 - player];

    /// <summary>Returns what the player goes on to: main phase 2 or the end of the turn.</summary>
    public async Step<BattleCommand> Play(int player)
    {
        while (true)
        {
            var command = await Command(player);
            switch (command.Battle)
            {
                case BattleCommand.Activate: await duel.Chain.Start(effects[command.Index], player); break;
                case BattleCommand.Attack:
                    await Attack(attackers[command.Index], player);
                    duel.Effects.EndBattle();
                    if (duel.Attacker is not null) duel.Messages.Send(new Hint(HintKind.Moment, player, (int)Moment.AttackIsOver));
                    Match(null, null);
                    break;
                default: return command.Battle;
            }
        }
    }

    private bool CanAttack(Card card) =>
        card.Position == CardPosition.FaceUpAttack && card.AttacksThisTurn <= duel.Values.Greatest(Change.ExtraAttacks, card)
            && !duel.Values.Is(Change.CannotAttack, card)
        && (HasTargets(card) || CanAttackDirectly(card));

    private bool CanAttackDirectly(Card card) =>
        (!HasMonsters(1 - card.Controller) || duel.Values.Is(Change.CanAttackDirectly, card)) && !duel.Values.Is(Change.CannotAttackDirectly, card);

    private bool HasMonsters(int player)
    {
        foreach (var card in duel.Table[player].Monsters)
            if (card is not null) return true;
        return false;
    }

    private bool HasTargets(Card attacker)
    {
        foreach (var card in Other(attacker.Controller).Monsters)
            if (card is not null && !duel.Values.IsShielded(card, attacker)) return true;
        return false;
    }

    private async Step Attack(Card attacker, int player)
    {
        using var target = duel.Groups.Rent();
        if (!await ChooseTarget(attacker, player, target, mayTakeBack: true)) return;
        attacker.AttacksThisTurn++;
        var isDeclared = false;
        do
        {
            duel.Messages.Send(new Attack(attacker.Place, target.Count == 0 ? default : target[0].Place));
            var before = CountMonsters(1 - player);
            duel.AttackIsNegated = false;
            Match(attacker, target.Count == 0 ? null : target[0]);
            duel.Events.NextMoment();
            if (!isDeclared) duel.Events.Raise(DuelEvent.AttackDeclared, attacker, new Cause(MoveReason.Battle, player, target.Count == 0 ? null : target[0]));
            isDeclared = true;
            await duel.Chain.Settle(Timing.Attack);

            if (duel.AttackIsNegated || !CanGoOn(attacker, player))
            {
                duel.Messages.Send(GameMessage.AttackDisabled);
                return;
            }
            if (IsStill(target, before, player))
            {
                await damageStep.Fight(attacker, target.Count == 0 ? null : target[0]);
                return;
            }
        }
        while (await AttacksAgain(attacker, player, target));
        duel.Messages.Send(GameMessage.AttackDisabled);
    }

    /// <summary>Says who fights, each until it leaves the field.</summary>
    private void Match(Card? attacker, Card? target)
    {
        duel.Attacker?.Set(CardStatus.Fights, false);
        duel.AttackTarget?.Set(CardStatus.Fights, false);
        (duel.Attacker, duel.AttackTarget) = (attacker, target);
        attacker?.Set(CardStatus.Fights);
        target?.Set(CardStatus.Fights);
    }

    /// <summary>False if the attacker is gone, or does not stand in attack position any more.</summary>
    public static bool CanGoOn(Card attacker, int player) =>
        attacker.IsInBattle && attacker.Controller == player && attacker.Position == CardPosition.FaceUpAttack;

    /// <summary>True if the attack goes on: its target is not gone, and the other side's monsters did not become more or fewer.</summary>
    private bool IsStill(CardGroup target, int before, int player) =>
        CountMonsters(1 - player) == before && (target.Count == 0 || (target[0].IsInBattle && target[0].Controller != player));

    private async Step<bool> AttacksAgain(Card attacker, int player, CardGroup target) =>
        (HasTargets(attacker) || CanAttackDirectly(attacker))
        && await duel.Ask.YesNo(player, Prompts.AttackAgain)
        && await ChooseTarget(attacker, player, target, mayTakeBack: false);

    /// <summary>No target means a direct attack. False when the player takes the attack back.</summary>
    private async Step<bool> ChooseTarget(Card attacker, int player, CardGroup target, bool mayTakeBack)
    {
        target.Clear();
        if (CanAttackDirectly(attacker) && (!HasTargets(attacker) || await duel.Ask.YesNo(player, Prompts.AttackDirectly))) return true;
        using var offered = duel.Groups.Rent();
        foreach (var card in Other(player).Monsters)
            if (card is not null && !duel.Values.IsShielded(card, attacker)) offered.Add(card);
        return await duel.Ask.Cards(player, offered, 1, 1, SelectFor.AttackTarget, target, mayTakeBack);
    }

    private int CountMonsters(int player)
    {
        var count = 0;
        foreach (var card in duel.Table[player].Monsters)
            if (card is not null) count++;
        return count;
    }

    private async Step<CommandAnswer> Command(int player)
    {
        attackers.Clear();
        foreach (var card in duel.Table[player].Monsters)
            if (card is not null && CanAttack(card)) attackers.Add(card);
        duel.Chain.ListFast(player, effects);
        TellChoices(player);
        while (true)
        {
            await new Stop(duel, DuelStatus.Asking);
            if (Read() is { } command) return command;
            duel.Messages.Send(GameMessage.Retry);
        }
    }

    private CommandAnswer? Read()
    {
        var command = CommandAnswer.From(duel.LastAnswer.Number);
        return command.Battle switch
        {
            BattleCommand.Activate when command.Index < effects.Count => command,
            BattleCommand.Attack when command.Index < attackers.Count => command,
            BattleCommand.EnterMainPhase2 => command,
            BattleCommand.EndTurn or BattleCommand.EndTurnToo => new CommandAnswer(BattleCommand.EndTurn),
            _ => null,
        };
    }

    private void TellChoices(int player)
    {
        Span<ListedEffect> listedEffects = stackalloc ListedEffect[effects.Count];
        for (var i = 0; i < effects.Count; i++)
        {
            var card = effects[i].Card!;
            listedEffects[i] = new ListedEffect(card.Code, card.Place, effects[i].Description);
        }
        Span<ListedAttacker> listedAttackers = stackalloc ListedAttacker[attackers.Count];
        for (var i = 0; i < attackers.Count; i++)
            listedAttackers[i] = new ListedAttacker(attackers[i].Code, attackers[i].Place, CanAttackDirectly(attackers[i]));
        duel.Messages.Send(new SelectBattleCmd
        {
            Player = player,
            Effects = listedEffects,
            Attackers = listedAttackers,
            CanEnterMainPhase2 = true,
            CanEndTurn = true,
        });
    }
}
