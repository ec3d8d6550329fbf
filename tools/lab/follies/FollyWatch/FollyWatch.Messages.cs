using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

/// <summary>What the duel says.</summary>
internal sealed partial class FollyWatch
{
    public void Hear(ReadOnlySpan<byte> batch)
    {
        foreach (var message in new MessageBatch(batch))
        {
            var id = (GameMessage)message[0];
            if (id.IsPrompt()) prompt = message.ToArray();
            Hear(id, new MessageReader(message[1..]));
        }
    }

    private void Hear(GameMessage id, MessageReader from)
    {
        if (ShowsEffect(id)) isIdle = false;
        switch (id)
        {
            case GameMessage.Hint:
                if (Hint.Read(ref from) is { Type: HintKind.Select } asked) hint = asked.Data;
                break;
            case GameMessage.NewTurn or GameMessage.NewPhase or GameMessage.SelectBattleCmd or GameMessage.Win: EndFight(); break;
            case GameMessage.Attack: Begin(Attack.Read(ref from)); break;
            case GameMessage.Battle:
                if (fight is not null) fight.Battle = Battle.Read(ref from);
                break;
            case GameMessage.Damage:
                var damage = Damage.Read(ref from);
                if (fight is { Battle: not null }) fight.Damage[damage.Player] += damage.Amount;
                break;
            case GameMessage.Chaining: Add(Chaining.Read(ref from)); break;
            case GameMessage.BecomeTarget:
                foreach (var place in BecomeTarget.Read(ref from).Cards) chain.LastOrDefault()?.Targets.Add(At(place));
                break;
            case GameMessage.ChainSolving: isIdle = true; break;
            case GameMessage.ChainSolved: Resolve(ChainSolved.Read(ref from).Link); break;
            case GameMessage.ChainEnd: chain.Clear(); break;
            case GameMessage.Move:
                var move = Move.Read(ref from);
                if (fight is { Battle: null }) fight.IsDisturbed = true;
                foreach (var folly in follies) folly.OnMove(move);
                break;
            case GameMessage.Summoning:
                var summon = Summoning.Read(ref from);
                Tell(summon.Code, summon.Place, isSpecial: false);
                break;
            case GameMessage.SpSummoning:
                var special = SpSummoning.Read(ref from);
                Tell(special.Code, special.Place, isSpecial: true);
                break;
        }
    }

    /// <summary>An effect that resolves with none of these has done nothing. Negated ones are no proof.</summary>
    private static bool ShowsEffect(GameMessage id) => id is GameMessage.Move or GameMessage.Damage or GameMessage.Recover or GameMessage.Draw
        or GameMessage.PosChange or GameMessage.Equip or GameMessage.AddCounter or GameMessage.RemoveCounter or GameMessage.CardTarget
        or GameMessage.ConfirmCards or GameMessage.FieldDisabled or GameMessage.Swap or GameMessage.ChainNegated or GameMessage.ChainDisabled;

    private void Tell(int code, CardPlace place, bool isSpecial)
    {
        if (NamedCard.Get(code) is not { } monster) return;
        foreach (var folly in follies) folly.OnSummon(place.Controller, monster, isSpecial);
    }

    private void Begin(Attack attack)
    {
        EndFight();
        if (Standing(attack.Attacker) is not { } attacker) return;
        var target = attack.Target.IsNowhere ? null : Standing(attack.Target);
        fight = new Fight(attack.Attacker.Controller, attacker, target, !attack.Target.IsFaceDown, mustAttack);
        foreach (var folly in follies) folly.OnAttack(fight);
    }

    private void EndFight()
    {
        if (fight is { Battle: not null } fought)
            foreach (var folly in follies) folly.OnFought(fought);
        fight = null;
    }

    private void Add(Chaining link)
    {
        if (fight is { Battle: null }) fight.IsDisturbed = true;
        var played = At(link.Place);
        var effect = Duel.AllCards.Where(card => card.Code == link.Code).OrderByDescending(card => card == played).SelectMany(card => card.Effects)
            .FirstOrDefault(effect => effect.Description == link.Description
                && effect.Kind is not (EffectKind.Continuous or EffectKind.Watcher or EffectKind.SummonProcedure));
        var added = new ChainedEffect(link.Player, link.Link, effect?.Card, effect);
        used.Add((Duel.Turn, link.Code));
        foreach (var folly in follies) folly.OnChained(added);
        chain.Add(added);
    }

    private void Resolve(int number)
    {
        if (chain.Find(link => link.Link == number) is not { } resolved) return;
        resolved.WasIdle = isIdle;
        foreach (var folly in follies) folly.OnResolved(resolved);
    }
}
