using System.Text.Json.Nodes;
using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;
using Corvane3;
using Corvane3.Loop;

namespace Kestrel.Bot;

/// <summary>Logs one scoring bot's decisions, and the events by which they can be judged, to a file of JSON lines. A failure loses one line only.</summary>
internal sealed partial class BotJournal
{
    /// <summary>Guards the file, since two bots may write to the same one.</summary>
    private static readonly Lock journalLock = new();

    private readonly SmartExecutor bot;
    private readonly CardTexts texts = CardTexts.Current;
    private readonly string file;
    private readonly int duelNumber;
    private int lineNumber;
    private (int Bot, int Enemy)? lastLp;
    private DuelPhase lastPhase;
    private bool ended;

    public BotJournal(SmartExecutor bot, BotHost host, string file)
    {
        this.bot = bot;
        this.file = DataFolder.Current.PathOf(file);
        duelNumber = host.JournalDuel;
        bot.AI.Game.DuelEnded += DuelEnd;
        Append(Head(turn: 0, phase: null, "start"), new()
        {
            ["deck"] = bot.DeckPath,
            ["character"] = bot.CharacterId,
            ["difficulty"] = bot.Difficulty.ToString(),
            ["seed"] = bot.Seed,
            ["rules"] = bot.Rules.IsEmpty ? null : bot.Rules.source,
        });
    }

    private Duel Duel => bot.Duel;
    private ClientField Own => Duel.Fields[0];
    private ClientField Enemy => Duel.Fields[1];

    public void Turn()
    {
        FlushLp();
        (summonedThisTurn, rejectedSummon, pendingSummon) = (false, null, null);
        var line = new JsonObject { ["whose"] = OwnerWord(Duel.Player) };
        if (bot.Insight.Available) line["enemyHandKnown"] = ListOf(bot.Insight.Hand);
        Write("turn", line);
    }

    public void Phase()
    {
        FlushLp(lastPhase);
        lastPhase = Duel.Phase;
        if (Duel is { Phase: DuelPhase.End, Player: 0 })
            Write("endturn", new() { ["rejected"] = rejectedSummon?.DeepClone(), ["summonedThisTurn"] = summonedThisTurn });
    }

    /// <summary>Logs how the life points have changed since the last call.</summary>
    public void FlushLp(DuelPhase? phase = null)
    {
        var now = (Bot: Own.LifePoints, Enemy: Enemy.LifePoints);
        var before = lastLp ?? now;
        lastLp = now;
        if (before == now) return;

        var attacker = Duel.Fields[Duel.Player].BattlingMonster;
        var defender = attacker == null ? null : Duel.Fields[1 - Duel.Player].BattlingMonster;
        Write("lpDelta", new()
        {
            ["phase"] = (phase ?? Duel.Phase).ToString(),
            ["botDelta"] = now.Bot - before.Bot,
            ["enemyDelta"] = now.Enemy - before.Enemy,
            ["inBattle"] = attacker != null,
            ["attacker"] = attacker?.Id,
            ["attackerName"] = attacker?.Name,
            ["attackerOwner"] = attacker == null ? null : OwnerWord(Duel.Player),
            ["defender"] = defender?.Id,
            ["defenderName"] = defender?.Name,
        });
    }

    private void DuelEnd(int result)
    {
        if (ended) return;
        ended = true;
        FlushLp();
        Write("duelEnd", new()
        {
            ["result"] = result switch { 0 => "win", 1 => "lose", _ => "draw" },
            ["turns"] = Duel.Turn,
            ["field"] = ListOf(Own.GetMonsters(),
                card => Named(card, new() { ["position"] = PositionWord(card.Position), ["atk"] = JAtk(card), ["setTurn"] = SetTurn(card) })),
            ["backrow"] = ListOf(Own.GetSpells(),
                card => Named(card, new() { ["faceup"] = card.IsFaceup(), ["cardType"] = CardTypeWord(card), ["setTurn"] = SetTurn(card) })),
            ["offered"] = ListOf(offered),
        });
    }

    private void Write(string kind, ClientCard card, JsonObject details) => Write(kind, Join(new() { ["card"] = card.Id, ["cardName"] = card.Name }, details));

    private void Write(string kind, JsonObject details) => Append(Head(Duel.Turn, Duel.Phase.ToString(), kind), Join(new()
    {
        ["botLp"] = Own.LifePoints,
        ["enemyLp"] = Enemy.LifePoints,
        ["botHand"] = Own.GetHandCount(),
        ["botMonsters"] = Own.GetMonsterCount(),
        ["enemyMonsters"] = Enemy.GetMonsterCount(),
        ["enemyBestAtk"] = BoardEvaluator.BestEnemyAttack(Enemy),
        ["enemyBestPower"] = BoardEvaluator.BestEnemyPower(Enemy),
    }, details));

    private JsonObject Head(int turn, string? phase, string kind) => new()
    {
        ["id"] = $"{bot.CharacterId ?? "smart"}-{duelNumber}-{++lineNumber}",
        ["duel"] = duelNumber,
        ["turn"] = turn,
        ["phase"] = phase,
        ["player"] = bot.AI.Game.Username is { Length: > 0 } name ? name : bot.CharacterId ?? "smart",
        ["kind"] = kind,
    };

    private void Append(JsonObject head, JsonObject details)
    {
        try
        {
            var line = Json.Compact(Join(head, details)) + "\n";
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            lock (journalLock) File.AppendAllText(file, line);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn("[KSTR bot] journal write: " + failure.Message);
        }
    }
}
