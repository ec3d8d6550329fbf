using ArcanSharp.KelWrapper;
using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network.Enums;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Server;

/// <summary>
/// Drives one duel of the rules engine: deals the cards, passes on what the engine says as each viewer may see it, and
/// takes the answers. All that it needs to begin stands in a <see cref="ClassicReplay"/>, where the answers are added.
/// </summary>
public sealed class DuelHost : IDisposable
{
    public const int Nobody = -1;
    public const int Draw = 2;
    public const int MaxAnswerLength = 64;

    /// <summary>An engine that goes on so often without a word will never speak again.</summary>
    private const int MaxSilence = 10;

    private const int MaxProblems = 100;

    private readonly List<string> problems = [];
    private readonly IRulesDuel duel;
    private readonly ClassicReplay record;
    private readonly IDuelAudience audience;
    private readonly CardUpdateSender cardUpdates;
    private readonly byte[] lastAnswer = new byte[MaxAnswerLength];
    private int lastAnswerLength;
    private int lastAsked = Nobody;
    private MessageWriter batch;
    private MessageWriter packet;

    public DuelHost(IRulesEngine engine, ClassicReplay record, IDuelAudience audience)
    {
        (this.record, this.audience) = (record, audience);
        duel = Create(engine, record.Seeds);
        duel.Problem = Report;
        cardUpdates = new CardUpdateSender(duel, audience);
    }

    /// <summary>The duel, for hosts that query or edit it while it waits.</summary>
    public IRulesDuel Duel => duel;

    /// <summary>The engine's player whose answer is awaited, or <see cref="Nobody"/>.</summary>
    public int Asked { get; private set; } = Nobody;

    /// <summary>How the duel ended: the engine's player, <see cref="Draw"/>, or <see cref="Nobody"/> while it goes on.</summary>
    public int Winner { get; private set; } = Nobody;

    public bool IsOver => Winner != Nobody;

    /// <summary>A card decided the whole match.</summary>
    public bool DecidedMatch { get; private set; }

    public int Turns { get; private set; }

    /// <summary>Answers that the engine did not accept.</summary>
    public int Refused { get; private set; }

    /// <summary>The first script errors and other problems that the engine reported.</summary>
    public IReadOnlyList<string> Problems => problems;

    /// <summary>Whether the partner plays now in a tag duel, for each of the engine's players.</summary>
    public bool[] PartnerPlays { get; } = new bool[2];

    public void Begin()
    {
        Deal();
        for (var viewer = 0; viewer <= Viewer.Everything; viewer++)
            if (audience.Has(viewer)) TellStart(viewer);
        duel.Start(record.Options);
        Resume();
    }

    /// <summary>Begins with the field that a script lays out; it is sent as ReloadField, without a Start. False if the script fails.</summary>
    public bool BeginScripted(string script)
    {
        Deal();
        if (!duel.LoadScript(script)) return false;
        duel.Start(record.Options);
        Resume();
        return true;
    }

    /// <summary>Sends a batch of engine messages to the viewers, followed by the card records that it has changed.</summary>
    public void Relay(ReadOnlySpan<byte> messages)
    {
        batch.Clear();
        batch.Bytes(messages); // the engine's own buffer does not survive the queries
        foreach (var message in new MessageBatch(batch.Written)) Handle(message);
        if (!IsOver) cardUpdates.Send();
    }

    /// <summary>Answers the last prompt. An answer longer than the engine reads is ignored.</summary>
    public void Answer(ReadOnlySpan<byte> answer)
    {
        if (Asked == Nobody || answer.Length > MaxAnswerLength) return;
        answer.CopyTo(lastAnswer);
        lastAnswerLength = answer.Length;
        duel.Answer(answer);
        Resume();
    }

    /// <summary>Ends the duel by what the engine cannot know: surrender, time, a lost connection.</summary>
    public void End(int winner, WinReason reason)
    {
        if (IsOver) return;
        Asked = Nobody;
        batch.Clear();
        batch.Message(new Win(winner, (int)reason));
        Follow(batch.Written);
        Tell(batch.Written);
    }

    public void Dispose() => duel.Dispose();

    private static IRulesDuel Create(IRulesEngine engine, IReadOnlyList<uint> seeds) => seeds.Count == 1
        ? engine.CreateDuel(new MtRandom(seeds[0]).Rand())
        : engine.CreateDuel([.. seeds]);

