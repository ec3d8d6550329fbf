using ArcanSharp.KelWrapper.Enums;
using Auton;
using Auton.Game;
using Auton.Game.AI;
using Corvane3.Net;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;

namespace Corvane3.Tools.Lab;

/// <summary>Plays a replay again and writes the duel down as a spectator would tell it.</summary>
internal sealed class DuelNarrator : IDuelAudience
{
    private readonly DuelHost host;
    private readonly ClassicReplay replay;
    private readonly List<string> lines = [];
    private readonly List<string> deeds = [];
    private readonly List<string> tributes = [];

    /// <summary>Follows the duel, to know what lies where.</summary>
    private readonly GameBehavior view = GameBehavior.KSTR_CreateMirror(new GameClient(new AutonInfo { Chat = false }), (ai, duel) => new Bystander(ai, duel));

    private readonly List<Fight> fights = [];
    private Fight? fight;
    private int player;

    public DuelNarrator(IRulesEngine engine, ClassicReplay replay)
    {
        this.replay = replay;
        Players = [.. replay.Players.Select(player => player.Name)];
        host = new DuelHost(engine, replay, this);
    }

    private string[] Players { get; }

    private Auton.Game.Duel Duel => view.KSTR_MirrorDuel;

    public string Send()
    {
        var answers = new Queue<byte[]>(replay.Answers());
        lines.Add($"{Players[0]} and {Players[1]} sit down. {Players[0]} begins.");
        host.Begin();
        while (!host.IsOver) host.Answer(answers.Dequeue());
        host.Dispose();
        return string.Join(Environment.NewLine, lines);
    }

    void IDuelAudience.BeforeAsking(int asked) { }

    bool IDuelAudience.Has(int viewer) => viewer == Viewer.Observer;

    void IDuelAudience.Send(int viewer, ReadOnlySpan<byte> packet)
    {
        var message = packet[1..];
        var body = new MessageReader(message[1..]);
        // The view still shows the field as it was before the message.
        switch ((GameMessage)message[0])
        {
            case GameMessage.NewTurn: Begin(NewTurn.Read(ref body).Player); break;
            case GameMessage.Move: Follow(Move.Read(ref body)); break;
            case GameMessage.Summoning: Summon(Summoning.Read(ref body).Code); break;
            case GameMessage.SpSummoning: Send($"special summons {NameOf(SpSummoning.Read(ref body).Code)}"); break;
            case GameMessage.FlipSummoning: Send($"flips {NameOf(FlipSummoning.Read(ref body).Code)}"); break;
            case GameMessage.Set: Send(Set.Read(ref body).Place.Location == CardLocation.MonsterZone ? "sets a monster" : "sets a card behind"); break;
            case GameMessage.PosChange: Turn(PosChange.Read(ref body)); break;
            case GameMessage.Chaining: Activate(Chaining.Read(ref body)); break;
            case GameMessage.Attack: Fight(Attack.Read(ref body)); break;
            case GameMessage.Battle when fight != null: fight.TookPlace = true; break;
            case GameMessage.PayLpCost: Pay(PayLpCost.Read(ref body)); break;
            case GameMessage.Damage: Hurt(Damage.Read(ref body)); break;
            case GameMessage.AttackDisabled or GameMessage.DamageStepEnd: EndFight(); break;
            case GameMessage.Win: Finish(Win.Read(ref body)); break;
        }
        view.KSTR_MirrorPacket(packet);
    }

    private void Begin(int next)
    {
        EndTurn();
        player = next;
    }

    /// <summary>Writes the end of a turn. What a player does before the monsters fight is one sentence, each fight another.</summary>
    private void EndTurn()
    {
        EndFight();
        if (Duel.Turn == 0) return;
        var begin = deeds.Count > 0 ? string.Join(", ", deeds) : fights.Count > 0 ? "attacks" : "waits";
        lines.Add($"{Duel.Turn}. {Players[player]} {begin}. {string.Concat(fights.Select(fight => $"{fight}. "))}".TrimEnd());
        deeds.Clear();
        fights.Clear();
    }

    private void Follow(Move move)
    {
        var reason = (MoveReason)move.Reason;
        var name = NameOf(move.Code);
        if ((reason & MoveReason.Release) != 0)
        {
            if ((reason & MoveReason.Summon) != 0) tributes.Add(name);
        }
        else if (fight != null && (reason & MoveReason.Battle) != 0) Fall(fight, move.From.Controller);
        else if ((reason & MoveReason.Destroy) != 0) Send($"destroys {name}");
        else if ((reason & MoveReason.Discard) != 0) Send($"discards {name}");
    }

    private void Fall(Fight fight, int loser)
    {
        if (loser == player) fight.AttackerFalls = true;
        else fight.TargetFalls = true;
    }

    private void Summon(int code)
    {
        Send($"summons {NameOf(code)}{(tributes.Count > 0 ? $" for {string.Join(" and ", tributes)}" : "")}");
        tributes.Clear();
    }

    private void Turn(PosChange change)
    {
        if (fight != null && IsTarget(change.Place)) fight.Target = NameOf(change.Code); // an attacked card is turned up
        else if (!change.Place.IsFaceDown) Send($"turns {NameOf(change.Code)} to {((change.Position & CardPosition.Attack) != 0 ? "attack" : "defence")}");
    }

    private bool IsTarget(CardPlace place) =>
        fight?.TargetPlace is { } target
        && (place.Controller, place.Location, place.Sequence) == (target.Controller, target.Location, target.Sequence);

    private void Activate(Chaining link) =>
        Send(link.Player == player ? $"activates {NameOf(link.Code)}" : $"{Players[link.Player]} answers with {NameOf(link.Code)}");

    private void Fight(Attack attack) => fight = new Fight
    {
        Attacker = NameAt(attack.Attacker), Target = attack.Target.IsNowhere ? null : NameAt(attack.Target), TargetPlace = attack.Target,
        Opponent = Players[1 - player],
    };

    private void EndFight()
    {
        if (fight != null) fights.Add(fight);
        fight = null;
    }

    private void Hurt(Damage damage)
    {
        var left = Math.Max(Duel.Fields[damage.Player].LifePoints - damage.Amount, 0);
        if (fight is { TookPlace: true }) fight.Hurt = (Players[damage.Player], left);
        else Send($"{Players[damage.Player]} loses {damage.Amount} and has {left} left");
    }

    private void Pay(PayLpCost cost) =>
        Send($"{Players[cost.Player]} pays {cost.Amount} and has {Duel.Fields[cost.Player].LifePoints - cost.Amount} left");

    private void Finish(Win win)
    {
        EndTurn();
        if (win.Winner == DuelHost.Draw)
        {
            lines.Add("Nobody wins.");
            return;
        }
        var loser = Players[1 - win.Winner];
        lines.Add($"{Players[win.Winner]} wins: {(WinReason)win.Reason switch
        {
            WinReason.LifePoints => $"{loser} has no life points left",
            WinReason.EmptyDeck => $"{loser} has no card left to draw",
            WinReason.Surrender => $"{loser} gives up",
            _ => $"{loser} is gone",
        }}.");
    }

    private void Send(string deed) => deeds.Add(deed);

    private string NameAt(CardPlace place) => Duel.GetCard(place.Controller, place.Location, place.Sequence)?.Name ?? "a hidden card";

    private static string NameOf(int code) => NamedCardsManager.GetCard(code)?.Name ?? "a card";

    private sealed class Bystander(GameAI ai, Auton.Game.Duel duel) : Executor(ai, duel);
}
