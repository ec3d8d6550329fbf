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

    /// <summary>Whether there are cards to judge by; null where nobody is to be advised.</summary>
    private readonly Task<bool>? preparation;

    private readonly Queue<Package> unheard = [];
    private Adviser? adviser;
    private bool isFollowing;

    public SeatAdviser(DuelSetup setup)
    {
        if (setup.IsContest) preparation = Task.Run(Prepare);
    }

    /// <summary>What is worth doing in the last command prompt; null if nobody can tell.</summary>
    public GoodMoves? Moves { get; private set; }

    /// <summary>The effects of the last question, by their place in its list, that could only hurt the player.</summary>
    public IReadOnlySet<int> Harmful { get; private set; } = new HashSet<int>();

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

    private void Forget() => (Moves, Harmful, IsDoubtful) = (null, new HashSet<int>(), false);

    private void Hear(Package package, Adviser judge)
    {
        judge.Hear(package);
        if (package.Body.Length > MaxPromptLength || judge.IsOverwhelmed) return;
        switch (package.Id)
        {
            case GameMessage.SelectIdleCmd:
                Moves = new GoodMoves(judge.Advise(package.Read<SelectIdleCmd>()), judge.FindAttackers(), []);
                break;
            case GameMessage.SelectBattleCmd: Moves = new GoodMoves(judge.Advise(package.Read<SelectBattleCmd>()), [], judge.AdviseLater()); break;
            case GameMessage.SelectChain: Harmful = PlacesOf(judge.FindHarmful(package.Read<SelectChain>())); break;
            case GameMessage.SelectEffectYn:
                var question = package.Read<SelectEffectYn>();
                (Harmful, IsDoubtful) = (PlacesOf([judge.IsHarmful(question)]), judge.IsDoubtful(question));
                break;
        }
    }

    private static HashSet<int> PlacesOf(bool[] harmful) => [.. harmful.Index().Where(entry => entry.Item).Select(entry => entry.Index)];
}
