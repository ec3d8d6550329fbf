using System.Diagnostics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Loop;
using Corvane3.Rules.Messages;
using Kestrel.Bot;

namespace Corvane3.Duel;

/// <summary>
/// Judges each prompt for the player in this seat. It hears the messages as the table shows them, and so knows what there is to see. It follows only duels that
/// are played from their start: a puzzle is no place for advice, and neither is a field that was laid out.
/// </summary>
public sealed class SeatAdviser
{
    /// <summary>The bytes of the longest prompt that is judged. With more than a hundred answers, as no honest one has, that could take seconds.</summary>
    private const int MaxPromptLength = 1024;

    private static readonly HashSet<int> None = [];

    private readonly Queue<Package> unheard = [];

    /// <summary>Whether there are cards to judge by; null where nobody is to be advised.</summary>
    private Task<bool>? preparation;

    private Adviser? adviser;
    private bool isFollowing;

    public SeatAdviser(DuelSetup setup)
    {
        if (setup.IsContest) preparation = Task.Run(Prepare);
    }

    /// <summary>
    /// How long the window waits for a judgement. It takes milliseconds, but a server can make up a duel that would take minutes to judge.
    /// </summary>
    public TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(3);

    /// <summary>What is worth doing in the last command prompt; null if nobody can tell.</summary>
    public GoodMoves? Moves { get; private set; }

    /// <summary>The effects of the last question, by their place in its list, that could only hurt the player.</summary>
    public IReadOnlySet<int> Harmful { get; private set; } = None;

    /// <summary>Whether the last question is about an effect that may hurt the player as well as help, so that no answer is advised.</summary>
    public bool IsDoubtful { get; private set; }

    /// <summary>Takes in a message. An adviser that fails is not asked again in this duel, since it no longer knows the table.</summary>
    internal void OnMessage(Package package, StateChange change)
    {
        if (package.Id is GameMessage.Start or GameMessage.ReloadField)
        {
            (adviser, isFollowing) = (null, preparation is not null && package.TryRead(out Start start) && !start.IsObserver);
            unheard.Clear();
        }
        if (package.Id.IsPrompt()) Forget();
        if (!isFollowing) return;
        unheard.Enqueue(package);
        if (!preparation!.IsCompleted) return;
        try
        {
            isFollowing = preparation.Result;
            while (isFollowing && unheard.TryDequeue(out var next)) Hear(next, adviser ??= new Adviser());
        }
        catch (Exception failure)
        {
            Log.Warn($"There is no more advice in this duel: {failure}");
            isFollowing = false;
            Forget();
        }
    }

    private static bool Prepare()
    {
        if (!Auton.Program.InitDatas("cards.cdb")) return false;
        Adviser.Rehearse();
        return true;
    }

    private void Forget() => (Moves, Harmful, IsDoubtful) = (null, None, false);

    private void Hear(Package package, Adviser judge)
    {
        judge.Hear(package);
        if (JudgementOf(package, judge) is not { } judging || package.Body.Length > MaxPromptLength || judge.IsOverwhelmed) return;
        var begun = Stopwatch.GetTimestamp();
        var judgement = Task.Factory.StartNew(judging, default, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        if (!judgement.Wait(Patience) || Stopwatch.GetElapsedTime(begun) > Patience)
        {
            preparation = null; // a host could begin such a duel again and again
            throw new TimeoutException("A judgement takes too long.");
        }
        (Moves, Harmful, IsDoubtful) = judgement.Result;
    }

    /// <summary>
    /// Returns the work of judging a prompt, whose result this object then tells; null for one that nobody judges. It may still run when nobody waits for it
    /// any more.
    /// </summary>
    private static Func<(GoodMoves? Moves, IReadOnlySet<int> Harmful, bool IsDoubtful)>? JudgementOf(Package prompt, Adviser judge) => prompt.Id switch
    {
        GameMessage.SelectIdleCmd => () => (new GoodMoves(judge.Advise(prompt.Read<SelectIdleCmd>()), judge.FindAttackers(), []), None, false),
        GameMessage.SelectBattleCmd => () => (new GoodMoves(judge.Advise(prompt.Read<SelectBattleCmd>()), [], judge.AdviseLater()), None, false),
        GameMessage.SelectChain => () =>
        {
            var question = prompt.Read<SelectChain>();
            return (null, PlacesOf(judge.FindHarmful(question)), judge.IsDoubtful(question));
        },
        GameMessage.SelectEffectYn => () =>
        {
            var question = prompt.Read<SelectEffectYn>();
            return (null, PlacesOf([judge.IsHarmful(question)]), judge.IsDoubtful(question));
        },
        _ => null,
    };

    private static HashSet<int> PlacesOf(bool[] harmful) => [.. harmful.Index().Where(entry => entry.Item).Select(entry => entry.Index)];
}
