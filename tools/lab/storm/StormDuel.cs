/*
 * Drives a duel host as its audience: the host sends packets to Send, which keeps the latest
 * prompt, and Step answers that prompt with the random player. The engine, the category audit, the
 * table audit and the audits of each viewer all report into one fault field. Play stops at the
 * first fault or when the host is over.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Net;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;

namespace Corvane3.Tools.Lab;

/// <summary>Plays one duel on the server's duel host with random answers, and audits the table and all that the viewers receive.</summary>
internal sealed class StormDuel : IDuelAudience, IDisposable
{
    private const int MaxAnswers = 50_000;

    private readonly DuelHost host;
    private readonly RandomPlayer player;
    private readonly TableAudit table;
    private readonly SecrecyAudit[] viewers;
    private byte[] prompt = [0];
    private string? fault;

    public StormDuel(IRulesEngine engine, ClassicReplay record, RandomPlayer player, DuelAccount account)
    {
        (this.player, Account) = (player, account);
        // The host gets this object before table and viewers exist, so the duel must not begin
        // until Play, because Send needs them.
        host = new DuelHost(engine, record, this);
        Account.Watch(host.Duel);
        // Problems can come in a row; the first is kept, as it is nearest to the cause.
        host.Duel.Problem = problem => fault ??= problem;
        _ = new CategoryAudit(host.Duel, problem => fault ??= problem);
        table = new TableAudit(host.Duel);
        // The position in the array is the viewer's number, by which Send finds the audit.
        viewers = [.. Enumerable.Range(0, Viewer.Everything).Select(viewer => new SecrecyAudit(host.Duel, viewer))];
    }

    public DuelAccount Account { get; }

    /// <summary>Plays to the end or to the first fault, and returns that.</summary>
    public string? Play()
    {
        try
        {
            host.Begin();
            for (var answers = 0; !host.IsOver && fault is null; answers++) Step(answers);
        }
        catch (Exception failure) when (failure is not OutOfMemoryException)
        {
            // An exception counts as a fault of the duel, so that one bad seed does not end the
            // whole run.
            fault ??= failure.ToString();
        }
        return fault;
    }

    public void Dispose() => host.Dispose();

    bool IDuelAudience.Has(int viewer) => true;

    void IDuelAudience.BeforeAsking(int asked) { }

    void IDuelAudience.Send(int viewer, ReadOnlySpan<byte> packet)
    {
        // Without this return the assignment below would overwrite a fault, perhaps with null. The
        // account still gets its messages.
        if (fault is not null && viewer != Viewer.Everything) return;
        var message = packet[1..];
        var id = (GameMessage)message[0];
        if (viewer != Viewer.Everything) fault = viewers[viewer].FindLeak(message);
        else Account.Add(message);
        // The span cannot outlive the call, so the prompt is copied.
        if (viewer != Viewer.Everything && id.IsPrompt()) prompt = message.ToArray();
    }

    private void Step(int answers)
    {
        // Read before answering, since the answer can bring the next prompt.
        var asked = (GameMessage)prompt[0];
        host.Answer(player.AnswerTo(prompt));
        if (host.Refused > 0) fault ??= $"an answer to {asked} was refused";
        if (answers == MaxAnswers) fault ??= "the duel does not end";
        fault ??= table.FindFault(isIdle: !host.IsOver && (GameMessage)prompt[0] == GameMessage.SelectIdleCmd);
    }
}
