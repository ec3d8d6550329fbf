namespace Corvane3;

/// <summary>
/// Decides what a sync does with one deck, from its file, its cloud record, and how both were when they last agreed. Null stands for a
/// deck that is not there, or not remembered; such a deck counts as changed on both sides.
/// </summary>
internal static class DeckMerge
{
    public enum Step
    {
        None,
        Download,
        Upload,
        DeleteFile,
        DeleteRecord,

        /// <summary>Both sides get the <see cref="Plan.Result"/>, as far as they differ from it.</summary>
        Merge,

        /// <summary>The file goes into the cloud, and the cloud's version becomes a deck of its own.</summary>
        KeepBoth,
    }

    /// <param name="file">The deck in the deck folder.</param>
    /// <param name="last">The deck when the sides last agreed.</param>
    /// <param name="record">The deck in the cloud. Null also for one that was deleted there.</param>
    /// <param name="wasDeletedHere">The player has deleted the file, and it is not just missing.</param>
    public static Plan Decide(DeckVersion? file, DeckVersion? last, DeckVersion? record, bool wasDeletedHere = false) => (file, record) switch
    {
        (null, null) => new(Step.None),
        (null, _) => new(wasDeletedHere && record == last ? Step.DeleteRecord : Step.Download),
        (_, null) => new(file == last ? Step.DeleteFile : Step.Upload),
        ({ } mine, { } theirs) when Pick(mine.Key, last?.Key, theirs.Key) is { } key && Pick(mine.Text, last?.Text, theirs.Text) is { } text =>
            new(Step.Merge, new DeckVersion(key, text)),
        _ => new(Step.KeepBoth),
    };

    private static T? Pick<T>(T mine, T? last, T theirs) where T : struct =>
        mine.Equals(theirs) || theirs.Equals(last) ? mine : mine.Equals(last) ? theirs : null;

    private static string? Pick(string mine, string? last, string theirs) => mine == theirs || theirs == last ? mine : mine == last ? theirs : null;

    public readonly record struct Plan(Step Step, DeckVersion Result = default);
}
