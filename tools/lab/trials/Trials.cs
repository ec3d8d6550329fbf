namespace Corvane3.Tools.Lab;

/// <summary>All that is tried with each card. What is so on purpose is no fault.</summary>
internal sealed class Trials
{
    private readonly TrialCards cards;
    private readonly ITrial[] all;

    /// <summary>Each line is "Card: beginning of a fault | reason".</summary>
    private readonly string[] onPurpose = [.. ResourceLines("on-purpose.txt").Skip(1).Select(line => line.Split('|')[0].Trim())];

    /// <param name="count">The number of duels on each board.</param>
    public Trials(TrialCards cards, int count)
    {
        this.cards = cards;
        var boards = Board.ReadAll();
        all =
        [
            new BoardTrial(cards, boards[..^2], count),
            new LimitTrial(cards, boards[0], 2 * count),
            new NegationTrial(cards, boards.Find(board => board.Name == "many kinds")!, 6 * count),
            new LastingTrial(cards, boards.Find(board => board.Name == "many kinds")!, 2 * count),
            new EventTrial(cards, boards.Find(board => board.Name == "plain monsters")!),
        ];
    }

    /// <summary>Mistakes in the script come last, once the duels have met them. An effect that they leave out has no other fault.</summary>
    public IEnumerable<Fault> FaultsOf(int card) =>
        all.SelectMany(trial => trial.FaultsOf(card)).Where(fault => !IsOnPurpose(card, fault))
            .Concat(cards.ProblemsOf(card).Select(problem => new Fault(problem)));

    private bool IsOnPurpose(int card, Fault fault)
    {
        var text = $"{cards.NameOf(card)}: {fault.Text}";
        return Array.Exists(onPurpose, text.StartsWith);
    }

    internal static string[] ResourceLines(string name)
    {
        using var file = new StreamReader(typeof(Trials).Assembly.GetManifestResourceStream(name)!);
        return file.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
    }
}
