using System.Text.RegularExpressions;
using Corvane3;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Corvane3.Rules.Messages;
using Corvane3.UI;

namespace Kestrel.Duel;

/// <summary>Lets the characters of both sides comment on the duel. It never makes the duel wait.</summary>
public sealed partial class CharacterChat : MessageProcessor
{
    private const int HurtsThreshold = 1500, BigHitThreshold = 2500;
    private const double ReplyDelay = 1.1, TauntDelay = 1.2;

    /// <summary>For a line, and again with the names. Opponents and cards come from strangers, and a line can name a card a hundred thousand times.</summary>
    private const int MaxLength = 300;

    private readonly KelCoreUI hud;
    private readonly DuelChatVoice voice;
    private readonly bool[] remoteDriven = new bool[2];
    private ChatPacing[] pacing = [new(), new()];
    private DuelLines lines;

    public CharacterChat(DuelSession session, KelCoreUI hud) : base(session) =>
        (this.hud, voice, lines) = (hud, new DuelChatVoice(session), new DuelLines(session));

    /// <summary>
    /// Puts names in place of "{0}" and "{1}", without the remarks that some card databases add to them. One that begins the line gets a capital letter.
    /// </summary>
    public static string Fill(string line, string? card, string? target)
    {
        var filled = NamePlace().Replace(Fit(line), place => PutName(place.Value[1] == '0' ? card : target, place.Groups["stop"].Value));
        var text = DoubledSpace().Replace(PoolQualifier().Replace(filled, ""), " ").Trim();
        return Fit(line.StartsWith('{') && text is not "" ? char.ToUpperInvariant(text[0]) + text[1..] : text);

        static string Fit(string text) => MessageWriter.Fit(text, MaxLength).ToString();
    }

    public override void Dispose() => Silence();

    /// <summary>
    /// Shows a line that a peer chose, once the table has come to the move that it is about. From then on this client chooses none for that side.
    /// </summary>
    public async Task ApplyRemoteLine(int side, RemoteLine line)
    {
        if (line.IsHello) return;
        if (line.EventKey != ChatEvent.Greeting.Key && !await Session.CatchUp()) return;
        if (Session.IsOver) return;
        if (lines.Resolve(side, line.CorpusKey, line.EventKey, line.Index) is not { } text)
        {
            Log.Warn($"[KSTR chat] seat {side}: unresolved line key={line.CorpusKey} event={line.EventKey} index={line.Index}");
            return;
        }
        Speak(side, text, line);
        if (!remoteDriven[side]) Log.Info($"[KSTR chat] seat {side} now speaks for itself over the network.");
        remoteDriven[side] = true;
    }

    protected override Task GameMessage_Start(Start message)
    {
        pacing = [new(), new()];
        lines = new DuelLines(Session);
        remoteDriven[0] = false;
        remoteDriven[1] = false;
        Silence();
        Greet().Forget();
        return Done;
    }

    protected override Task GameMessage_NewTurn(NewTurn message)
    {
        foreach (var side in pacing) side.BeginTurn();
        return State.turns > 0 ? Say(Setup.LocalPlayer(message.Player), ChatEvent.NewTurn) : Done;
    }

    protected override Task GameMessage_Attack(Attack message)
    {
        if (CardAt(message.Attacker) is not { } attacker) return Done;
        var (side, code) = (attacker.p.controller, attacker.GetValidData().Id);
        return CardAt(message.Target) is { } target
            ? Say(side, ChatEvent.MonsterAttack, code, target.p.IsFaceDown ? 0 : target.GetValidData().Id, target.p.IsFaceDown)
            : Say(side, ChatEvent.PlayerAttack, code);
    }

    protected override Task GameMessage_Chaining(Chaining message)
    {
        var place = Setup.ToGps(message.Place);
        var what = State.Chain is [.., var last] && last.Controller != place.controller ? ChatEvent.Answer : ChatEvent.Activate;
        return Say(place.controller, what.ForCard(CardEffectKind.Of(State, message.Code, place)), message.Code);
    }

    protected override Task GameMessage_Damage(Damage message)
    {
        var side = Setup.LocalPlayer(message.Player);
        if (message.Amount < BigHitThreshold) return message.Amount < HurtsThreshold ? Done : Say(side, ChatEvent.Hurt);
        SayDelayed(1 - side, ChatEvent.Boast, TauntDelay).Forget();
        return Say(side, ChatEvent.BadlyHurt);
    }

