/*
 * Checks the rules by which Decide picks a step for one deck from three versions: the file here,
 * the version last agreed on and the record on the platform. The table covers changes, renames,
 * deletions and versions that are missing on one or more sides. Version turns its short codes into
 * arguments, and a separate test covers a file that is gone without having been deleted.
 */
using Kestrel.Services;
using static Corvane3.DeckMerge;

namespace Corvane3.Tests.Game;

public sealed class DeckMergeTests
{
    /// <summary>A letter is the deck's name, a number its text, and "-" no deck.</summary>
    [Theory]
    [InlineData("A1", "A1", "A1", "A1")]
    [InlineData("A2", "A1", "A1", "A2")] // changed here
    [InlineData("A1", "A1", "A2", "A2")] // changed there
    [InlineData("B1", "A1", "A1", "B1")] // renamed here
    [InlineData("A1", "A1", "B2", "B2")]
    [InlineData("A2", "A1", "A2", "A2")] // the same change on both sides
    [InlineData("B1", "A1", "A2", "B2")] // renamed here, changed there
    [InlineData("A2", "A1", "B1", "B2")]
    [InlineData("A2", "A1", "A3", nameof(Step.KeepBoth))]
    [InlineData("B2", "A1", "A3", nameof(Step.KeepBoth))]
    [InlineData("B1", "A1", "C1", nameof(Step.KeepBoth))]
    [InlineData("A1", "-", "A1", "A1")] // not remembered
    [InlineData("A1", "-", "A2", nameof(Step.KeepBoth))]
    [InlineData("A1", "A1", "-", nameof(Step.DeleteFile))]
    [InlineData("A2", "A1", "-", nameof(Step.Upload))]
    [InlineData("B1", "A1", "-", nameof(Step.Upload))]
    [InlineData("A1", "-", "-", nameof(Step.Upload))]
    [InlineData("-", "A1", "-", nameof(Step.None))]
    [InlineData("-", "A1", "A1", nameof(Step.DeleteRecord))]
    [InlineData("-", "A1", "A2", nameof(Step.Download))]
    [InlineData("-", "A1", "B1", nameof(Step.Download))]
    [InlineData("-", "-", "A1", nameof(Step.Download))]
    public void Decides_by_what_has_changed_since_both_sides_agreed(string file, string last, string record, string expected)
    {
        // A merge is judged by the name and text of its result, so B1, A1, A2 gives "B2": the name
        // from here, the text from there. Other steps are judged by their own name.
        var plan = Decide(Version(file), Version(last), Version(record), wasDeletedHere: file == "-");
        Assert.Equal(expected, plan.Step == Step.Merge ? plan.Result.Key.Name + plan.Result.Text : $"{plan.Step}");
    }

    /// <summary>
    /// Has the same versions as the row "-", "A1", "A1", which expects DeleteRecord. Only
    /// wasDeletedHere differs, so a lost file must not cost the record.
    /// </summary>
    [Fact]
    public void A_file_that_is_only_missing_is_fetched_again() =>
        Assert.Equal(Step.Download, Decide(file: null, Version("A1"), Version("A1"), wasDeletedHere: false).Step);

    /// <summary>
    /// The group is empty throughout, so rows can differ only in name and text.
    /// </summary>
    private static DeckVersion? Version(string text) => text == "-" ? null : new DeckVersion(new DeckKey("", text[..1]), text[1..]);
}