    private void Report(string problem)
    {
        Log.Warn($"Rules: {problem}");
        if (problems.Count >= MaxProblems) return;
        problems.Add(problem);
        audience.Report(problem);
    }

    private void Deal()
    {
        for (var player = 0; player < 2; player++) duel.SetPlayer(player, record.StartLp, record.StartHand, record.DrawCount);
        for (var i = 0; i < record.Players.Count; i++)
        {
            var isPartner = record.IsTag && i % 2 == 1;
            var player = record.IsTag ? i / 2 : i;
            foreach (var code in record.Players[i].Main) Add(code, player, CardLocation.Deck, isPartner);
            foreach (var code in record.Players[i].Extra) Add(code, player, CardLocation.Extra, isPartner);
        }
    }

    private void Add(int code, int player, CardLocation pile, bool isPartner)
    {
        if (isPartner) duel.AddTagCard(code, player, pile);
        else duel.AddCard(code, player, player, pile, 0, CardPosition.FaceDownDefence);
    }

    private void TellStart(int viewer)
    {
        var player = viewer < Viewer.Observer ? viewer : audience.ObservedPlayer;
        packet.Clear();
        packet.Packet(StocMessage.GameMsg);
        packet.Message(new Start(
            player, viewer == Viewer.Observer, DuelOptions.RuleOf(record.Options), record.StartLp, record.StartLp,
            duel.CountCards(0, CardLocation.Deck), duel.CountCards(0, CardLocation.Extra),
            duel.CountCards(1, CardLocation.Deck), duel.CountCards(1, CardLocation.Extra)));
        audience.Send(viewer, packet.Written);
    }

    /// <summary>Lets the engine speak until it asks or the duel is over. It ends a batch wherever viewers need fresh card records.</summary>
    private void Resume()
    {
        Asked = Nobody;
        var silence = 0;
        while (Asked == Nobody && !IsOver)
        {
            duel.Process();
            var messages = duel.TakeMessages();
            silence = messages.IsEmpty ? silence + 1 : 0;
            if (silence > MaxSilence) throw new InvalidOperationException("The rules engine fell silent.");
            Relay(messages);
        }
    }

    private void Handle(ReadOnlySpan<byte> message)
    {
        var id = (GameMessage)message[0];
        if (id == GameMessage.Retry)
        {
            RefuseAnswer();
            return;
        }
        KeepAnswer();
        if (id.IsPrompt())
        {
            cardUpdates.SendBefore(id);
            Asked = lastAsked = GameMessages.AskedPlayer(message);
            audience.BeforeAsking(Asked);
        }
        else
        {
            cardUpdates.Note(message);
            Follow(message);
        }
        Tell(message);
    }

    /// <summary>Refuses the answer: the prompt stands, and the player thinks again.</summary>
    private void RefuseAnswer()
    {
        Refused++;
        lastAnswerLength = 0;
        Asked = lastAsked;
        if (!audience.Has(Asked)) return;
        audience.BeforeAskingAgain(Asked);
        audience.Send(Asked, [(byte)StocMessage.GameMsg, (byte)GameMessage.Retry]);
    }

    /// <summary>Records the answer when the engine has gone on with it.</summary>
    private void KeepAnswer()
    {
        if (lastAnswerLength > 0) record.AddAnswer(lastAnswer.AsSpan(0, lastAnswerLength));
        lastAnswerLength = 0;
    }

    private void Follow(ReadOnlySpan<byte> message)
    {
        var body = new MessageReader(message[1..]);
        switch ((GameMessage)message[0])
        {
            case GameMessage.Win: Winner = Win.Read(ref body).Winner; break;
            case GameMessage.NewTurn: Turns++; break;
            case GameMessage.MatchKill: DecidedMatch = true; break;
            case GameMessage.TagSwap: PartnerPlays[TagSwap.Read(ref body).Player] ^= true; break;
        }
    }

    private void Tell(ReadOnlySpan<byte> message)
    {
        var isPrompt = ((GameMessage)message[0]).IsPrompt();
        for (var viewer = 0; viewer <= Viewer.Everything; viewer++)
        {
            if (!audience.Has(viewer)) continue;
            packet.Clear();
            packet.Packet(StocMessage.GameMsg);
            if (MessageVisibility.IsVisibleTo(viewer, message)) Masking.Write(ref packet, message, viewer);
            else if (isPrompt) packet.Message(GameMessage.Waiting);
            else continue;
            audience.Send(viewer, packet.Written);
        }
    }
}