    protected override Task GameMessage_Win(Win message)
    {
        var winner = Setup.LocalPlayer(message.Winner);
        SayDelayed(1 - winner, ChatEvent.Defeat, ReplyDelay).Forget();
        return Say(winner, ChatEvent.Victory);
    }

    /// <summary>A name such as "Who Goes There?" needs no full stop behind it, nor its own mark again.</summary>
    private static string PutName(string? name, string stop) =>
        name is [.., '.' or '!' or '?' or '。' or '！' or '？'] && (stop is "." or "。" || name.EndsWith(stop, StringComparison.Ordinal)) ? name : name + stop;

    /// <summary>In Chinese between quotation marks: without capital letters, nothing else tells a name from the sentence around it.</summary>
    private static string? CardName(int code) =>
        CardsManager.Find(code)?.Name is not { } name || string.IsNullOrWhiteSpace(name) ? null : Language.UseChinese() ? Loc.Text("“[?]”", name) : name;

    [GeneratedRegex(@"\s*\([^()]*\banime\b[^()]*\)", RegexOptions.IgnoreCase)]
    private static partial Regex PoolQualifier();

    [GeneratedRegex(@"\{[01]\}(?<stop>[.!?。！？](?!\.))?")]
    private static partial Regex NamePlace();

    [GeneratedRegex(@"\s{2,}")]
    private static partial Regex DoubledSpace();

    /// <summary>Greets the other side, once the start is in the state and a worker has read the characters' lines.</summary>
    private async Task Greet()
    {
        await Frame.Next(Session.Token);
        await Frame.Until(() => Session.Cast.LinesLoading.IsCompleted, Session.Token);
        DuelLineSync.SendHello();
        Session.RemoteLines.Open((side, line) => ApplyRemoteLine(side, line).Forget());
        if (Session.JoinsLate) return;
        await Say(0, ChatEvent.Greeting);
        await SayDelayed(1, ChatEvent.Greeting, ReplyDelay);
    }

    private async Task SayDelayed(int side, ChatEvent what, double seconds)
    {
        await Session.Delay(seconds);
        await Say(side, what);
    }

    /// <summary>
    /// Lets a side's character say something, if there is a line and it is time. Any side but 0 and 1, such as the winner of a draw, says nothing.
    /// </summary>
    private Task Say(int side, ChatEvent what, int code = 0, int targetCode = 0, bool targetFaceDown = false)
    {
        var now = Frame.Clock.RealTime;
        if (side is not (0 or 1) || IsChosenElsewhere(side) || !pacing[side].Allows(what, code, now)) return Done;
        var isTargetKnown = targetFaceDown || CardName(targetCode) is not null;
        foreach (var text in hud.SpeechOf(side).TakeHeard()) lines.Commit(text); // no bubble repeats a recorded voice
        var choice = lines.Line(side, what.Key, what.Events, code, CardName(code) is not null, isTargetKnown, what.MaxChars);
        if (!choice.Found || (choice.repeat && Setup.NeedVoice) || Frame.Random.NextSingle() >= pacing[side].ChanceOf(what, choice)) return Done;
        pacing[side].Record(what, code, now);
        var line = new RemoteLine(choice.key, what.Key, choice.index, code, targetCode, targetFaceDown);
        Speak(side, choice.text!, line);
        if (side == 0) DuelLineSync.Send(line);
        return Done;
    }

    /// <summary>Whether another client chooses the lines of who plays now for this side. Partners speak in their own turns only.</summary>
    private bool IsChosenElsewhere(int side) => side == 0 && !Setup.InIgnoranceReplay
        ? Session.Cast.IsPartnersTurn && PersonPicture.IsPerson(Session.Cast.RoomSeatFor(0, Session.Cast.ActiveMember(0)))
        : remoteDriven[side];

    private void Speak(int side, string text, RemoteLine line)
    {
        lines.Commit(text);
        var bubble = hud.SpeechOf(side).Bubble;
        bubble.Show(Fill(text, CardName(line.CardCode), line.TargetFaceDown ? FaceDownName(side) : CardName(line.TargetCode)));
        voice.Play(side, line.CorpusKey, bubble);
    }

    private string FaceDownName(int side) =>
        lines.Speaker(side)?.facedownName is { } own && !string.IsNullOrWhiteSpace(own) ? own : Loc.Text("that face-down monster");

    private void Silence()
    {
        voice.Reset();
        hud.SpeechOf(0).Bubble.Reset();
        hud.SpeechOf(1).Bubble.Reset();
    }
}
